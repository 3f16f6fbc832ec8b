/*
 * Builds the answer for the shop's top screen for one call. Tell makes an instance that holds the
 * call, the player, their purchases and one reading of the server time, and Describe turns it into
 * the answer. Describe first filters the pack catalogue by end date and sales limit, and the pack
 * rows, ticket rows, banners and recommendations all start from that filtered list. Decks, fixed
 * packs and items come straight from Offers without such a filter. The one thing changed here is
 * the announced month in Purchases, set when the month's box is told of.
 */
using Server.Economy;
using Server.Shop;
using Server.State;

namespace Server.Api;

/// <summary>The catalogue as one player sees it now: packs that have ended or are sold out are left out.</summary>
internal sealed class ShopTop
{
    /// <summary>
    /// These two codes tell the game which kind of offer a recommendation's master_id belongs to.
    /// The pack code also serves as the banner type, since the banners here show packs.
    /// </summary>
    private const int PackRecommendation = 7;
    private const int DeckRecommendation = 1000;

    /// <summary>
    /// DescribePack picks between these two: a single form with a guarantee is enough to give the
    /// whole pack the code for a list per form.
    /// </summary>
    private const int OneRateList = 2;
    private const int RateListForEachForm = 4;

    private const int ForCrystals = 1;
    private const int ForTickets = 2;
    private const int ForFree = 3;

    /// <summary>
    /// Pack forms always use the first of these; only single items can ask for the second, when the
    /// offer is for paid crystals.
    /// </summary>
    private const int FreeCrystalsFirst = 1;
    private const int PaidCrystalsOnly = 2;

    private readonly Call call;
    private readonly Player player;
    private readonly Purchases purchases;
    private readonly DateTime now;

    /// <summary>
    /// The time is read once and kept, so that the end dates, the purchase periods and the month
    /// are all judged at the same instant, even if the call crosses a boundary.
    /// </summary>
    private ShopTop(Call call) => (this.call, player, purchases, now) = (call, call.Player, call.Load<Purchases>(), call.World.Time.GetServerTime());

    public static object Tell(Call call) => new ShopTop(call).Describe();

    private static int Flag(bool isOn) => isOn ? 1 : 0;

    private object Describe()
    {
        // This is made a list because several parts of the answer go through it, and the filter
        // would otherwise look up the purchases again for each of them.
        var packs = Offers.Packs.Where(offer => !offer.HasEndedFor(player, now) && !IsSoldOut(offer)).ToList();
        // A limit of 0 means that the pack is not special. Reversing puts the last special of the
        // catalogue first. With packs A, B, C, D of which B and D are limited, this gives D, B;
        // the banners below then run D, B, A, C, because Union adds the rest in catalogue order
        // and drops what is already there.
        var specials = packs.Where(offer => offer.Limit > 0).Reverse().ToList();
        var tickets = call.Load<Inventory>().Of(RewardKind.PackTicket);
        return new
        {
            user_data = new { free_crystal = player.FreeCrystal, toll_crystal = player.TollCrystal, user_register_date = player.RegisteredAt },
            user_limited_card_pack = specials.SelectMany(offer => offer.Forms, (offer, form) => new
            {
                card_pack_id = offer.Id,
                card_pack_variation_id = form.Id,
                limited_purchase_count = offer.Limit,
                used_count = Bought(offer, form),
            }),
            user_item = tickets.Select(stock => new { user_item_id = stock.Key, user_id = player.Id, type = (int)RewardKind.PackTicket, master_id = stock.Key, num = stock.Value }),
            card_pack = packs.Select(offer => DescribePack(offer, offer.IsFree ? ForFree : ForCrystals, offer.Forms)),
            ticket = packs.Where(offer => offer.TicketForm is not null).Select(DescribeTicket),
            shop_deck = Offers.Decks.Select(DescribeDeck),
            fixed_pack = Offers.FixedPacks.Select(DescribeFixedPack),
            shop_item = Offers.Pieces.Select(DescribeItem),
            shop_recommend = Recommend(specials),
            shop_top_banner = specials.Union(packs).Select(offer => new
            {
                shop_top_banner_id = offer.Id,
                shop_top_banner_type = PackRecommendation,
                master_id = offer.Id,
                banner_url = ShopPictures.Banner(call, offer.Picture),
            }),
            shop_burn = TakeAnnouncement(),
        };
    }

    /// <summary>
    /// Counts only purchases within the period that PackLimit gives for this form at this time. A
    /// form without a limit counts as 0 whatever was bought, so the result is no record of all
    /// purchases.
    /// </summary>
    private int Bought(PackOffer offer, PackForm form) => PackLimit.Of(offer, form, now) is { } limit ? purchases.Count(form.Id, limit.Period) : 0;

    /// <summary>
    /// The limit applies to each form by itself. With a limit of 1 and two forms, a player who has
    /// bought one still sees the pack; it goes once both counts reach 1. A form for which PackLimit
    /// gives nothing stays at 0 and so keeps a limited pack on sale.
    /// </summary>
    private bool IsSoldOut(PackOffer offer) => offer.Limit > 0 && offer.Forms.All(form => Bought(offer, form) >= offer.Limit);

    /// <summary>One row: the special packs, and then decks that the player has not bought yet.</summary>
    private object Recommend(List<PackOffer> specials)
    {
        const int Places = 3;
        // A single purchase takes a deck out of the row, even if its limit would allow more.
        var decks = Offers.Decks.Where(offer => purchases.Count(offer.Id) == 0).Select(offer => (Type: DeckRecommendation, offer.Id));
        // Specials come first and decks fill what is left of the three places. Two specials leave
        // room for one deck, with sort keys 0, 1 and 2; three or more leave room for none.
        return specials.Select(offer => (Type: PackRecommendation, offer.Id)).Concat(decks).Take(Places)
            .Select((entry, place) => new { type = entry.Type, master_id = entry.Id, sort_key = place });
    }

    /// <summary>The month's box is announced once.</summary>
    private object[] TakeAnnouncement()
    {
        var month = Offers.MonthOf(now);
        // Only the last announced month is remembered, which is enough because the comparison is
        // with the current one. A new month differs from it and is announced again.
        if (purchases.AnnouncedMonth == month)
            return [];
        // The month is marked as the answer is built, so the next visit in the same month gets an
        // empty list.
        purchases.AnnouncedMonth = month;
        return [new { info_shop_burn_id = Offers.Monthly.Id, release_date = month, image_url = ShopPictures.Poster(call, Offers.Monthly.Picture) }];
    }

    /// <summary>
    /// Serves crystal, free and ticket rows alike. The forms are a parameter because a ticket row
    /// shows other forms than the pack's own row, and everything worked out from them, such as
    /// card_pack_type and is_sale, can differ between the two rows of one pack. The sale flag is on
    /// while a daily form has no purchase in its current period. A limit of 1 sets
    /// limited_one_purchase_flag, while a limit of 3 shows only in limited_purchase_count.
    /// </summary>
    private object DescribePack(PackOffer offer, int purchaseType, PackForm[] forms) => new
    {
        card_pack_id = offer.Id,
        card_pack_type = forms.Any(form => form.Guarantee is not null) ? RateListForEachForm : OneRateList,
        card_pack_name = player.Choose(offer.Name),
        purchase_type = purchaseType,
        display_sort_key = offer.Id,
        is_new = Flag(offer.IsMonthly),
        is_sale = Flag(forms.Any(form => form.Kind == PackFormKind.Daily && Bought(offer, form) == 0)),
        normal_image_url = (purchaseType == ForTickets ? "Ticket_" : "Pack_") + offer.Picture,
        banner_url_1 = ShopPictures.Scene(call, offer.Picture),
        banner_url_2 = ShopPictures.Banner(call, offer.Picture),
        banner_url_3 = "",
        banner_url_4 = "",
        banner_url_5 = "",
        limited_sale_type = 0,
        limited_within_hour_after_installed_register = offer.WelcomeHours ?? 0,
        limited_within_hour_after_installed_register_flag = Flag(offer.WelcomeHours is not null),
        limited_one_purchase_flag = Flag(offer.Limit == 1),
        limited_purchase_count = offer.Limit,
        limited_end_date = offer.EndFor(player, now),
        limited_date_flag = Flag(offer.IsMonthly),
        chapter_id = offer.Story is null ? 0 : offer.Id,
        description = offer.Story is null ? "" : player.Choose(offer.Story),
        story_banner_url = ShopPictures.Banner(call, offer.Picture),
        story_image_card_id = offer.StoryCard,
        variation = forms.Select(form => new
        {
            variation_type = (int)form.Kind,
            card_pack_variation_id = form.Id,
            crystal_payment_type = FreeCrystalsFirst,
            crystal_payment_amount = form.Price,
            special_gacha_type = Flag(form.Guarantee is not null),
            special_gacha_rarity = (int?)form.Guarantee ?? 0,
            special_gacha_card_number = Flag(form.Guarantee is not null),
            daily_purchase_limit = Flag(form.Kind == PackFormKind.Daily),
            daily_purchase_num = form.Kind == PackFormKind.Daily ? Bought(offer, form) : 0,
        }),
    };

    private object DescribeTicket(PackOffer offer)
    {
        // Describe passes only offers that have a ticket form, so the first value is there. The
        // second relies on Items holding the pack ticket.
        var (form, ticket) = (offer.TicketForm!, Items.Find(RewardKind.PackTicket, Items.PackTicket)!);
        // The ticket form leads the variations and only the pack's box forms follow it; forms of
        // other kinds appear in the crystal row alone.
        return new
        {
            card_pack_ticket = new
            {
                shop_item_id = form.Id,
                shop_item_type = (int)ticket.Kind,
                master_id = ticket.MasterId,
                shop_item_name = player.Choose(ticket.Name),
                detail_description = player.Choose(ticket.Description),
                crystal_payment_amount = form.Price,
                card_pack_ticket_id = form.Id,
                card_pack_variation_id = form.Id,
            },
            card_pack = DescribePack(offer, ForTickets, [form, .. offer.Forms.Where(other => other.Kind == PackFormKind.Box)]),
        };
    }

    private object DescribeDeck(SetOffer offer) => new
    {
        shop_deck_id = offer.Id,
        name = player.Choose(offer.Name),
        toll_only = Flag(offer.IsForPaidCrystals),
        display_order = offer.Id,
        lineup_image = "Deck_" + offer.Picture,
        banner_urls = new[] { ShopPictures.Scene(call, offer.Picture), ShopPictures.Banner(call, offer.Picture) },
        price = offer.Crystals,
        purchasable_count = offer.Limit,
        user_purchased_count = purchases.Count(offer.Id),
    };

    /// <summary>
    /// Unlike a deck, a fixed pack has one banner whose file name carries the player's language,
    /// and a page address made for the same language.
    /// </summary>
    private object DescribeFixedPack(SetOffer offer) => new
    {
        id = offer.Id,
        name = player.Choose(offer.Name),
        toll_only = Flag(offer.IsForPaidCrystals),
        display_order = offer.Id,
        lineup_image = "Set_" + offer.Picture,
        banner_urls = new[] { $"{offer.Picture}_{player.Language}.webp" },
        price = offer.Crystals,
        purchaseable_count = offer.Limit,
        user_purchased_count = purchases.Count(offer.Id),
        webview_url = SetPages.AddressOf(call.Address, player.Language, offer),
    };

    private object DescribeItem(ItemOffer offer)
    {
        // Every piece on offer must be known to Items under its kind and master id, or this row
        // fails. An item without a master id is sent with 0.
        var item = Items.Find(offer.Piece.Kind, offer.Piece.MasterId)!;
        return new
        {
            shop_item_id = offer.Id,
            shop_item_type = (int)item.Kind,
            master_id = item.MasterId ?? 0,
            shop_item_name = player.Choose(item.Name),
            detail_description = player.Choose(item.Description),
            crystal_payment_type = offer.IsForPaidCrystals ? PaidCrystalsOnly : FreeCrystalsFirst,
            crystal_payment_amount = offer.Crystals,
            display_sort_key = offer.Id,
            normal_image_url = offer.Picture,
        };
    }
}
