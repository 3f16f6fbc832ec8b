using Server.State;

namespace Server.Battle;

/// <summary>The scenarios that a player has won.</summary>
internal sealed class Clears : IDocument
{
    public static string Name => "clears";

    public SortedSet<int> Scenarios { get; init; } = [];
}
