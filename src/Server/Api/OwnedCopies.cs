using Server.Cards;

namespace Server.Api;

/// <summary>Counts of cards and shields as the contract writes them. A kind that does not occur has no list.</summary>
internal sealed class OwnedCopies
{
    private OwnedCopies(IEnumerable<KeyValuePair<IPrinting, int>> counts)
    {
        var kinds = counts.ToLookup(count => count.Key is CardRow);
        Cards = kinds.Contains(true) ? kinds[true].Select(card => new { master_card_id = card.Key.Id, num = card.Value }) : null;
        Shields = kinds.Contains(false) ? kinds[false].Select(shield => new { master_shield_id = shield.Key.Id, num = shield.Value }) : null;
    }

    public object? Cards { get; }

    public object? Shields { get; }

    /// <summary>How many of these the caller owns now.</summary>
    public static OwnedCopies Totals(Call call, IEnumerable<IPrinting> printings) =>
        new(printings.Distinct().Select(printing => KeyValuePair.Create(printing, call.World.Ledger.Count(call.Player, printing.Kind, printing.Id))));

    /// <summary>How often each occurs among these.</summary>
    public static OwnedCopies Among(IEnumerable<IPrinting> printings) => new(printings.CountBy(printing => printing));
}
