namespace Content.Pictures;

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
