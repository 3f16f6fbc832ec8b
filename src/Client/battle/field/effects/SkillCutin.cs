using System.Collections;
using Brannock.Effect;
using Brannock.Utility;
using Engine;
using Game.Cards;
using Game.Skills;

namespace Game.Battle;

/// <summary>The banner that shows whose skill begins and what it does, in the colour of its type.</summary>
public sealed class SkillCutin : EffectUnitAnimator
{
    private const string EndTag = "End";

    [Fill] private Label skillNameText;
    [Fill] private Label skillDescText;
    [Fill] private Label skillTypeText;
    [Fill] private CardImageUI cardImage;
    [Fill] private SkillCutinEvent cutinEvent;

    private Skill skill;
    private bool isCutinEnd;
    private bool isLoaded;
    private Routine? playing;

    public override bool IsEffectEnd => base.IsEffectEnd || isCutinEnd;

    private string? ColorTrigger => skill.Type switch
    {
        SkillType.Open => "Yellow",
        SkillType.Start or SkillType.Auto => "Blue",
        SkillType.Action => "Red",
        SkillType.Break => "Soul",
        SkillType.Counter or SkillType.Close => "Violet",
        _ => null,
    };

    /// <param name="card">Whose skill it is.</param>
    /// <param name="shownSkill">The skill that begins.</param>
    /// <param name="isPause">Whether the banner stays, while targets are chosen, until it is unpaused or closed.</param>
    /// <param name="callback">Runs when the banner is fully seen if it stays, else when it begins to leave.</param>
    public void Setup(ICard card, Skill shownSkill, bool isPause, Action? callback)
    {
        InitializeCutin(shownSkill, isPause, callback);
        cardImage.LoadCard(card, () => isLoaded = true);
    }

    /// <inheritdoc cref="Setup(ICard, Skill, bool, Action?)"/>
    public void Setup(IShield shield, Skill shownSkill, bool isPause, Action? callback)
    {
        InitializeCutin(shownSkill, isPause, callback);
        cardImage.LoadCard(shield, () => isLoaded = true);
    }

    public override void Play()
    {
        base.Play();
        if (ColorTrigger is { } trigger)
            EffectAnimator!.SetTrigger(trigger);
    }

    public void Close() => isCutinEnd = true;

    protected override void SetAnimationEnd()
    {
        playing?.Stop();
        playing = StartTask(PlayWhenLoaded(), whileActive: true);
    }

    private void InitializeCutin(Skill shownSkill, bool isPause, Action? callback)
    {
        skill = shownSkill;
        isCutinEnd = isLoaded = false;
        skillNameText.Text = skill.Name;
        skillDescText.Text = skill.Description;
        skillTypeText.Text = GameUtility.GetSkillTypeText(skill.Type);
        cutinEvent.RemoveEventListener();
        if (!isPause)
        {
            cutinEvent.EndEventListener(callback);
            return;
        }

        cutinEvent.ShowEventListener(() =>
        {
            Pause();
            callback?.Invoke();
        });
    }

    private IEnumerator PlayWhenLoaded()
    {
        Pause();
        yield return Wait.Until(() => isLoaded);
        Unpause();
        yield return new WaitForAnimationByTag(EffectAnimator!, EndTag);
        animationEnd = true;
    }
}
