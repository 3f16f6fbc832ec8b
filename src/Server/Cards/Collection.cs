using System.Text.Json.Serialization;
using Server.State;

namespace Server.Cards;

/// <summary>How many copies of each card and shield a player owns, by master id.</summary>
internal sealed class Collection : IDocument
{
    public static string Name => "collection";

    [JsonRequired]
    public SortedDictionary<int, int> Cards { get; init; } = [];

    [JsonRequired]
    public SortedDictionary<int, int> Shields { get; init; } = [];
}
