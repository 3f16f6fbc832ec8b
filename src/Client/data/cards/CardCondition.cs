namespace Game.Cards;

/// <summary>Where a card is in a battle.</summary>
public enum CardCondition
{
    InDeck = 1,
    PlacingArea = 2,
    BattleArea = 3,
    Cemetery = 4,
    Vanish = 5,
}
