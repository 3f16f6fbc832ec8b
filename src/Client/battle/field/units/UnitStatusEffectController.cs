/*
 * Rotates a unit's state icons on a one-second beat. OnUpdated keeps the beat and calls OnUpdate,
 * which leaves a playing icon alone and otherwise looks for the next state that holds. Until
 * Initialize has given it a unit, each tick only hides the icons.
 */
using Engine;

namespace Game.Battle;

/// <summary>Shows the lasting states of a unit, one icon at a time; where several hold, they take turns.</summary>
public sealed class UnitStatusEffectController : Component
{
    private const double TickSeconds = 1;

    [Fill]
    private List<UnitStatusEffect> effectList = [];

    private IUnit? unit;
    private UnitStatusEffect? currentEffect;
    private int currentIndex;
    private double nextTick;

    public void Initialize(IUnit owner)
    {
        unit = owner;
        HideAll();
    }

    /// <summary>Goes on to the next state that holds, once the shown icon has played through.</summary>
    public void OnUpdate()
    {
        if (unit is null || unit.IsDead())
        {
            HideAll();
            return;
        }

        if (currentEffect is { IsCurrentAnimationEnd: false })
            return;
        // Starts after the current icon and ends on it: with three icons and index 2 the order is
        // 0, 1, 2, so a lone state is shown again.
        for (var step = 1; step <= effectList.Count; step++)
        {
            var index = (currentIndex + step) % effectList.Count;
            if (!effectList[index].HoldsFor(unit))
                continue;
            // Hiding comes first because the old and the new icon can be the same one.
            currentEffect?.Hide();
            (currentEffect, currentIndex) = (effectList[index], index);
            currentEffect.Show();
            return;
        }

        HideAll();
    }

    public void TestPlay() => unit?.SetCardData("is_ranked_up", true);

    public void TestPlayEnd() => unit?.SetCardData("is_ranked_up", false);

    protected override void OnEnabled() => nextTick = Stage.Current.Clock.Time + TickSeconds;

    protected override void OnUpdated()
    {
        if (Stage.Current.Clock.Time < nextTick)
            return;
        nextTick += TickSeconds;
        OnUpdate();
    }

    private void HideAll()
    {
        foreach (var effect in effectList)
            effect.Hide();
        (currentEffect, currentIndex) = (null, 0);
    }
}
