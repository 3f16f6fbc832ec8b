using Brannock.Effect;
using Engine;

namespace Game.Battle;

/// <summary>A text over a unit that stays for a given time.</summary>
public sealed class UnitTextEffect : EffectUnitTimer
{
    [Fill]
    private Label TextMesh;

    public void Setpup(string text, Color? color = null)
    {
        TextMesh.Text = text;
        TextMesh.Color = color ?? TextMesh.Color;
    }
}
