/*
 * Holds the cards' loading mask, which CardImageManager passes on, and a sprite for each element.
 */
using Engine;

namespace Game.Cards;

public class CardSpriteContainer : Component
{
    /// <summary>Shown while the art loads.</summary>
    [Fill]
    public Sprite? LoadingMask;

    [Fill]
    public Sprite? Light;

    [Fill]
    public Sprite? Dark;

    [Fill]
    public Sprite? Fire;

    [Fill]
    public Sprite? Water;
}
