using Server.Economy;
using Server.State;

namespace Server.Cards;

/// <summary>A deck that a new player can begin with; there is one of each element.</summary>
internal sealed record StarterDeck(Element Element, Phrase Name, Phrase Description, SortedDictionary<int, int> Cards, SortedDictionary<int, int> Shields)
{
    /// <summary>In the order of the elements, which the game relies on.</summary>
    public static IEnumerable<StarterDeck> All(MasterTables tables) => Enum.GetValues<Element>().Select(element => Of(element, tables));

    /// <summary>Beginner cards, first those of its element, fill up what its list in the tables leaves free.</summary>
    public static StarterDeck Of(Element element, MasterTables tables)
    {
        var list = tables.Decks.Values.FirstOrDefault(deck => deck.IsStarter && deck.Element == element);
        var spare = tables.BeginnerCards.ToLookup(card => card.Element == element);
        return new StarterDeck(element, new($"{element.Name.Japanese}のデッキ", element.Name.English), Describe(element),
            Deck.Fill([.. list?.Cards ?? [], .. Copies(spare[true]), .. Copies(spare[false])], Deck.CardSlots),
            Deck.Fill([.. list?.Shields ?? [], .. Copies(tables.BeginnerShields)], Deck.ShieldSlots));
    }

    /// <summary>Gives the player its cards and shields, and the deck itself in their first free place.</summary>
    public void Give(Player player, World world)
    {
        world.Ledger.Grant(player, [.. Cards.Values.Select(id => Reward.Card(id)), .. Shields.Values.Select(id => Reward.Shield(id))]);
        player.PlateId = world.Tables.Cards[Cards[0]].BaseId;
        var decks = world.Documents.Load<DeckList>(player.Id);
        decks.Starter = Element;
        decks.Add(player.Choose(Name), Cards, Shields);
    }

    private static Phrase Describe(Element element) => element switch
    {
        Element.Light => new(
            "はじめてでも扱いやすいデッキです。\n守りと回復で、長い戦いを制しましょう。",
            "An easy deck, even if you are new to card games.\nStand firm, heal, and win the long fight."),
        Element.Dark => new(
            "はじめてでも扱いやすいデッキです。\n打たれ強いユニットで耐えて、呪いで削りましょう。",
            "An easy deck, even if you are new to card games.\nEndure what comes, and wound with curses."),
        Element.Fire => new(
            "慣れれば強力なデッキです。\n相手が整う前に、一気に押しきりましょう。",
            "Strong once you know it.\nStrike before the other side is ready."),
        Element.Water => new(
            "慣れれば強力なデッキです。\n魔法で相手の足を止め、フィールドをあやつりましょう。",
            "Strong once you know it.\nSlow the other side, and rule the field."),
    };

    // One of each comes before the second copy of any.
    private static IEnumerable<int> Copies(IEnumerable<IPrinting> printings) =>
        Enumerable.Repeat(printings, DeckRules.MostCopies).SelectMany(round => round).Select(printing => printing.Id);
}
