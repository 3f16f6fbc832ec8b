namespace Game.Cards;

/// <summary>What a card is on the field.</summary>
public enum CardBasicType
{
    None = 0,
    Card = 1,
    Shield = 2,
    Both = 3,
}
