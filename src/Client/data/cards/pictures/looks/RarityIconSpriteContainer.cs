/*
 * Finds the icon sprite for a rarity, which CardImageManager hands to a RarityIcon.
 */
using Engine;

namespace Game.Cards;

public class RarityIconSpriteContainer : Component
{
    [Fill]
    public Sprite? LR;

    [Fill]
    public Sprite? SR;

    [Fill]
    public Sprite? R;

    [Fill]
    public Sprite? HN;

    [Fill]
    public Sprite? N;

    [Fill]
    public Sprite? EX;

    /// <summary>
    /// There is no default icon: an unlisted rarity gives null, and RarityIcon then sets its
    /// picture's sprite to null.
    /// </summary>
    public Sprite? GetSprite(CardRarity rarity) => rarity switch
    {
        CardRarity.LR => LR,
        CardRarity.SR => SR,
        CardRarity.R => R,
        CardRarity.HN => HN,
        CardRarity.N => N,
        CardRarity.EX => EX,
        _ => null,
    };
}
