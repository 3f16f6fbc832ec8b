using Server.State;

namespace Server.Home;

/// <summary>The treasure boxes that a player is unlocking.</summary>
internal sealed class BoxSlots : IDocument
{
    public const int Count = 4;

    public static string Name => "box_slots";

    /// <summary>By the number of the slot, from 1.</summary>
    public SortedDictionary<int, Filling> Slots { get; init; } = [];

    public sealed record Filling(int BoxId, DateTime PutAt)
    {
        public BoxKind Kind => BoxKind.Find(BoxId)!;

        public bool IsUnlocked(DateTime now) => PutAt.AddMinutes(Kind.Minutes) <= now;
    }
}
