using Server.State;

namespace Server.Cards;

/// <summary>The cards and shields that a player has marked, by master id.</summary>
internal sealed class Bookmarks : IDocument
{
    public static string Name => "bookmarks";

    public SortedSet<int> Cards { get; init; } = [];

    public SortedSet<int> Shields { get; init; } = [];
}
