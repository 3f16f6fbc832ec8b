using Server.State;

namespace Server.Shop;

/// <summary>How often a player has bought what is limited.</summary>
internal sealed class Purchases : IDocument
{
    public static string Name => "purchases";

    /// <summary>By the id of a pack's form, a deck or a fixed pack; no two of them share one.</summary>
    public Dictionary<int, Tally> Tallies { get; init; } = [];

    /// <summary>The last month whose special pack was announced to them.</summary>
    public DateTime AnnouncedMonth { get; set; }

    /// <param name="id">What was bought.</param>
    /// <param name="period">The day or month that counts; none where all time does.</param>
    public int Count(int id, DateTime? period = null) => Tallies.GetValueOrDefault(id) is { } tally && tally.Period == period ? tally.Count : 0;

    /// <exception cref="Refusal">It would pass the limit.</exception>
    public void Add(int id, int count, int limit, DateTime? period = null)
    {
        if (count > limit - Count(id, period))
            throw new Refusal("この商品はもう買えません。", "You cannot buy any more of this.");
        Tallies[id] = new Tally(Count(id, period) + count, period);
    }

    public sealed record Tally(int Count, DateTime? Period);
}
