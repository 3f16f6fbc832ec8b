/*
 * Sells card packs and tells their rates and stories. Buy finds the form that was ordered, checks
 * sale, quantity and limit, takes the payment, and only then draws and grants the cards. Buy and
 * ListRates both set up a PackDraw from the same tables, offer and form, so the rates shown belong
 * to the draw that is made. Refusals for unknown offers come from ShopApi.
 */
using System.Globalization;
using Server.Cards;
using Server.Economy;
using Server.Shop;
using Server.State;

namespace Server.Api;

/// <summary>Card packs: buying them, their rates and their stories.</summary>
internal static class PackApi
{
    /// <summary>
    /// Goes out with the refusal of an offer that has ended for the player.
    /// </summary>
    private const int SaleIsOver = 702041;
    /// <summary>
    /// Counts packs, not purchases, so the number of purchases allowed depends on the size of the
    /// form.
    /// </summary>
    private const int MostPacks = 10;

    /// <summary>Stands for shields where the rate list goes by elements.</summary>
    private const int ShieldElement = 99;

    public static void AddTo(ApiRoutes api)
    {
        api.Add<PackOrder>("shop/card_pack_purchase", Buy);
        api.Add<RateQuestion>("shop/card_pack_rate_list", ListRates);
        api.Add<StoryQuestion>("shop/card_pack_story_list", TellStory);
    }

    private static PackOffer Find(int id) => Offers.Packs.FirstOrDefault(offer => offer.Id == id) ?? throw ShopApi.NotOnSale();

    private static object Buy(Call call, PackOrder order)
    {
        // Any ticket id but 0 makes this a purchase with tickets, and the variation id is then
        // ignored.
        var isForTickets = order.CardPackTicketId != 0;
        PackForm? FormOf(PackOffer offer) => isForTickets
            ? offer.TicketForm?.Id == order.CardPackTicketId ? offer.TicketForm : null
            : Array.Find(offer.Forms, form => form.Id == order.CardPackVariationId);
        // An order names a form and not its offer, so the offers are searched for it. Form ids
        // must be unique among all offers, or the first in the list wins.
        var offer = Offers.Packs.FirstOrDefault(offer => FormOf(offer) is not null) ?? throw ShopApi.NotOnSale();
        var (form, count, now) = (FormOf(offer)!, order.PurchasedNumber, call.World.Time.GetServerTime());
        if (offer.HasEndedFor(call.Player, now))
            throw new Refusal(SaleIsOver, new("この商品の販売は終わりました。", "This offer has ended."));
        // The whole-number division rounds down: single packs allow 10 purchases, a form of 3
        // packs allows 3, and a form of 10 allows 1.
        ShopApi.CheckQuantity(count, MostPacks / form.Packs);
        // Only forms with a limit are counted. This stands before the payment, so an order that is
        // refused here has cost nothing.
        if (PackLimit.Of(offer, form, now) is { } limit)
            call.Load<Purchases>().Add(form.Id, count, limit.Most, limit.Period);
        // The price is per purchase of the form: 3 purchases at a price of 2 cost 6, in tickets or
        // in crystals.
        call.Pay(isForTickets ? Price.Of(Reward.Tickets(Items.PackTicket, form.Price * count)) : Price.Crystals(form.Price * count));

        var draw = new PackDraw(call.Tables, offer, form);
        // ToList makes the draw happen once. Left lazy, each later pass would draw again, and the
        // cards granted would differ from those shown.
        var packs = Enumerable.Range(0, count).SelectMany(_ => draw.Open(call.World.Random)).ToList();
        var drawn = packs.SelectMany(pack => pack).ToList();
        call.Grant(drawn.Select(printing => new Reward(printing.Kind, 1, printing.Id)));
        // Counts the packs opened, so one purchase of a form with several packs advances the deed
        // by more than one.
        call.Did(DeedKind.PackOpened, packs.Count);
        // These are the copies in this draw, not the totals owned that Holdings.After gives.
        var copies = OwnedCopies.Among(drawn);
        return new
        {
            user_card_pack = packs.Select(pack => pack.Index().ToDictionary(place => Key(place.Index + 1), place => DescribeDrawn(place.Item))),
            user_data = ShopApi.DescribeBalances(call.Player),
            user_cards = copies.Cards,
            user_shields = copies.Shields,
            gacha = DescribeOmens(drawn),
        };
    }

    /// <summary>
    /// The game gets the same fields for both kinds. Those of the other kind are 0, and whatever is
    /// not a CardRow is taken for a shield.
    /// </summary>
    private static object DescribeDrawn(IPrinting printing) => new
    {
        cardType = (int)printing.Kind,
        cardId = printing is CardRow ? printing.Id : 0,
        cardBaseId = printing is CardRow ? printing.BaseId : 0,
        shieldId = printing is CardRow ? 0 : printing.Id,
        shieldBaseId = printing is CardRow ? 0 : printing.BaseId,
        rarity = (int)printing.Rarity,
        isFoil = printing.IsFoil,
    };

    /// <summary>The stage never lies: its crystal tells the best card, its pillars the second best, and its sparks a foil.</summary>
    private static object DescribeOmens(List<IPrinting> drawn)
    {
        // Duplicates stay in the list, so two LR give "A" for both crystal and pillars, while LR,
        // SR and R give "A" and "B". At least two cards must have been drawn, as best[1] is read.
        var best = drawn.Select(printing => printing.Rarity).OrderDescending().ToList();
        return new { rarity = (int)best[0], rate = 0, crystal = Grade(best[0]), monolith = Grade(best[1]), particle = drawn.Exists(printing => printing.IsFoil) ? "S" : "W" };

        // Relies on the order of the Rarity values, as the sorting above does: LR and whatever
        // ranks higher share the "A".
        static string Grade(Rarity rarity) => rarity switch { >= Rarity.LR => "A", Rarity.SR => "B", Rarity.R => "C", _ => "D" };
    }

    private static object ListRates(Call call, RateQuestion question)
    {
        var offer = Find(question.CardPackId);
        // An unknown variation falls back to the first form, so each offer needs at least one. The
        // ticket form is not searched.
        var form = Array.Find(offer.Forms, form => (int)form.Kind == question.VariationType) ?? offer.Forms[0];
        var draw = new PackDraw(call.Tables, offer, form);
        // The odds of the last cards go to one list only. An offer with LastCards tells them as
        // fixed_rate_list, any other as the two feature lists. The lists left out are null.
        var (featured, known) = offer.LastCards is null ? (draw.Last, null) : ((Odds?)null, draw.Last);
        return new
        {
            foil_list = new { card = Odds.FoilRate, shield = Odds.FoilRate },
            rarity_list = DescribeRarities(draw.Usual),
            rate_list = DescribeRates(call, draw.Usual),
            feature_rarity_list = featured is null ? null : DescribeRarities(featured),
            feature_rate_list = featured is null ? null : DescribeRates(call, featured),
            special_gacha_list = form.Guarantee is { } rarity ? new[] { new { type = 1, rarity = (int)rarity, number = 1, rate = 100 } } : null,
            fixed_rate_list = known is null ? null : DescribeEntries(call, known, known.Rates),
        };
    }

    /// <summary>
    /// Sums first and rounds last. Two entries of 0.00004 make 0.0001 together, whereas each
    /// rounded alone would be 0.
    /// </summary>
    private static object DescribeRarities(Odds odds) =>
        odds.Rates.GroupBy(entry => entry.Printing.Rarity).ToDictionary(rarity => Key((int)rarity.Key), rarity => Shown(rarity.Sum(entry => entry.Rate)));

    private static object DescribeRates(Call call, Odds odds) => odds.Rates.GroupBy(entry => entry.Printing.Rarity).ToDictionary(
        rarity => Key((int)rarity.Key),
        rarity => rarity.GroupBy(entry => entry.Printing is CardRow card ? (int)card.Element : ShieldElement).OrderBy(element => element.Key)
            .ToDictionary(element => Key(element.Key), element => DescribeEntries(call, odds, element)));

    /// <summary>
    /// The foil rate is the part of an entry's own rate that falls on foils: a rate of 2 with a
    /// foil part of 0.1 shows 0.2. It is worked out from the unrounded rate, so rounding happens
    /// once.
    /// </summary>
    private static object DescribeEntries(Call call, Odds odds, IEnumerable<(IPrinting Printing, double Rate)> entries) => new
    {
        card = entries.Where(entry => entry.Printing is CardRow).Select(entry => new
        {
            card_id = entry.Printing.Id,
            base_id = entry.Printing.BaseId,
            card_name = call.Player.Choose(entry.Printing.Title),
            element_1 = (int)((CardRow)entry.Printing).Element,
            rarity = (int)entry.Printing.Rarity,
            rate = Shown(entry.Rate),
            foil_rate = Shown(entry.Rate * odds.FoilPart(entry.Printing)),
        }),
        shield = entries.Where(entry => entry.Printing is ShieldRow).Select(entry => new
        {
            shield_id = entry.Printing.Id,
            base_id = entry.Printing.BaseId,
            shield_name = call.Player.Choose(entry.Printing.Title),
            rarity = (int)entry.Printing.Rarity,
            rate = Shown(entry.Rate),
            foil_rate = Shown(entry.Rate * odds.FoilPart(entry.Printing)),
        }),
    };

    private static object TellStory(Call call, StoryQuestion question)
    {
        // An unknown offer and an offer without a story get the same refusal.
        var offer = Find(question.CardPackId);
        return new
        {
            card_pack = new
            {
                chapter_id = offer.Id,
                chapter_name = call.Player.Choose(offer.Name),
                description = call.Player.Choose(offer.Story ?? throw ShopApi.NotOnSale()),
                story_banner_url = ShopPictures.Banner(call, offer.Picture),
                story_image_card_id = offer.StoryCard,
            },
        };
    }

    /// <summary>
    /// Four decimals, with halves going up: 0.03125 shows as 0.0313, where the default rounding to
    /// even would give 0.0312.
    /// </summary>
    private static double Shown(double rate) => Math.Round(rate, 4, MidpointRounding.AwayFromZero);

    private static string Key(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// PurchasedNumber is how often the form is bought; the number of packs follows from the form.
    /// </summary>
    private sealed record PackOrder(int CardPackVariationId, int CardPackTicketId, int PurchasedNumber);

    private sealed record RateQuestion(int CardPackId, int VariationType);

    private sealed record StoryQuestion(int CardPackId);
}
