/*
 * Tests buying, recycling and crafting on the built content, partly by calls to a started server
 * and partly by drawing packs in the test process. A new server on a fake clock and a signed-in
 * veteran are set up for each test case, and some tests prepare a second player who must be
 * refused. The tests of rates and profit open packs with PackDraw and compare them with the
 * server's list or the price. The tests of refusals and limits read result codes, and move the
 * clock instead of waiting.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Server.Cards;
using Server.Resources;
using Server.Shop;
using Xunit;

namespace Server.Tests;

/// <summary>The shop with the game's real cards: its odds, its prices and what it refuses.</summary>
public sealed class ShopTests : IAsyncLifetime
{
    private const int Dragon = 100_016_010;
    private const int Phoenix = 100_017_010;

    /// <summary>
    /// The server takes its time from here, so days pass only when a test advances it. From 10
    /// June, seven days lead to 17 June, still the same month, and fourteen more to 1 July.
    /// </summary>
    private readonly FakeTimeProvider clock = new(new DateTimeOffset(2026, 6, 10, 12, 0, 0, TimeSpan.Zero));
    /// <summary>
    /// Loaded from the folder the server also uses, so that draws made here can be held against the
    /// server's answers. A message given to the callback fails the test.
    /// </summary>
    private readonly MasterTables tables = new(new ContentFolder(TestServer.BuiltContent), Assert.Fail);
    private TestServer server;
    private TestClient veteran;

    public async ValueTask InitializeAsync()
    {
        server = await TestServer.StartAsync(options => options with { ContentFolder = TestServer.BuiltContent, Time = clock });
        veteran = await TestClient.PrepareAsync(server, "Mira", PreparedPlayer.Veteran);
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Theory]
    [InlineData(1, 11)]
    [InlineData(2, 22)]
    [InlineData(3, 33)]
    [InlineData(4, 41)]
    [InlineData(5, 52)]
    public async Task A_hundred_thousand_packs_hold_what_the_list_of_rates_says(int packId, int formId)
    {
        // Counts packs, not openings: a form of ten packs is opened 10,000 times.
        const int Packs = 100_000;
        var offer = Offers.Packs.Single(offer => offer.Id == packId);
        var form = offer.Forms.Single(form => form.Id == formId);
        var list = await veteran.CallAsync("shop/card_pack_rate_list", new { card_pack_id = packId, variation_type = (int)form.Kind });
        // The form's id is the seed, so a run that fails can be repeated with the same draws.
        var (draw, random) = (new PackDraw(tables, offer, form), new Random(formId));
        // Index numbers the packs within one opening and begins at 0 again for the next, which is
        // how the last pack of an opening is found below.
        var packs = Enumerable.Range(0, Packs / form.Packs).SelectMany(_ => draw.Open(random).Index()).ToList();
        var usual = EntriesOf(list["rate_list"]).ToList();
        // Stays null when the list names no special rates; the last cards then all fall into the
        // false group.
        var guarantee = (int?)list["special_gacha_list"]?[0]!["rarity"];
        // Splits the last card of each pack in two groups. With a guarantee and ten packs to an
        // opening, 10,000 cards come under true and 90,000 under false; a group without cards
        // reads as empty.
        var lastCards = packs.ToLookup(pack => guarantee is not null && pack.Index == form.Packs - 1, pack => pack.Item[^1]);

        // The last card of a pack may have rates of its own, so the cards before it are measured
        // apart, against the usual list.
        AssertDrawn(usual, [.. packs.SelectMany(pack => pack.Item[..^1])]);
        AssertDrawn([.. EntriesOf(list["feature_rate_list"] ?? list["fixed_rate_list"] ?? list["rate_list"])], [.. lastCards[false]]);
        if (guarantee is not null)
            AssertDrawn([.. usual.Where(entry => (int)entry["rarity"]! == guarantee)], [.. lastCards[true]], isAll: false);
        // The keys of this map are text, so an entry's rarity is formatted before the two are
        // compared.
        foreach (var (rarity, rate) in list["rarity_list"]!.AsObject())
            Assert.Equal((double)rate!, usual.Where(entry => $"{entry["rarity"]}" == rarity).Sum(entry => (double)entry["rate"]!), 0.01);
    }

    [Fact]
    public void No_circle_of_buying_recycling_and_crafting_makes_a_profit()
    {
        var craftable = tables.Printings.Where(one => one.CraftMedals is not null).ToList();
        // A missing recycling value fails here too, as a comparison with null is false. The strict
        // order also keeps the divisor below above zero.
        Assert.All(craftable, one => Assert.True(one.RecycleMedals < one.CraftMedals));

        // Medals become crystals by crafting and recycling until none are left.
        var crystalsForMedal = craftable.Max(one => (double)one.RecycleCrystals!.Value / (one.CraftMedals!.Value - one.RecycleMedals!.Value));
        // Values a card in crystals at the best rate a medal can reach. If crafting costs 200
        // medals and recycling returns 50 medals and 30 crystals, a round uses 150 medals for 30
        // crystals, 0.2 each, and the card is worth 30 + 50 * 0.2 = 40.
        double Worth(IPrinting one) => one.RecycleCrystals.GetValueOrDefault() + one.RecycleMedals.GetValueOrDefault() * crystalsForMedal;

        Assert.All(Offers.Decks.Concat(Offers.FixedPacks), offer => Assert.True(offer.Contents(tables).Sum(Worth) < offer.Crystals));
        foreach (var (offer, form) in Offers.Packs.Where(offer => !offer.IsFree).SelectMany(offer => offer.Forms, (offer, form) => (offer, form)))
        {
            var (draw, random) = (new PackDraw(tables, offer, form), new Random(1));
            // Contents vary here, so the mean of 1000 openings counts, and it may reach 95% of the
            // price at most: 950 for a price of 1000.
            Assert.InRange(Enumerable.Range(0, 1000).Average(_ => draw.Open(random).Sum(pack => pack.Sum(Worth))), 0, form.Price * 0.95);
        }

        // A free pack has no price to be measured against; what bounds its gain is a limit of one
        // that does not renew by the month.
        Assert.All(Offers.Packs.Where(offer => offer.IsFree), offer => Assert.Equal((1, false), (offer.Limit, offer.IsMonthly)));
    }

    [Fact]
    public async Task An_order_that_is_refused_changes_nothing()
    {
        var poor = await TestClient.PrepareAsync(server, "Ren");
        // The orders run one after another on the same two players. Form 13 may be bought once, as
        // the test of limits shows, so two in one order must be refused as a whole.
        List<(TestClient Buyer, string Path, object Order)> orders =
        [
            (poor, "shop/item_purchase", new { shop_item_id = 1, purchased_number = 99 }),
            (poor, "shop/card_pack_purchase", new { card_pack_variation_id = 0, card_pack_ticket_id = 14, purchased_number = 1 }),
            (poor, "shop/item_purchase", new { shop_item_id = 2, purchased_number = 1 }),
            (poor, "shop/fixed_pack/purchase", new { id = 201, purchase_num = 1 }),
            (poor, $"craft/card/{Dragon}/create", new { num = 1 }),
            (veteran, "shop/card_pack_purchase", Packs(14)),
            (veteran, "shop/card_pack_purchase", Packs(12, 2)),
            (veteran, "shop/card_pack_purchase", Packs(13, 2)),
            (veteran, "deck_shop/purchase/101", new { deck_number = 99, purchase_num = 1 }),
            (veteran, $"craft/card/{Dragon}/create", new { num = 1 }),
        ];
        // Zero and a negative number would cost nothing or pay the buyer, and int.MaxValue times a
        // price above one no longer fits an int.
        foreach (var count in (int[])[0, -1, 100, int.MaxValue])
        {
            // The recycling order puts the tested count on its second card, so a refusal there
            // must leave the first card untouched as well.
            orders.AddRange(
                (veteran, "shop/card_pack_purchase", Packs(11, count)),
                (veteran, "deck_shop/purchase/101", new { deck_number = 1, purchase_num = count }),
                (veteran, "shop/fixed_pack/purchase", new { id = 202, purchase_num = count }),
                (veteran, "shop/item_purchase", new { shop_item_id = 1, purchased_number = count }),
                (veteran, "recycle/card/delete", new { cards = new[] { new { card_id = Phoenix, num = 1 }, new { card_id = Dragon, num = count } } }),
                (poor, $"craft/card/{Dragon}/create", new { num = count }));
        }

        foreach (var (buyer, path, order) in orders)
        {
            var before = await HoldingsOf(buyer);
            // Path and order stand on both sides so that a failure message tells which order it
            // was.
            Assert.Equal((path, order, ResultCode.Refused), (path, order, await ResultOf(buyer, path, order)));
            Assert.Equal(before, await HoldingsOf(buyer));
        }
    }

    [Fact]
    public async Task Limits_end_with_their_day_or_month_and_the_welcome_with_its_week()
    {
        const int SaleIsOver = 702041;
        // Prepared before the clock moves and never buys form 41, so the refusal a week later
        // comes from time and not from a used-up limit.
        var late = await TestClient.PrepareAsync(server, "Ren");
        // Form 52 is bought three times before its limit is reached, the others once.
        Assert.Equal([0, 0, 0, 0, 0, 0], await Buy(13, 23, 41, 52, 52, 52));
        Assert.All(await Buy(13, 41, 52), result => Assert.Equal(ResultCode.Refused, result));
        // Packs 4 and 5, whose forms 41 and 52 are used up, have left the list.
        Assert.Equal([1, 2, 3], (await veteran.CallAsync("shop/top"))["card_pack"]!.AsArray().Select(pack => (int)pack!["card_pack_id"]!));

        clock.Advance(TimeSpan.FromDays(7));
        // Form 13 is open again on a new day, while 52 still counts its three purchases in June.
        Assert.Equal([0, ResultCode.Refused], await Buy(13, 52));
        Assert.Equal(SaleIsOver, await ResultOf(late, "shop/card_pack_purchase", Packs(41)));

        clock.Advance(TimeSpan.FromDays(14));
        Assert.Equal([0], await Buy(52));
    }

    [Fact]
    public async Task Every_deck_on_sale_is_ready_for_battle_and_keeps_its_cards_from_recycling()
    {
        foreach (var offer in Offers.Decks)
        {
            var bought = await veteran.CallAsync($"deck_shop/purchase/{offer.Id}", new { deck_number = 2, purchase_num = 1 });
            Assert.True((bool)bought["deck"]!["battle_ready"]!);
            var copies = bought["user_cards"]![0]!;
            // Offers up the full number held of one card the deck brought, which would leave the
            // deck without it.
            var all = new { cards = new[] { new { card_id = (int)copies["master_card_id"]!, num = (int)copies["num"]! } } };
            Assert.Equal(ResultCode.Refused, await ResultOf(veteran, "recycle/card/delete", all));
        }
    }

    /// <summary>Orders one of each form, and answers the result codes.</summary>
    private async Task<List<int>> Buy(params int[] forms)
    {
        List<int> results = [];
        // Waits for each answer before the next order, as the limits depend on the sequence. A
        // refusal does not end the loop, so results line up with forms.
        foreach (var form in forms)
            results.Add(await ResultOf(veteran, "shop/card_pack_purchase", Packs(form)));
        return results;
    }

    private static object Packs(int form, int count = 1) => new { card_pack_variation_id = form, card_pack_ticket_id = 0, purchased_number = count };

    /// <summary>
    /// Uses AnswerAsync because CallAsync would fail the test on a refusal.
    /// </summary>
    private static async Task<int> ResultOf(TestClient buyer, string path, object order) => (int)(await buyer.AnswerAsync(path, order))["result"]!;

    /// <summary>
    /// Compared as text, so a change in any field of the two answers shows.
    /// </summary>
    private static async Task<string> HoldingsOf(TestClient buyer) => (await buyer.CallAsync("home/prepare")).ToJsonString() + (await buyer.CallAsync("shop/top")).ToJsonString();

    /// <summary>The cards and shields of a list, however deep they stand.</summary>
    private static IEnumerable<JsonNode> EntriesOf(JsonNode? node) => node is JsonObject map ? map.SelectMany(entry => EntriesOf(entry.Value)) : node!.AsArray().OfType<JsonNode>();

    /// <summary>Each entry, and its foil, comes as often as its share of the rates says, within five standard deviations; nothing else comes.</summary>
    private static void AssertDrawn(List<JsonNode> entries, List<IPrinting> drawn, bool isAll = true)
    {
        var total = entries.Sum(entry => (double)entry["rate"]!);
        var byBase = drawn.ToLookup(one => one.BaseId);
        if (isAll)
            Assert.Equal(100, total, 0.01);
        // Fails in both directions: for a listed card that was never drawn and for a drawn one
        // that is not listed.
        Assert.Equal(entries.Select(entry => (int)entry["base_id"]!).Order(), byBase.Select(copies => copies.Key).Order());
        foreach (var entry in entries)
        {
            var copies = byBase[(int)entry["base_id"]!];
            // The rate covers plain and foil copies together; the foil rate is the part of it that
            // is foil.
            AssertNear((double)entry["rate"]!, copies.Count());
            AssertNear((double)entry["foil_rate"]!, copies.Count(one => one.IsFoil));
        }

        // Dividing by the total lets a part of the list stand for the whole. With 100,000 cards
        // and a rate of 0.25 out of 100, 250 are expected, the deviation is about 15.8, and 171 to
        // 329 pass. A rate of zero allows no copy.
        void AssertNear(double rate, int count) => Assert.Equal(drawn.Count * rate / total, count, 5 * Math.Sqrt(drawn.Count * rate / total));
    }
}
