namespace Server.Cards;

/// <summary>What may be in a deck. It may always be incomplete.</summary>
internal static class DeckRules
{
    /// <summary>So many copies of one base are allowed, whatever their printing.</summary>
    public const int MostCopies = 3;

    /// <summary>Puts cards, or shields, into their slots.</summary>
    /// <param name="replace">Takes another printing for what the player lacks, or leaves its slot empty; for decks that others have made.</param>
    /// <exception cref="Refusal">Without <paramref name="replace"/>: something is not owned, or there are too many copies.</exception>
    public static SortedDictionary<int, int> Place<T>(
        IEnumerable<(int Slot, int Id)> wanted, int slots, IReadOnlyDictionary<int, int> owned, IReadOnlyDictionary<int, T> catalogue, bool replace)
        where T : IPrinting
    {
        var placed = new SortedDictionary<int, int>();
        foreach (var (slot, id) in wanted)
        {
            if (slot < 0 || slot >= slots || placed.ContainsKey(slot))
                throw new Refusal($"スロット{slot}は空いていません。", $"There is no free slot {slot}.");
            if (!catalogue.TryGetValue(id, out var printing))
                throw new Refusal($"カード{id}はありません。", $"There is no card {id}.");

            bool IsLeft(int candidate) => owned.GetValueOrDefault(candidate) > placed.Values.Count(other => other == candidate);
            var mayCopy = placed.Values.Count(other => catalogue[other].BaseId == printing.BaseId) < MostCopies;
            if (mayCopy && IsLeft(id))
                placed.Add(slot, id);
            else if (!replace)
                throw mayCopy
                    ? new Refusal($"カード{id}を所持していません。", $"You do not own card {id}.")
                    : new Refusal($"カード{id}の枚数が多すぎます。", $"The deck has too many copies of card {id}.");
            else if (mayCopy && catalogue.Values.FirstOrDefault(other => other.BaseId == printing.BaseId && IsLeft(other.Id)) is { } substitute)
                placed.Add(slot, substitute.Id);
        }

        return placed;
    }
}
