/*
 * Holds the materials for card art and sends each request for a frame to the controller for the
 * card's type. The type is settled first, then grayscale, and the element last.
 */
using Engine;

namespace Game.Cards;

/// <summary>How cards and their frames are drawn.</summary>
public class CardMaterialContainer : Component
{
    [Fill]
    public Material DefaultCard;

    /// <summary>
    /// GetFrame uses this when the type has no controller. An unlisted element of a known type gets
    /// the controller's own DefaultFrame instead.
    /// </summary>
    [Fill]
    public Material DefaultFrame;

    /// <summary>For art that the player does not own.</summary>
    [Fill]
    public Material Grayscale;

    /// <summary>For the art of foils whose frame does not tell them.</summary>
    [Fill]
    public Material Foil;

    [Fill]
    public CardFrameMaterialController CardFrameMaterialController;

    [Fill]
    public GrimoirFrameMaterialController GrimoirFrameMaterialController;

    public Material GetFrame(CardType type, Element element, CardRarity rarity, CardEffect effect, bool isGrayscale)
    {
        FrameMaterialBase? frames = type switch
        {
            CardType.Unit or CardType.Legendary => CardFrameMaterialController,
            CardType.Spell => GrimoirFrameMaterialController,
            _ => null,
        };
        if (frames is null)
            return DefaultFrame;
        // Must come before the element is looked at; otherwise a card that is not owned would show
        // its coloured frame.
        if (isGrayscale)
            return frames.GetGrayFrame(rarity);
        return element switch
        {
            Element.Light => frames.GetLightFrame(rarity, effect),
            Element.Dark => frames.GetDarkFrame(rarity, effect),
            Element.Fire => frames.GetFireFrame(rarity, effect),
            Element.Water => frames.GetWaterFrame(rarity, effect),
            _ => frames.DefaultFrame,
        };
    }
}
