using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>Keeps a panel clear of the edges that a display hides, as they are when it is first shown.</summary>
public sealed class BattleSafeAreaInsetsLayout : Component
{
    [Fill] private bool top, bottom;

    protected override void OnStarted()
    {
        if (!Transform.IsRect || !GameUtility.HasSafeAreaInsets())
            return;
        if (top && SafeAreaLayout.InsetTop > 0)
            Transform.OffsetMax -= new Vector2(0, SafeAreaLayout.InsetTop);
        if (bottom && SafeAreaLayout.InsetBottom > 0)
            Transform.OffsetMin += new Vector2(0, SafeAreaLayout.InsetBottom);
    }
}
