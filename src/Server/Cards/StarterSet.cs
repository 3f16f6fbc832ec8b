using Server.Economy;
using Server.State;

namespace Server.Cards;

/// <summary>What a new player begins with: all beginner cards and shields, and a deck of each element made from them.</summary>
internal sealed class StarterSet
{
    private const int Crystals = 3000;

    private readonly List<CardRow> cards;
    private readonly List<ShieldRow> shields;
    private readonly List<DeckRow> starters;

    public StarterSet(MasterTables tables)
    {
        cards = tables.Cards.Values.Where(card => card.IsBeginner).DistinctBy(card => card.BaseId).ToList();
        shields = tables.Shields.Values.Where(shield => shield.IsBeginner).DistinctBy(shield => shield.BaseId).ToList();
        starters = [.. tables.Decks.Values.Where(deck => deck.IsStarter)];
    }

    public void Give(Player player, World world)
    {
        player.PlateId = cards.FirstOrDefault()?.BaseId ?? 0;
        world.Ledger.Grant(player, [
            Reward.Crystals(Crystals),
            .. cards.Select(card => Reward.Card(card.Id, DeckRules.MostCopies)),
            .. shields.Select(shield => Reward.Shield(shield.Id, DeckRules.MostCopies)),
        ]);

        var decks = world.Documents.Load<DeckList>(player.Id);
        foreach (var starter in StarterDeck.All(world.Tables))
            decks.Add(player.Choose(starter.Name), starter.Cards, starter.Shields);
    }

    /// <summary>The starter deck of this element; beginner cards fill up what its list leaves free.</summary>
    public SortedDictionary<int, int> PickCards(Element element)
    {
        var ofElement = cards.Where(card => card.Element == element).ToList();
        return Deck.Fill([.. starters.Find(deck => deck.Element == element)?.Cards ?? [], .. Copies(ofElement), .. Copies(cards.Except(ofElement))], Deck.CardSlots);
    }

    /// <summary>All starter decks have the same.</summary>
    public SortedDictionary<int, int> PickShields() => Deck.Fill([.. starters.FirstOrDefault()?.Shields ?? [], .. Copies(shields)], Deck.ShieldSlots);

    // One of each comes before the second copy of any.
    private static IEnumerable<int> Copies(IEnumerable<IPrinting> printings) =>
        Enumerable.Repeat(printings, DeckRules.MostCopies).SelectMany(round => round).Select(printing => printing.Id);
}
