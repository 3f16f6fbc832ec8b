using Engine;

namespace Brannock.Utility;

/// <summary>Draws nothing, but takes touches over its rectangle.</summary>
public sealed class HitSpreader : Graphic
{
    protected override void Draw(DrawList list, float opacity)
    {
    }
}
