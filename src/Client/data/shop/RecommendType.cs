/// <summary>In which list of the catalogue a recommended offer stands.</summary>
public enum RecommendType
{
    cardPack = 7,
    itemKey = 101,
    ticket = 102,
    deck = 1000,
    fixedPack = 1001,
}
