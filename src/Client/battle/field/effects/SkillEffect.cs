using System.Globalization;
using Brannock.Effect;
using Brannock.Sound;
using Engine;

namespace Game.Battle;

/// <summary>What a skill looks and sounds like. Its animation says when it is heard and when it takes hold.</summary>
public sealed class SkillEffect : EffectUnitAnimator
{
    [Fill]
    public BattleEffectEvent EffectEvent { get; set; }

    [Fill(Names = "sound")]
    public string SeName { get; set; } = "";

    /// <summary>The name by which the effect of an id in the server's messages is played.</summary>
    public static string NameOf(int effectId) => EffectManager.GetEffectName(EffectCategory.Skill, effectId.ToString(CultureInfo.InvariantCulture));

    /// <summary>Calls back once, when the effect takes hold.</summary>
    public void AtParameterText(Action callback) => EffectEvent.AddEventListener(EffectEventType.PlayParameterText, _ =>
    {
        EffectEvent.AllRemoveEventListener(EffectEventType.PlayParameterText);
        callback();
    });

    public override void InitializeReleased()
    {
        base.InitializeReleased();
        EffectEvent.AllRemoveEventListener(EffectEventType.PlayParameterText);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EffectEvent.AddEventListener(EffectEventType.PlaySe, _ => SoundManager.Instance?.PlaySE(SeName));
        EffectEvent.AddEventListener(EffectEventType.PlaySeByName, data =>
        {
            if (data is BattleEffectEventSe sound)
                SoundManager.Instance?.PlaySE(sound.SeName);
        });
    }
}
