/*
 * Supplies two quads of the 3D view to CardImageBase, one for the art and one for the frame.
 */
using Engine;

namespace Game.Cards;

/// <summary>A shield in the 3D view.</summary>
public class ShieldImage2D : CardImageBase
{
    [Fill]
    private Quad3D shieldSpriteRenderer;

    [Fill]
    private Quad3D frameSpriteRenderer;

    protected override ISpriteView Card => shieldSpriteRenderer;

    protected override ISpriteView Frame => frameSpriteRenderer;
}
