namespace Game.Cards;

/// <summary>The finish of a card or shield.</summary>
public enum CardEffect
{
    Normal = 0,
    Hologram = 1,
}
