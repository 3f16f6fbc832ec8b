namespace Server.State;

/// <summary>When the player has come, and what they have been shown.</summary>
internal sealed class Visits : IDocument
{
    public static string Name => "visits";

    /// <summary>The starts of the game.</summary>
    public int Count { get; set; }

    /// <summary>The days after the first on which they came.</summary>
    public int Days { get; set; }

    /// <summary>The latest of those days. A clock that goes back by some hours brings none twice.</summary>
    public DateTime LastDay { get; set; }

    /// <summary>The last season that was announced to them.</summary>
    public int Season { get; set; }

    /// <summary>The date of the copy with which their game goes on after a damage, until they are told. It is 0 where there was none.</summary>
    public DateTime? RestoredFrom { get; set; }

    public bool WasInvitedToGuild { get; set; }

    public SortedSet<int> ReadNotices { get; init; } = [];
}
