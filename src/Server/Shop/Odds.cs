using Server.Cards;

namespace Server.Shop;

/// <summary>How likely each card and shield is for one place of a pack. The rate list shows these very numbers.</summary>
internal sealed class Odds
{
    /// <summary>So many in a hundred are foil, of those that have a foil printing.</summary>
    public const double FoilRate = 8;

    private const double All = 100;

    private readonly Dictionary<int, IPrinting> foils;

    private Odds(MasterTables tables, IEnumerable<(IPrinting, double)> rates)
    {
        foils = tables.Printings.Where(printing => printing.IsFoil).ToDictionary(printing => printing.BaseId);
        Rates = [.. rates];
    }

    /// <summary>The plain printings with their rates in percent, those of their foils included.</summary>
    public IReadOnlyList<(IPrinting Printing, double Rate)> Rates { get; }

    /// <summary>All of one rarity are alike. The rate of a rarity that the expansion lacks goes to the next below.</summary>
    public static Odds ByRarity(MasterTables tables, int? expansion, IReadOnlyDictionary<Rarity, double> rates)
    {
        var pool = tables.Printings.Where(one => one is { IsFoil: false, IsBeginner: false } && (expansion is null || one.ExpansionId == expansion)).ToLookup(one => one.Rarity);
        var shares = rates.GroupBy(rate => pool.Select(group => group.Key).Where(rarity => rarity <= rate.Key).DefaultIfEmpty().Max(), rate => rate.Value);
        return new(tables, shares.SelectMany(share => pool[share.Key].Select(one => (one, share.Sum() / pool[share.Key].Count()))));
    }

    public static Odds Surely(MasterTables tables, int? expansion, Rarity rarity) => ByRarity(tables, expansion, new Dictionary<Rarity, double> { [rarity] = All });

    public static Odds OneOf(MasterTables tables, int[] cards) => new(tables, cards.Select(id => ((IPrinting)tables.Cards[id], All / cards.Length)));

    /// <summary>The part of a printing's rate that falls to its foil.</summary>
    public double FoilPart(IPrinting printing) => foils.ContainsKey(printing.BaseId) ? FoilRate / All : 0;

    public IPrinting Draw(Random random)
    {
        var left = random.NextDouble() * All;

        // Rounding may leave a trace after the last rate.
        var plain = Rates.FirstOrDefault(entry => (left -= entry.Rate) < 0, Rates[^1]).Printing;
        return random.NextDouble() < FoilPart(plain) ? foils[plain.BaseId] : plain;
    }
}
