using Engine;

namespace Game.Battle;

/// <summary>The bar of a unit's HP. What it has just lost stays for a moment, and its colour warns as it runs low.</summary>
public sealed class UnitHpGauge : Component
{
    private const float FullWidth = 2.71f;
    private const float BarSeconds = 0.1f;
    private const float TrailSeconds = 0.8f;
    private const float HurtBelow = 0.5f;
    private const float CriticalBelow = 0.25f;

    [Fill] private Picture bar;
    [Fill] private Transform trail;
    [Fill] private Color soundColor, hurtColor, criticalColor;

    private float? shown;
    private Tween? trailing;

    /// <summary>For another card, which has lost nothing yet.</summary>
    public void Forget() => shown = null;

    public void Show(int hp, int maxHp)
    {
        var share = maxHp >= 1 ? Math.Clamp((float)hp / maxHp, 0, 1) : 0;
        if (share == shown)
            return;
        var size = trail.SizeDelta with { X = share * FullWidth };
        bar.Color = share < CriticalBelow ? criticalColor : share < HurtBelow ? hurtColor : soundColor;
        bar.Transform.ResizeTo(size, BarSeconds);
        trailing?.Kill();
        trailing = trail.ResizeTo(size, share < shown ? TrailSeconds : 0).Eased(Ease.CubicIn);
        shown = share;
    }
}
