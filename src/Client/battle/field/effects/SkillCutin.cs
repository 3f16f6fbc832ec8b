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

    // Card and name once more, large, for the skills that are featured.
    [Fill] private CardImageUI featureImage;
    [Fill] private Label featureNameText;

    private Skill skill;
    private PictureWait pictures;

    private string? ColorTrigger => skill.Type switch
    {
        SkillType.Open => "Yellow",
        SkillType.Start or SkillType.Auto => "Blue",
        SkillType.Action => "Red",
        SkillType.Break => "Soul",
        SkillType.Counter or SkillType.Close => "Violet",
        _ => null,
    };

    /// <summary>What every unit can do passes quickly; other skills stay to be read, and those that decide a battle sweep over the field first.</summary>
    private string WayTrigger => skill switch
    {
        { IndexName: SkillIndexName.LeaderBreak } or { Type: SkillType.Open or SkillType.Break } => "Feature",
        { Category: SkillCategory.Basic } => "Pass",
        { Type: SkillType.Action } => "Feature",
        _ => "Tell",
    };

    /// <param name="card">Whose skill it is.</param>
    /// <param name="shownSkill">The skill that begins.</param>
    /// <param name="isPause">Whether the banner stays, while targets are chosen, until it is unpaused or closed.</param>
    /// <param name="callback">Runs when the banner is fully seen if it stays, else when it begins to leave.</param>
    public void Setup(ICard card, Skill shownSkill, bool isPause, Action? callback)
    {
        InitializeCutin(shownSkill, isPause, callback);
        cardImage.LoadCard(card, pictures.Expect());
        featureImage.LoadCard(card, pictures.Expect());
    }

    /// <inheritdoc cref="Setup(ICard, Skill, bool, Action?)"/>
    public void Setup(IShield shield, Skill shownSkill, bool isPause, Action? callback)
    {
        InitializeCutin(shownSkill, isPause, callback);
        cardImage.LoadCard(shield, pictures.Expect());
        featureImage.LoadCard(shield, pictures.Expect());
    }

    public override void Play()
    {
        base.Play();
        EffectAnimator!.SetTrigger(WayTrigger);
        if (ColorTrigger is { } trigger)
            EffectAnimator.SetTrigger(trigger);
    }

    public void Close() => animationEnd = true;

    protected override void SetAnimationEnd() => StartTask(PlayWhenLoaded(), whileActive: true);

    private void InitializeCutin(Skill shownSkill, bool isPause, Action? callback)
    {
        skill = shownSkill;
        pictures = new PictureWait();
        skillNameText.Text = featureNameText.Text = skill.Name;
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
        yield return pictures;
        Unpause();
        yield return new WaitForAnimationByTag(EffectAnimator!, EndTag);
        animationEnd = true;
    }
}
