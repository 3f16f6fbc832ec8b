using Engine;

namespace Game.Battle;

/// <summary>Keeps a panel clear of the edges that a display hides, as they are when it is first shown.</summary>
public sealed class BattleSafeAreaInsetsLayout : Component
{
    [Fill] private bool top, bottom;

    protected override void OnStarted()
    {
        if (!GameUtility.HasSafeAreaInsets())
            return;
        if (top)
            SafeAreaLayout.SetTop(Transform, 0);
        if (bottom)
            SafeAreaLayout.SetBottom(Transform, 0);
    }
}
