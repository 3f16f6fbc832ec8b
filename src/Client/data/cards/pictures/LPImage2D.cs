using Engine;

namespace Game.Cards;

/// <summary>A shield's life in the 3D view.</summary>
public class LPImage2D : LPImageBase
{
    [Fill]
    private Quad3D lpSpriteRenderer;

    protected override ISpriteView Gauge => lpSpriteRenderer;
}
