namespace Server.Community;

/// <summary>The numbers are the contract's.</summary>
internal enum TitleKind
{
    Word = 1,

    /// <summary>Stands between two words.</summary>
    Link = 2,

    /// <summary>A whole title that stands alone.</summary>
    Set = 3,
}
