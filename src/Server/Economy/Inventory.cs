using System.Text.Json.Serialization;
using Server.State;

namespace Server.Economy;

/// <summary>What a player owns besides balances, cards and shields: keys, tickets, boxes, title words, plates.</summary>
internal sealed class Inventory : IDocument
{
    public static string Name => "inventory";

    [JsonRequired]
    public Dictionary<RewardKind, SortedDictionary<int, int>> Stocks { get; init; } = [];

    /// <summary>How many of each there are, by master id; 0 is the id of keys.</summary>
    public IReadOnlyDictionary<int, int> Of(RewardKind kind) => Stocks.GetValueOrDefault(kind) ?? [];
}
