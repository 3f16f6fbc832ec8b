using Server.Cards;
using Server.State;

namespace Server.Api;

/// <summary>The four decks of which a new player chooses one.</summary>
internal static class StarterDeckApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add("initial_deck/show_list", ShowList);
        api.Add<Choice>("initial_deck/give", Give);
        api.Add("deck/initial_deck", ShowBeginnerDeck);
    }

    private static object ShowList(Call call) => new
    {
        decks = StarterDeck.All(call.Tables).Select(deck => new
        {
            element = (int)deck.Element,
            name = call.Player.Choose(deck.Name),
            description = call.Player.Choose(deck.Description),
            cards = DeckApi.DescribeCardSlots(deck.Cards),
            shields = DeckApi.DescribeShieldSlots(deck.Shields),
        }),
    };

    private static object Give(Call call, Choice request)
    {
        if (call.Load<DeckList>().HasHadDeck)
            throw new Refusal("はじめのデッキは受け取り済みです。", "You have your starter deck already.");
        Find(call, (Element)request.Element).Give(call.Player, call.World);

        // However often the tutorial was started, the first visit to the home screen is still to come.
        call.Load<Visits>().Count = 0;
        return Answer.Empty;
    }

    /// <summary>The deck that the player began with, as far as they own it: the game must be able to save what it gets.</summary>
    private static object ShowBeginnerDeck(Call call)
    {
        var deck = Find(call, call.Load<DeckList>().Starter);
        var owned = call.Load<Collection>();
        return new
        {
            cards = DeckApi.DescribeCardSlots(DeckRules.Place(deck.Cards.Select(slot => (slot.Key, slot.Value)), Deck.CardSlots, owned.Cards, call.Tables.Cards, true)),
            shields = DeckApi.DescribeShieldSlots(DeckRules.Place(deck.Shields.Select(slot => (slot.Key, slot.Value)), Deck.ShieldSlots, owned.Shields, call.Tables.Shields, true)),
        };
    }

    private static StarterDeck Find(Call call, Element element) =>
        StarterDeck.All(call.Tables).FirstOrDefault(deck => deck.Element == element) ?? throw new Refusal("そのデッキはありません。", "There is no such deck.");

    private sealed record Choice(int Element);
}
