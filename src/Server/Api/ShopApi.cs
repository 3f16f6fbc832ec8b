/*
 * Sells goods of known content for crystals: decks and fixed packs, which are both sets, and
 * single items. Sets go through Buy, which checks the quantity, books it, takes the crystals and
 * grants the copies; BuyDeck then also lays the set out in one of the player's decks. Items have
 * no such booking and are bounded per order by MostPieces. An id that matches no offer ends in the
 * NotOnSale refusal.
 */
using Server.Cards;
using Server.Economy;
using Server.Shop;
using Server.State;

namespace Server.Api;

/// <summary>The shop's catalogue, and the goods whose content is known: decks, fixed packs and items.</summary>
internal static class ShopApi
{
    private const int MostPieces = 99;

    public static void AddTo(ApiRoutes api)
    {
        api.Add("shop/top", ShopTop.Tell);
        api.Add("deck_shop/show/{id}", ShowDeck);
        api.Add<DeckOrder>("deck_shop/purchase/{id}", BuyDeck);
        api.Add<FixedPackOrder>("shop/fixed_pack/purchase", BuyFixedPack);
        api.Add<ItemOrder>("shop/item_purchase", BuyItem);
    }

    /// <summary>The shop of a prepared player opens without an announcement.</summary>
    public static void SeeAnnouncement(World world, Player player) =>
        world.Documents.Load<Purchases>(player.Id).AnnouncedMonth = Offers.MonthOf(world.Time.GetServerTime());

    public static object DescribeBalances(Player player) => new { free_crystal = player.FreeCrystal, toll_crystal = player.TollCrystal };

    public static Refusal NotOnSale() => new("その商品はありません。", "There is no such offer.");

    /// <exception cref="Refusal">It is not from 1 to the most.</exception>
    public static void CheckQuantity(int count, int most)
    {
        if (count < 1 || count > most)
            throw new Refusal("その個数は買えません。", "You cannot buy that many.");
    }

    private static SetOffer Find(IEnumerable<SetOffer> offers, int id) => offers.FirstOrDefault(offer => offer.Id == id) ?? throw NotOnSale();

    private static object ShowDeck(Call call)
    {
        var offer = Find(Offers.Decks, call.Number("id"));
        return new
        {
            detail_banner_url = ShopPictures.Scene(call, offer.Picture),
            description = call.Player.Choose(offer.Description),
            webview_url = SetPages.AddressOf(call.Address, call.Player.Language, offer),
            cards = offer.Cards.Select((id, index) => new { index, master_card_id = id }),
            shields = offer.Shields.Select((id, index) => new { index, master_shield_id = id }),
        };
    }

    private static object BuyDeck(Call call, DeckOrder order)
    {
        var offer = Find(Offers.Decks, call.Number("id"));
        var owned = Buy(call, offer, order.PurchaseNum);
        // Buying comes first, so a refused purchase does not touch the deck. After it, the deck
        // under this number is overwritten, its name and record included.
        var deck = call.Load<DeckList>().Open(order.DeckNumber);
        deck.Name = call.Player.Choose(offer.Name);
        // Index pairs each id with its position, which becomes the slot: 7, 7, 9 turns into 0 to
        // 7, 1 to 7 and 2 to 9, so repeated cards keep slots of their own.
        deck.Cards = new(offer.Cards.Index().ToDictionary());
        deck.Shields = new(offer.Shields.Index().ToDictionary());
        (deck.Wins, deck.Losses, deck.Draws) = (0, 0, 0);
        return new { user_data = DescribeBalances(call.Player), deck = DeckApi.Describe(deck), user_cards = owned.Cards, user_shields = owned.Shields };
    }

    private static object BuyFixedPack(Call call, FixedPackOrder order)
    {
        var owned = Buy(call, Find(Offers.FixedPacks, order.Id), order.PurchaseNum);
        return new { user_data = DescribeBalances(call.Player), user_cards = owned.Cards, user_shields = owned.Shields };
    }

    private static OwnedCopies Buy(Call call, SetOffer offer, int count)
    {
        // This has to precede the price, which a count of -1 would make negative.
        CheckQuantity(count, offer.Limit);
        // CheckQuantity sees this order alone; the player's purchase record gets the limit along
        // with the count.
        call.Load<Purchases>().Add(offer.Id, count, offer.Limit);
        call.Pay(Price.Crystals(offer.Crystals * count, offer.IsForPaidCrystals));
        var contents = offer.Contents(call.Tables);
        // Each entry of the set is granted count times, so a printing listed twice in a set bought
        // 3 times comes to 6 copies.
        call.Grant(contents.Select(printing => new Reward(printing.Kind, count, printing.Id)));
        return OwnedCopies.Totals(call, contents);
    }

    private static object BuyItem(Call call, ItemOrder order)
    {
        var offer = Offers.Pieces.FirstOrDefault(offer => offer.Id == order.ShopItemId) ?? throw NotOnSale();
        CheckQuantity(order.PurchasedNumber, MostPieces);
        call.Pay(Price.Crystals(offer.Crystals * order.PurchasedNumber, offer.IsForPaidCrystals));
        // The offer's piece serves as a pattern: its own Count is replaced by the number bought,
        // so the offer's crystals are the price of one.
        call.Grant(offer.Piece with { Count = order.PurchasedNumber });
        return new { user_data = DescribeBalances(call.Player) };
    }

    private sealed record DeckOrder(int DeckNumber, int PurchaseNum);

    private sealed record FixedPackOrder(int Id, int PurchaseNum);

    private sealed record ItemOrder(int ShopItemId, int PurchasedNumber);
}
