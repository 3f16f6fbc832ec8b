using Server.State;

namespace Server.Tutorials;

/// <summary>How far a player is in their first lessons.</summary>
internal sealed class Lessons : IDocument
{
    public static string Name => "lessons";

    public bool AreBegun { get; set; }

    public bool AreDone { get; set; }

    /// <summary>By id, as the game has saved them last.</summary>
    public SortedDictionary<int, Progress> Steps { get; init; } = [];
}
