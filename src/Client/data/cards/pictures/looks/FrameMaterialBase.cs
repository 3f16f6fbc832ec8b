using Engine;

namespace Game.Cards;

/// <summary>The frames of one kind of cards.</summary>
public abstract class FrameMaterialBase : Component
{
    /// <summary>Stands in for what has no frame of its own.</summary>
    [Fill]
    public Material DefaultFrame;

    public abstract Material GetLightFrame(CardRarity rarity, CardEffect effect);

    public abstract Material GetDarkFrame(CardRarity rarity, CardEffect effect);

    public abstract Material GetFireFrame(CardRarity rarity, CardEffect effect);

    public abstract Material GetWaterFrame(CardRarity rarity, CardEffect effect);

    /// <summary>The frame of a card that the player does not own.</summary>
    public abstract Material GetGrayFrame(CardRarity rarity);
}
