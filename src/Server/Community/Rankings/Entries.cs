using Server.State;

namespace Server.Community;

/// <summary>The terms in which a player has points and whose result they have not got yet.</summary>
internal sealed class Entries : IDocument
{
    public static string Name => "ranking_entries";

    public List<Entry> Open { get; init; } = [];

    /// <summary>The rankings with a result that the player has not looked at.</summary>
    public SortedSet<int> Unseen { get; init; } = [];

    public sealed record Entry(int RankingId, DateTime Begin, int Entrant);
}
