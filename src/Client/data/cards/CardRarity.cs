/*
 * Rarities numbered upward, which is the order that sorting by rarity follows.
 */
namespace Game.Cards;

public enum CardRarity
{
    None = 0,
    N = 1,
    HN = 2,
    R = 3,
    SR = 4,
    LR = 5,
    EX = 6,
}
