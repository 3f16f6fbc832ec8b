using System.Globalization;
using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>One value beside a unit. It jumps when it changes, and its colour tells whether it is above or below the card's printed one.</summary>
public sealed class UnitNumber : Component
{
    private const float JumpScale = 1.5f;
    private const float JumpSeconds = 0.35f;

    [Fill] private Label label;
    [Fill] private Color plainColor = Color.White, raisedColor = Color.White, loweredColor = Color.White;

    private int? shown;
    private Tween? jump;

    /// <summary>For another card, whose first value is no change.</summary>
    public void Forget() => shown = null;

    public void Show(int value, int printed)
    {
        if (value == shown)
            return;
        jump?.Kill();
        Transform.LocalScale = new Vector3(shown is null ? 1 : JumpScale);
        jump = Transform.ScaleTo(1, JumpSeconds).Eased(Ease.CubicOut);
        shown = value;
        label.Text = value.ToString(CultureInfo.InvariantCulture);
        label.Color = value > printed ? raisedColor : value < printed ? loweredColor : plainColor;
    }
}
