using Server.Battle.Rules;
using Server.Cards;

/// <summary>Builds decks as a patient player would: changes one thing at a time and keeps what wins more. Cards and shields go by their numbers.</summary>
internal sealed class DeckSearch(Catalogue catalogue, IReadOnlyList<SideSetup> starters, ulong seed)
{
    private const int Tries = 300;
    private const int FirstBattles = 50;
    private const int FurtherBattles = 150;

    /// <summary>A try that is so many points behind after its first battles is given up.</summary>
    private const int Hopeless = 4;

    private Dice dice = new(seed);

    public int[] Cards { get; } = [.. catalogue.Cards.Where(entry => entry.Key != entry.Value.Id).Select(entry => entry.Key).Order()];

    public int[] Shields { get; } = [.. catalogue.Shields.Where(entry => entry.Key != entry.Value.Id).Select(entry => entry.Key).Order()];

    /// <summary>The percentage that a deck wins. No two calls play the same battles, so no deck is judged on those that picked it.</summary>
    public double Wins(SideSetup deck, int battles, IReadOnlyList<SideSetup>? opponents = null) => Wins(deck, battles, opponents ?? starters, dice.Next());

    public SideSetup Improve(SideSetup deck)
    {
        var element = catalogue.Card(deck.Cards[0]).Element;
        var ownCards = Array.FindAll(Cards, card => catalogue.Card(card).Element == element);
        var (first, further) = (dice.Next(), dice.Next());
        var best = Rate(deck, 0);
        for (var tried = 0; tried < Tries; tried++)
        {
            var changed = Change(deck, ownCards);
            if (Rate(changed, best - Hopeless) is var rate && rate > best)
                (deck, best) = (changed, rate);
        }

        return deck;

        double Rate(SideSetup candidate, double least)
        {
            var early = Wins(candidate, FirstBattles, starters, first);
            return early < least ? early : (early * FirstBattles + Wins(candidate, FurtherBattles, starters, further) * FurtherBattles) / (FirstBattles + FurtherBattles);
        }
    }

    public static bool IsLegal(SideSetup deck) => deck.Cards.CountBy(card => card).Concat(deck.Shields.CountBy(shield => shield)).All(copies => copies.Value <= DeckRules.MostCopies);

    private double Wins(SideSetup deck, int battles, IReadOnlyList<SideSetup> opponents, ulong series) =>
        100 * Bout.Series(catalogue, series, battles / opponents.Count, opponents.Select(other => (new Contender(deck), new Contender(other)))).Average(bout => bout.Score);

    /// <summary>One change in five is of a shield. The others swap one or two copies of a card, mostly within the deck's element.</summary>
    private SideSetup Change(SideSetup deck, int[] ownCards)
    {
        var (cards, shields) = (deck.Cards.ToArray(), deck.Shields.ToArray());
        if (dice.Below(5) == 0)
        {
            shields[dice.Below(shields.Length)] = dice.Pick(Shields);
        }
        else
        {
            var (old, fresh) = (dice.Pick(cards), dice.Pick(dice.Below(5) == 0 ? Cards : ownCards));
            foreach (var (slot, _) in deck.Cards.Index().Where(entry => entry.Item == old).Take(dice.Below(3) == 0 ? 1 : 2))
                cards[slot] = fresh;
        }

        var changed = deck with { Cards = cards, Shields = shields };
        return IsLegal(changed) && !(cards.SequenceEqual(deck.Cards) && shields.SequenceEqual(deck.Shields)) ? changed : Change(deck, ownCards);
    }
}
