/*
 * Listens to the UI manager's screen clicks from its start until it is destroyed, and plays one
 * pooled effect for each that passes the filter.
 */
using System.Numerics;
using Engine;

namespace Brannock.Effect;

/// <summary>Lets it sparkle wherever the screen is touched.</summary>
public sealed class TapEffectController : Component
{
    [Fill]
    private EffectUnitBase tapEffectPrefab;

    /// <summary>Whether only the press sparkles; else the release does too.</summary>
    public bool IsActiveEffect { get; private set; }

    public void SetActiveEffect(bool flag) => IsActiveEffect = flag;

    protected override void OnStarted()
    {
        if (UIManager.Instance is { } manager)
            manager.ScreenClickObserver += OnScreenClick;
    }

    protected override void OnDestroyed()
    {
        if (UIManager.Instance is { } manager)
            manager.ScreenClickObserver -= OnScreenClick;
    }

    private void OnScreenClick(ScreenClickResponse response)
    {
        // With the flag set only Began passes; without it the state is not checked.
        if (!Enabled || (IsActiveEffect && response.GestureState != GestureState.Began))
            return;
        var point = UIEffectManager.ScreenToWorldPoint(new Vector3(response.TouchPosition, 1));
        // Placed in the create callback, which runs before the effect shows; an EffectTransform
        // would skip a point at the world's origin as unset.
        EffectManager.Instance?.PlayEffect<EffectUnitBase>(null, null, effect => effect!.Transform.Position = point, tapEffectPrefab);
    }
}
