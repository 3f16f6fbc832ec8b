using Brannock.Effect;
using Engine;

namespace Game.Battle;

/// <summary>A text that rises from a unit.</summary>
public sealed class UnitTextEffectAnime : EffectUnitAnimator
{
    [Fill]
    private Label TextMesh;

    public void Setpup(string text) => TextMesh.Text = text;
}
