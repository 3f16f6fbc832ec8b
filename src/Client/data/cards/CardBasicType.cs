namespace Game.Cards;

/// <summary>Whether something is a card or a shield.</summary>
public enum CardBasicType
{
    None = 0,
    Card = 1,
    Shield = 2,
    Both = 3,
}
