/*
 * Ties an icon's animator to one state of a card, so that a controller can ask whether the state
 * holds and whether the icon has played through.
 */
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>The icon of one lasting state on a unit.</summary>
public sealed class UnitStatusEffect : Component
{
    [Fill]
    private Animator animator;

    [Fill]
    private int layerNo;

    [Fill]
    public UnitStatusEffectType EffectType { get; set; }

    public AnimatorState CurrentAnimationInfo => animator.Current(layerNo);

    public bool IsCurrentAnimationEnd => CurrentAnimationInfo.Time >= 1;

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>
    /// Reads the card anew on each call. TypeMax and None fall through to false, so an icon of
    /// either type is never picked.
    /// </summary>
    public bool HoldsFor(ICard card) => EffectType switch
    {
        UnitStatusEffectType.RankedUp => card.IsRankedUp,
        UnitStatusEffectType.InvalidSkill => card.IsInvalidSkill,
        UnitStatusEffectType.InvalidAttack => card.IsInvalidAttack,
        UnitStatusEffectType.Awake => card.IsAwake,
        _ => false,
    };
}
