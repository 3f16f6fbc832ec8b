namespace Server.Cards;

/// <summary>The numbers are those of the contract.</summary>
internal enum Rarity
{
    None,
    N,
    HN,
    R,
    SR,
    LR,
    EX,
}
