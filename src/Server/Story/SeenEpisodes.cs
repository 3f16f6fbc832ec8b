using Server.State;

namespace Server.Story;

/// <summary>The open episodes that a player has been shown. Any other open one is news to them.</summary>
internal sealed class SeenEpisodes : IDocument
{
    public static string Name => "seen_episodes";

    public SortedSet<int> Ids { get; init; } = [];

    public bool HasSeenFilm { get; set; }
}
