/*
 * Kinds of card; UICardData also describes shields and marks them with Shield.
 */
namespace Game.Cards;

public enum CardType
{
    None = 0,
    Unit = 1,
    Legendary = 2,
    Spell = 3,
    Shield = 4,
}
