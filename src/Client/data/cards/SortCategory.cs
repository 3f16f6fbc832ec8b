namespace Game.Cards;

/// <summary>What a list of cards or shields is ordered by.</summary>
public enum SortCategory
{
    None = 0,
    Card = 1,
    Shield = 2,
    MasterID = 3,
    BaseID = 4,
    Rarity = 5,
    Level = 6,
    HP = 7,
    LP = 8,
    Attack = 9,
    Defense = 10,
    Speed = 11,
    Range = 12,
    RateTotal = 13,
    RateAverage = 14,
}
