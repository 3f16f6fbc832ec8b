using Server.Battle.Rules;
using Server.Battle.Scripts;
using Server.Cards;

/// <summary>Whether building a deck pays without leaving the starters no chance, and whether every card and shield is worth playing in some deck.</summary>
internal sealed class DecksBenchmark
{
    private const int BattlesOfBuiltDeck = 1_600;
    private const int DrawsPerGap = 3;
    private const int BattlesPerDraw = 200;

    /// <summary>Differs from those of all rounds, so that the battles which pick a gap do not judge it as well.</summary>
    private const int BattlesPerYardstick = 600;

    private const int GapsCompared = 8;
    private const int GapsKept = 3;

    /// <summary>A card may win so many points less than the one that it displaces, and must win so many more than a useless one.</summary>
    private const int MostBehind = 3;
    private const int LeastGain = 2;

    // Numbers that no table has. A blank card can never be paid for; a blank shield has a life and no skill.
    private const int Blank = -10;
    private const int FeebleUnit = -1;
    private const int FeebleSpell = -2;
    private const int FeebleShield = -3;

    /// <summary>A card must be ahead by more than chance is likely to give it.</summary>
    private static readonly (int Battles, double Lead)[] rounds = [(800, 3), (2_400, 1.5), (4_800, 1), (9_600, 1)];

    private readonly Catalogue catalogue;
    private readonly List<SideSetup> starters;
    private readonly DeckSearch search;
    private readonly Dictionary<(Gap Gap, int Filling, int Battles), double> yardsticks = [];
    private readonly Rows rows = new("decks");
    private Dice dice;

    public DecksBenchmark(Catalogue printed, IEnumerable<SideSetup> decks, ulong seed)
    {
        catalogue = WithControls(printed);
        dice = new Dice(seed);
        starters = [.. decks.Select(deck => new SideSetup
        {
            Cards = [.. deck.Cards.Select(id => printed.Cards.Keys.Where(key => printed.Card(key).BaseId == printed.Card(id).BaseId).Min())],
            Shields = [.. deck.Shields.Select(id => printed.Shields.Keys.Where(key => printed.Shield(key).Name == printed.Shield(id).Name).Min())],
        })];
        search = new DeckSearch(catalogue, starters, dice.Next());
    }

    public static bool Run(MasterTables tables, ulong seed)
    {
        var starters = tables.Decks.Values.Where(deck => deck.IsStarter).Select(deck => new SideSetup { Cards = deck.Cards, Shields = deck.Shields });
        var benchmark = new DecksBenchmark(tables.Catalogue, starters, seed);
        benchmark.MeasureWorth(benchmark.MeasureSearch());
        return benchmark.rows.IsAllMet;
    }

    private static Catalogue WithControls(Catalogue printed)
    {
        var (cards, shields) = (printed.Cards.ToDictionary(), printed.Shields.ToDictionary());
        var (unit, spell) = (cards.Values.First(card => card is { IsSpell: false, Level: 3 }), cards.Values.First(card => card is { IsSpell: true, Level: 1 }));
        Skill Scratch(SkillType type) => new(0, spell.Name, type, 0, SkillScript.Parse("t1/f(1,9)/e1/2", type));
        cards[Blank] = spell with { Id = Blank, BaseId = 0, Level = 99 };
        cards[FeebleUnit] = Weaken(unit, FeebleUnit) with { Skills = unit.Skills };
        foreach (var element in Enum.GetValues<Element>())
            cards[Bystander(element)] = Weaken(printed.Cards.Values.First(card => card is { IsSpell: false, Level: 3 } && card.Element == element), Bystander(element));
        cards[FeebleSpell] = spell with { Id = FeebleSpell, BaseId = 2, Skills = [Scratch(SkillType.Open)] };
        shields[FeebleShield] = new Shield(FeebleShield, spell.Name, 2, Scratch(SkillType.Break));
        foreach (var life in (int[])[1, 2, 3])
            shields[Blank - life] = new Shield(Blank - life, spell.Name, life, null);
        return printed with { Cards = cards, Shields = shields };

        static Card Weaken(Card card, int id) =>
            card with { Id = id, BaseId = 1, Skills = [], Values = card.Values with { Hp = card.Values.Hp / 2, At = card.Values.At / 2 } };
    }

    /// <summary>The number of a unit of level 3 that does little but stand there: it has half its HP and AT and no skill.</summary>
    private static int Bystander(Element element) => -20 - (int)element;

    private static string Describe(SideSetup deck) => $"{string.Join(' ', deck.Cards.Order())} | {string.Join(' ', deck.Shields)}";

    private List<SideSetup> MeasureSearch()
    {
        var built = starters.ConvertAll(search.Improve);
        foreach (var (starter, deck) in starters.Zip(built))
        {
            var element = catalogue.Card(starter.Cards[0]).Element;
            Console.WriteLine($"decks, built from {element}: {Describe(deck)}");
            rows.Report($"built {element} against the starters, %", search.Wins(deck, BattlesOfBuiltDeck), 55, 80);
            rows.Report($"built {element} against the other built decks, %", search.Wins(deck, BattlesOfBuiltDeck, built.FindAll(other => other != deck)), 0, 65);
        }

        return built;
    }

    private void MeasureWorth(List<SideSetup> built)
    {
        // A search may miss what suits a card, so each round brings the decks of another one.
        var decks = rounds.Select((_, round) => round == 0 ? built : starters.ConvertAll(search.Improve)).ToList();
        var cardGaps = decks.ConvertAll(found =>
            starters.Zip(found, (starter, deck) => starter with { Shields = deck.Shields }).Concat(found).SelectMany(FindGaps).ToLookup(gap => KindOf(gap.Displaced)));

        // The last shield breaks too late for its skill to matter.
        var shieldGaps = decks.ConvertAll(found => found.SelectMany(deck => Enumerable.Range(0, Deck.ShieldSlots - 1).Select(slot => Gap.ForShield(deck, slot))).ToList());

        // A deck that is short of cheap units gains by any, so a unit is not compared with a blank alone.
        int[] UselessLike(Card card) => card.IsSpell ? [Blank] : [Blank, Bystander(card.Element)];
        bool IsWorthyCard(int card) => IsWorthy("card", card, UselessLike(catalogue.Card(card)), round => cardGaps[round][KindOf(card)]);
        bool IsWorthyShield(int shield) => IsWorthy("shield", shield, [Blank - catalogue.Shield(shield).Life], round => shieldGaps[round]);

        rows.Report("cards worth playing", search.Cards.Count(IsWorthyCard), search.Cards.Length, double.PositiveInfinity);
        rows.Report("shields worth playing", search.Shields.Count(IsWorthyShield), search.Shields.Length, double.PositiveInfinity);
        bool[] controls = [IsWorthyCard(FeebleUnit), IsWorthyCard(FeebleSpell), IsWorthyShield(FeebleShield)];
        rows.Report("of three useless controls, taken for worth playing", controls.Count(isWorthy => isWorthy), 0, 0);
    }

    private (Element, bool) KindOf(int card) => (catalogue.Card(card).Element, catalogue.Card(card).IsSpell);

    /// <summary>
    /// Decks of a few of a deck's cards. A battle uses only half of a deck, so among many of its kind no card would be missed: a unit is tried beside
    /// three or four others, a spell beside two at most. Of a few such decks, the one that misses the displaced card most is taken.
    /// </summary>
    private IEnumerable<Gap> FindGaps(SideSetup deck)
    {
        var (units, spells) = (deck.Cards.Distinct().Where(card => !catalogue.Card(card).IsSpell).ToList(), deck.Cards.Where(card => catalogue.Card(card).IsSpell).ToList());
        foreach (var (index, unit) in units.Index())
            yield return Best(() => Gap.ForCard([.. Draw(units, unit, 3 + index % 2), .. Draw(spells, unit, spells.Count)], unit, deck.Shields));
        foreach (var (index, spell) in spells.Concat(spells).Index())
            yield return Best(() => Gap.ForCard([.. Draw(units, spell, 6 + index % 3), .. Draw(spells, spell, 2)], spell, deck.Shields));

        Gap Best(Func<Gap> draw) => Enumerable.Range(0, DrawsPerGap).Select(_ => draw()).MaxBy(Importance)!;
        double Importance(Gap gap) => search.Wins(gap.Fill(gap.Displaced), BattlesPerDraw) - Math.Max(50, search.Wins(gap.Fill(Blank), BattlesPerDraw));
    }

    private IEnumerable<int> Draw(List<int> cards, int without, int count) => cards.Where(card => card != without).OrderBy(_ => dice.Next()).Take(count);

    /// <summary>Picks the gap that suits a card or shield best and judges it there on other battles; with more gaps and battles, as long as the result is not clear.</summary>
    private bool IsWorthy(string kind, int number, int[] useless, Func<int, IEnumerable<Gap>> gapsOfRound)
    {
        List<Gap> open = [];
        var verdict = "no deck was found in which to try it";
        foreach (var (round, (battles, lead)) in rounds.Index())
        {
            // A pick from many by few battles is mostly chance, so the best of them are compared again by more.
            var fitting = open.Union(gapsOfRound(round)).Where(gap => gap.Displaced != number && DeckSearch.IsLegal(gap.Fill(number)));
            open = Fittest(Fittest(fitting, battles / 8, BattlesPerYardstick, GapsCompared), battles / 2, battles / 2, GapsKept);
            if (open.Count == 0)
                continue;
            var (best, wins) = (open[0], search.Wins(open[0].Fill(number), battles));
            verdict = $"wins {wins:0.0}%, a useless one {Useless(best, battles):0.0}%, number {best.Displaced} {Yardstick(best, best.Displaced, battles):0.0}%, in {Describe(best.Fill(number))}";
            if (wins > Needed(best, battles) + lead)
                return true;
        }

        Console.WriteLine($"decks, {kind} {number} falls short: {verdict}");
        return false;

        List<Gap> Fittest(IEnumerable<Gap> gaps, int battles, int perYardstick, int count) =>
            [.. gaps.Where(gap => MissesItsOwn(gap, perYardstick)).OrderByDescending(gap => search.Wins(gap.Fill(number), battles) - Needed(gap, perYardstick)).Take(count)];

        // A deck that does as well with a useless card in this place cannot tell a good one from it.
        bool MissesItsOwn(Gap gap, int battles) => Yardstick(gap, gap.Displaced, battles) >= Useless(gap, battles) + LeastGain;
        double Useless(Gap gap, int battles) => useless.Max(filling => Yardstick(gap, filling, battles));
        double Needed(Gap gap, int battles) => Math.Max(50, Math.Max(Useless(gap, battles) + LeastGain, Yardstick(gap, gap.Displaced, battles) - MostBehind));
    }

    private double Yardstick(Gap gap, int filling, int battles)
    {
        if (!yardsticks.TryGetValue((gap, filling, battles), out var wins))
            yardsticks[(gap, filling, battles)] = wins = search.Wins(gap.Fill(filling), battles);
        return wins;
    }
}
