public enum CardPackType
{
    crystal = 1,
    cardPack = 2,
    deck = 3,

    /// <summary>Each way to buy it has rates of its own.</summary>
    rarity = 4,
    fixedCard = 5,
}
