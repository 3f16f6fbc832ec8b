/*
 * Keeps the player's decks and sells places for more. Create and Update differ only in how they
 * come by the deck: one opens a number, the other finds an id. Both then hand it to Store, which
 * fills it by the deck rules. Each call that changes something ends in Index, so the game gets the
 * whole list, the owned cards and the crystals afresh. The decks live in the caller's DeckList
 * document, which is edited in place and saved by the commit.
 */
using Server.Cards;
using Server.Economy;
using Server.State;

namespace Server.Api;

/// <summary>The player's decks and the places for them.</summary>
internal static class DeckApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add("deck/index", call => Index(call, call.Load<DeckList>()));
        api.Add<NewDeck>("deck/create", Create);
        api.Add<DeckBody>("deck/{id}/update", Update);
        api.Add("deck/{id}/delete", Delete);
        // Index already carries the slot price, the limit and both crystal balances, so preparing
        // a purchase needs no answer of its own.
        api.Add("deck/extend/prepare", call => Index(call, call.Load<DeckList>()));
        api.Add("deck/extend/purchase", BuySlot);
    }

    public static object Describe(Deck deck) => new
    {
        deck_id = deck.Id,
        deck_number = deck.Number,
        name = deck.Name,
        win = deck.Wins,
        lose = deck.Losses,
        draw = deck.Draws,
        cards = DescribeCardSlots(deck.Cards),
        shields = DescribeShieldSlots(deck.Shields),
        battle_ready = deck.IsBattleReady,
    };

    public static object DescribeCards(Collection collection) =>
        collection.Cards.Select(owned => new { master_card_id = owned.Key, num = owned.Value });

    public static object DescribeShields(Collection collection) =>
        collection.Shields.Select(owned => new { master_shield_id = owned.Key, num = owned.Value });

    public static object DescribeCardSlots(SortedDictionary<int, int> slots) =>
        slots.Select(slot => new { index = slot.Key, master_card_id = slot.Value });

    public static object DescribeShieldSlots(SortedDictionary<int, int> slots) =>
        slots.Select(slot => new { index = slot.Key, master_shield_id = slot.Value });

    private static object Index(Call call, DeckList decks)
    {
        var collection = call.Load<Collection>();
        // The balances are read here, after BuySlot has paid, so the answer to a purchase shows
        // what is left.
        return new
        {
            max_deck_num = decks.Slots,
            game_deck_limit = DeckList.MostSlots,
            decks = decks.Decks.Select(Describe),
            user_cards = DescribeCards(collection),
            user_shields = DescribeShields(collection),
            price = DeckList.SlotPrice,
            free_crystal = call.Player.FreeCrystal,
            toll_crystal = call.Player.TollCrystal,
        };
    }

    /// <summary>A number that has a deck already keeps that deck's id: the game may repeat a call whose answer was lost.</summary>
    private static object Create(Call call, NewDeck request)
    {
        var decks = call.Load<DeckList>();
        return Store(call, decks, decks.Open(request.DeckNumber), request);
    }

    private static object Update(Call call, DeckBody request)
    {
        var decks = call.Load<DeckList>();
        return Store(call, decks, decks.Find(call.Number("id")) ?? throw new Refusal("そのデッキはありません。", "There is no such deck."), request);
    }

    private static object Store(Call call, DeckList decks, Deck deck, DeckBody body)
    {
        var owned = call.Load<Collection>();
        // A null or blank name becomes a numbered one in the player's language: number 3 gives
        // "デッキ3" or "Deck 3". A typed name is passed through TypedText.Line with the longest
        // length allowed.
        deck.Name = string.IsNullOrWhiteSpace(body.Name)
            ? call.Player.Choose($"デッキ{deck.Number}", $"Deck {deck.Number}")
            : TypedText.Line(body.Name, Deck.LongestName);
        // Place gets pairs of slot and card, and its result replaces the old slots as a whole, so
        // the request must carry the full deck and not just what changed.
        deck.Cards = DeckRules.Place(
            body.Cards.Select(card => (card.Index, card.MasterCardId)), Deck.CardSlots, owned.Cards, call.Tables.Cards, body.AutoReplace);
        deck.Shields = DeckRules.Place(
            body.Shields.Select(shield => (shield.Index, shield.MasterShieldId)), Deck.ShieldSlots, owned.Shields, call.Tables.Shields, body.AutoReplace);
        call.Did(DeedKind.DeckSaved);
        return Index(call, decks);
    }

    private static object Delete(Call call)
    {
        var decks = call.Load<DeckList>();
        // An id that no deck has removes nothing, so a repeated delete still answers with the
        // current list.
        decks.Decks.RemoveAll(deck => deck.Id == call.Number("id"));
        return Index(call, decks);
    }

    private static object BuySlot(Call call)
    {
        var decks = call.Load<DeckList>();
        // The limit comes before the payment, so a refused purchase costs nothing. The last sale
        // is the one that brings Slots up to MostSlots.
        if (decks.Slots >= DeckList.MostSlots)
            throw new Refusal("デッキ枠はこれ以上増やせません。", "You cannot open any more deck slots.");
        // Paying comes first: if it throws, Slots has not been raised.
        call.Pay(Price.Crystals(DeckList.SlotPrice));
        decks.Slots++;
        return Index(call, decks);
    }

    /// <summary>
    /// The name may be null but its key must be there, because the contract demands each
    /// constructor parameter without a default. The two lists may not be null.
    /// </summary>
    private record DeckBody(string? Name, bool AutoReplace, CardSlot[] Cards, ShieldSlot[] Shields);

    /// <summary>
    /// Derives from DeckBody so that Store can take either request; only the number is new.
    /// </summary>
    private sealed record NewDeck(int DeckNumber, string? Name, bool AutoReplace, CardSlot[] Cards, ShieldSlot[] Shields)
        : DeckBody(Name, AutoReplace, Cards, Shields);

    private sealed record CardSlot(int MasterCardId, int Index);

    private sealed record ShieldSlot(int MasterShieldId, int Index);
}
