namespace Server.Shop;

/// <summary>The numbers are those of the contract.</summary>
internal enum PackFormKind
{
    Pack = 1,
    Box = 2,

    /// <summary>One pack, once a day.</summary>
    Daily = 3,
}
