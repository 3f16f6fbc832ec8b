/*
 * Trades spare copies of cards and shields for medals and crystals, and medals for new copies.
 * Ordered lists and the overflow routes both end in Recycle, which checks and takes copies entry
 * by entry and then grants the sum once; the overflow routes have their entries made by Surplus.
 * Craft goes the other way, for one printing at a time. Cards and shields share all this as
 * IPrinting, and the number owned is read from the ledger whenever it is needed.
 */
using Server.Cards;
using Server.Economy;
using Server.State;

namespace Server.Api;

/// <summary>Turns copies that no deck needs into medals and crystals, and medals into copies.</summary>
internal static class RecycleApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add<CardOrder>("recycle/card/delete", (call, order) =>
            Recycle(call, [.. order.Cards.Select(entry => (Find(call.Tables.Cards, entry.CardId), entry.Num))]));
        api.Add<ShieldOrder>("recycle/shield/delete", (call, order) =>
            Recycle(call, [.. order.Shields.Select(entry => (Find(call.Tables.Shields, entry.ShieldId), entry.Num))]));
        // Surplus only proposes entries: they pass the same checks in Recycle as an ordered list,
        // so copies that a deck needs are still refused there.
        api.Add("recycle/card/overflowed/delete", call => Recycle(call, Surplus(call, call.Tables.Cards.Values)));
        api.Add("recycle/shield/overflowed/delete", call => Recycle(call, Surplus(call, call.Tables.Shields.Values)));
        api.Add<CraftOrder>("craft/card/{id}/create", (call, order) => Craft(call, Find(call.Tables.Cards, call.Number("id")), order.Num));
        api.Add<CraftOrder>("craft/shield/{id}/create", (call, order) => Craft(call, Find(call.Tables.Shields, call.Number("id")), order.Num));
    }

    /// <summary>What recycling gives, by kind, rarity and finish.</summary>
    public static object DescribeGains(MasterTables tables) => OneOfEachSort(tables).Select(one => new
    {
        type = (int)one.Kind,
        rarity = (int)one.Rarity,
        foil = one.IsFoil ? 1 : 0,
        crystal = one.RecycleCrystals,
        medal = one.RecycleMedals,
    });

    /// <summary>What crafting takes, likewise.</summary>
    public static object DescribeCosts(MasterTables tables) =>
        OneOfEachSort(tables).Select(one => new { type = (int)one.Kind, rarity = (int)one.Rarity, foil = one.IsFoil ? 1 : 0, medal = one.CraftMedals });

    /// <summary>
    /// One printing speaks for all of its kind, rarity and finish, so what is told holds only while
    /// the rates depend on these three alone. Printings that cannot be crafted are left out of the
    /// gains as well as the costs.
    /// </summary>
    private static IEnumerable<IPrinting> OneOfEachSort(MasterTables tables) =>
        tables.Printings.Where(one => one.CraftMedals is not null).DistinctBy(one => (one.Kind, one.Rarity, one.IsFoil));

    private static IPrinting Find<T>(IReadOnlyDictionary<int, T> table, int id)
        where T : class, IPrinting
        => table.GetValueOrDefault(id) ?? throw new Refusal("そのカードはありません。", "There is no such card.");

    /// <summary>The copies beyond those that a deck can hold. Foils and what the player has marked are never given up unseen.</summary>
    private static List<(IPrinting, int)> Surplus(Call call, IEnumerable<IPrinting> printings) =>
    [
        .. from printing in printings
           let surplus = Owned(call, printing) - DeckRules.MostCopies
           where surplus > 0 && printing is { RecycleMedals: not null, IsFoil: false } && !IsMarked(call, printing)
           select (printing, surplus),
    ];

    private static object Recycle(Call call, List<(IPrinting Printing, int Count)> entries)
    {
        var (crystals, medals) = (0, 0);
        foreach (var (printing, count) in entries)
        {
            // A null RecycleMedals means that the printing cannot be recycled at all. Marked
            // printings are refused even when the player orders them by id.
            if (printing.RecycleMedals is not { } worth || IsMarked(call, printing))
                throw new Refusal("このカードはリサイクルできません。", "This card cannot be recycled.");
            // Decks share copies, so only the deck holding the most counts: with 5 owned and decks
            // holding 2 and 3, 2 can go. Owned is read anew for each entry, so a printing listed
            // twice is measured against what the first entry left.
            if (count < 1 || count > Owned(call, printing) - InDecks(call, printing))
                throw new Refusal("その枚数はリサイクルできません。", "You cannot spare that many copies.");
            // The copies themselves are the price, written as a reward of the same kind, id and
            // count.
            call.Pay(Price.Of(new Reward(printing.Kind, count, printing.Id)));
            call.Did(DeedKind.CardRecycled, count);
            // A printing without a crystal rate adds no crystals, but still gives its medals.
            crystals += count * printing.RecycleCrystals.GetValueOrDefault();
            medals += count * worth;
        }

        call.Grant(Reward.Crystals(crystals), Reward.Medals(medals));
        // Counted after the copies are gone, so the answer holds the new totals and not the
        // change.
        var left = OwnedCopies.Totals(call, entries.Select(entry => entry.Printing));
        return new
        {
            add_crystal = crystals,
            after_crystal = call.Player.FreeCrystal,
            add_point = medals,
            after_point = call.Player.Medal,
            user_cards = left.Cards,
            user_shields = left.Shields,
        };
    }

    private static object Craft(Call call, IPrinting printing, int count)
    {
        if (printing.CraftMedals is not { } cost)
            throw new Refusal("このカードは作れません。", "This card cannot be crafted.");
        // Crafting only fills up to the most copies a deck can hold. Who has that many already has
        // no room left, so any count is refused.
        if (count < 1 || count > DeckRules.MostCopies - Owned(call, printing))
            throw new Refusal("その枚数は作れません。", "You cannot craft that many copies.");
        call.Pay(Price.Of(Reward.Medals(cost * count)));
        call.Grant(new Reward(printing.Kind, count, printing.Id));
        call.Did(DeedKind.CardCrafted, count);
        // One of the two ids is filled and the other is 0. The count and the medals are those
        // after the trade.
        return new
        {
            card_id = printing is CardRow ? printing.Id : 0,
            shield_id = printing is CardRow ? 0 : printing.Id,
            num = Owned(call, printing),
            medal = call.Player.Medal,
        };
    }

    private static int Owned(Call call, IPrinting printing) => call.World.Ledger.Count(call.Player, printing.Kind, printing.Id);

    /// <summary>
    /// Cards and shields are bookmarked in separate lists, so the kind decides which list the id is
    /// looked up in.
    /// </summary>
    private static bool IsMarked(Call call, IPrinting printing) =>
        (printing is CardRow ? call.Load<Bookmarks>().Cards : call.Load<Bookmarks>().Shields).Contains(printing.Id);

    /// <summary>The most copies that any one deck holds.</summary>
    private static int InDecks(Call call, IPrinting printing) =>
        call.Load<DeckList>().Decks.Select(deck => (printing is CardRow ? deck.Cards : deck.Shields).Values.Count(id => id == printing.Id)).DefaultIfEmpty().Max();

    private sealed record CardOrder(CardEntry[] Cards);

    private sealed record CardEntry(int CardId, int Num);

    private sealed record ShieldOrder(ShieldEntry[] Shields);

    private sealed record ShieldEntry(int ShieldId, int Num);

    private sealed record CraftOrder(int Num);
}
