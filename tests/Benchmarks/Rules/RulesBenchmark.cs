/*
 * Plays seeded battles between computer players and holds the figures against wanted ranges. Run
 * makes one benchmark and calls its measures in turn; each reports to the shared rows, where a
 * single miss makes the final result false. Most measures build pairs of contenders, hand them to
 * Bout.Series and average what the bouts say, with the contender under test as the first of its
 * pair. The battles follow from the seed, but MeasureSpeed reads the clock, so its figures differ
 * from run to run and from machine to machine.
 */
using System.Diagnostics;
using Server.Battle;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Cards;
using Server.Shop;

/// <summary>
/// Whether the tables make a good game, measured in seeded battles of the greedy computer with the starter decks, and how well and how fast the computer plays.
/// </summary>
internal sealed class RulesBenchmark(MasterTables tables, ulong seed)
{
    /// <summary>
    /// Some measures take a quarter or an eighth of this by whole-number division, so a value below
    /// 8 would leave WinsOfDrawn with no battles to average.
    /// </summary>
    private const int BattlesPerPair = 400;
    /// <summary>
    /// Used at the level that equals ComputerPlayer.Strongest; the levels below it get
    /// BattlesPerPair / 4, which is 100.
    /// </summary>
    private const int BattlesPerPairOfLevel4 = 30;

    /// <summary>
    /// Card numbers of the catalogue, 25 in each deck and none more than three times. They have to
    /// be kept in step with the tables.
    /// </summary>
    private static readonly int[] rushCards = [3, 3, 3, 6, 6, 14, 14, 14, 20, 20, 20, 42, 42, 41, 41, 131, 131, 131, 136, 136, 136, 144, 144, 144, 40];
    private static readonly int[] wallCards = [8, 8, 8, 15, 15, 15, 18, 18, 18, 24, 24, 24, 26, 26, 26, 27, 27, 27, 28, 28, 28, 39, 39, 37, 37];

    private readonly Catalogue catalogue = tables.Catalogue;
    private readonly List<Contender> starters = [.. tables.Decks.Values.Where(deck => deck.IsStarter).Select(Hand)];
    private readonly Rows rows = new("rules");

    public static bool Run(MasterTables tables, ulong seed)
    {
        var benchmark = new RulesBenchmark(tables, seed);
        benchmark.MeasureBattles();
        benchmark.MeasureHabits();
        benchmark.MeasureDecks();
        benchmark.MeasureOffers();
        benchmark.MeasureStory();
        benchmark.MeasureLevels();
        benchmark.MeasureSpeed();
        return benchmark.rows.IsAllMet;
    }

    private static Contender Hand(DeckRow deck) => new(new SideSetup { Cards = deck.Cards, Shields = deck.Shields });

    /// <summary>
    /// Average throws on an empty sequence, so there must be at least one bout.
    /// </summary>
    private static double Percent(IEnumerable<Bout> bouts, Func<Bout, bool> counts) => 100 * bouts.Average(bout => counts(bout) ? 1.0 : 0);

    /// <summary>
    /// With an even count this is the upper of the two middle values: of 400 bouts it takes index
    /// 200, the 201st in order.
    /// </summary>
    private static double Median(Bout[] bouts, Func<Bout, int> measure) => bouts.Select(measure).Order().ElementAt(bouts.Length / 2);

    private void MeasureBattles()
    {
        // The pairs come grouped by their first starter, and the split by deck below relies on the
        // bouts keeping that order.
        var bouts = Bout.Series(catalogue, seed, BattlesPerPair, AgainstOtherStarters(starter => starter));
        rows.Report("turns, median", Median(bouts, bout => bout.Turns), 8, 14);
        rows.Report("battles that reach the last turn, %", Percent(bouts, bout => bout.Turns == RuleNumbers.Standard.LastTurn), 0, 3);
        rows.Report("draws, %", Percent(bouts, bout => bout.Winner is null), 0, 3);
        rows.Report("steps, median", Median(bouts, bout => bout.Steps), 0, 400);
        rows.Report("minutes, median", Median(bouts, bout => bout.Seconds) / 60, 0, 10);
        // Each two starters meet in both orders, so a strong deck favours neither seat. Draws
        // count as not won: with 3% of them, even seats would show 48.5.
        rows.Report("first seat wins, %", Percent(bouts, bout => bout.Winner == 0), 48, 52);
        // Each chunk holds the bouts of one starter. Zip matches decks to chunks by position
        // alone, which works because starters was filled from the same filter over the same table.
        foreach (var (deck, own) in tables.Decks.Values.Where(deck => deck.IsStarter).Zip(bouts.Chunk(bouts.Length / starters.Count)))
            rows.Report($"{deck.Key} against the other starters, %", 100 * own.Average(bout => bout.Score), 45, 55);
        // Bouts in which nobody was behind are left out, not counted as lost.
        rows.Report("behind after turn 6, yet wins, %", Percent(bouts.Where(bout => bout.Behind is not null), bout => bout.Winner == bout.Behind), 25, 100);
    }

    private void MeasureHabits()
    {
        // Only the first contender gets the habit, and the cards if there are any; it keeps the
        // starter's shields and meets the other starters as they are. A habit that wins more than
        // half would beat the computer's usual play.
        double With(Contender.Habit habit, int[]? cards = null) =>
            Wins(starter => new Contender(starter.Deck with { Cards = cards ?? starter.Deck.Cards }, Otherwise: habit));
        rows.Report("random placing wins, %", With(Contender.PlacesAtRandom), 0, 10);
        rows.Report("random actions win, %", With(Contender.ActsAtRandom), 0, 10);
        rows.Report("never summoning wins, %", With(Contender.NeverSummons), 0, 10);
        rows.Report("always striking, with a deck for it, wins, %", With(Contender.AlwaysStrikes, rushCards), 0, 50);
        rows.Report("walls that rest win, %", With(Contender.AlwaysRests, wallCards), 0, 50);
        rows.Report("no spells wins, %", With(Contender.PlaysNoSpells), 0, 50);
        rows.Report("no revival wins, %", With(Contender.NeverRevives), 0, 50);
        rows.Report("front row first wins, %", With(Contender.FillsFrontFirst), 0, 50);
    }

    private void MeasureDecks()
    {
        // All the draws below share these dice, so one more draw anywhere changes every deck that
        // is drawn after it.
        var dice = new Dice(seed + 1);
        foreach (var life in (int[])[1, 2, 3])
        {
            // Shields of the same name count as one here, so no name is drawn twice into a deck.
            var shields = catalogue.Shields.Values.Where(shield => shield.Life == life).DistinctBy(shield => shield.Name).ToList();
            SideSetup Shielded(SideSetup deck) => deck with { Shields = [.. shields.OrderBy(_ => dice.Next()).Take(Deck.ShieldSlots).Select(shield => shield.Id)] };
            rows.Report($"shields all of life {life} win, %", WinsOfDrawn(starter => Shielded(starter.Deck)), 40, 60);
        }

        // Both sides hold the same deck, so who wins says nothing; only the length of the battle
        // is of interest.
        var walls = new Contender(new SideSetup { Cards = wallCards, Shields = [.. catalogue.Shields.Values.Where(shield => shield.Life == 3).Select(shield => shield.Id).Distinct().Take(Deck.ShieldSlots)] });
        rows.Report("walls against walls reach the last turn, %", Percent(Bout.Series(catalogue, seed, BattlesPerPair, [(walls, walls)]), bout => bout.Turns == RuleNumbers.Standard.LastTurn), 0, 3);

        // ToList matters: without it, each use of wins would draw new decks and play all battles
        // again. Wins of 46, 50 and 53% give a spread of 7, which is met.
        var wins = new[] { (1, 3), (3, 5), (5, 9) }.Select(levels => WinsOfDrawn(starter => Build(starter.Deck, levels.Item1, levels.Item2))).ToList();
        rows.Report($"built decks of low, middle and high levels win {wins[0]:0}, {wins[1]:0} and {wins[2]:0}%; spread", wins.Max() - wins.Min(), 0, 10);

        // Any deck begins with three cheap units, or it would have nothing to set in its first turns.
        SideSetup Build(SideSetup starter, int lowest, int highest)
        {
            // The first card stands for the element of the whole deck.
            var element = catalogue.Card(starter.Cards[0]).Element;
            // One version of each unit is kept, and ToList fixes the shuffled order, so that the
            // three passes over it below agree.
            var units = catalogue.Cards.Values.Where(card => !card.IsSpell && card.Element == element).DistinctBy(card => card.BaseId).OrderBy(_ => dice.Next()).ToList();
            // Union keeps the order and drops repeats, so the cheap units come first, then those
            // of the wanted levels, then any others up to ten. For levels 5 to 9 with four such
            // units, that is 3 + 4 + 3.
            var picked = units.Where(card => card.Level <= 3).Take(3).Union(units.Where(card => card.Level >= lowest && card.Level <= highest)).Union(units).Take(10);
            return starter with { Cards = [.. picked.SelectMany(card => (int[])[card.Id, card.Id]), .. starter.Cards.Where(id => catalogue.Card(id).IsSpell)] };
        }
    }

    /// <summary>A bought deck is better than a free one, though not by much: the player is to build the best ones.</summary>
    private void MeasureOffers()
    {
        foreach (var offer in Offers.Decks)
        {
            var deck = new Contender(new SideSetup { Cards = offer.Cards, Shields = offer.Shields });
            rows.Report($"{offer.Name.English} against the starters, %", 100 * Bout.Series(catalogue, seed, BattlesPerPair, starters.Select(starter => (deck, starter))).Average(bout => bout.Score), 53, 62);
        }
    }

    /// <summary>The story must not end for whoever still blunders and has built no deck.</summary>
    private void MeasureStory()
    {
        var wins = Scenarios.All.Where(scenario => scenario.Type == Server.Battle.BattleType.Story).Select(scenario =>
        {
            // Only the first opponent's deck is played, and it must be named in the tables.
            var cards = tables.Decks[scenario.Opponents[0].Deck!].Cards;
            // The seed fills the upper 32 bits and the number, 1 to 100, the lower ones, so
            // neighbouring seeds share no battle. The opponent keeps the level that the scenario
            // gives it. The parallel query may mix up the order, which an average does not mind.
            var plays = starters.SelectMany(starter => Enumerable.Range(1, BattlesPerPair / 4).Select(number => scenario.Setup with
            {
                Seed = (seed << 32) + (ulong)number,
                First = scenario.Setup.First with { Cards = starter.Deck.Cards, Shields = starter.Deck.Shields, ComputerLevel = 2 },
                Second = scenario.Setup.Second with { Cards = cards },
            })).AsParallel().Select(setup => new Playthrough(setup, catalogue)).Select(play =>
            {
                ComputerPlayer.PlayOn(play);
                // Seat 0 is the player's, so a draw counts as not won.
                return play.State.Outcome!.Winner == 0;
            });
            return (Name: scenario.Name.English, Percent: 100 * plays.Average(isWon => isWon ? 1.0 : 0));
        }).ToList();
        var hardest = wins.MinBy(battle => battle.Percent);
        rows.Report($"level 2 wins the story's hardest battle, {hardest.Name}, %", hardest.Percent, 30, 100);
    }

    /// <summary>A level is to be clearly better than the one below.</summary>
    private void MeasureLevels()
    {
        for (var level = 1; level <= ComputerPlayer.Strongest; level++)
        {
            // The first contender gets the level and the second the one below, so the loop starts
            // at 1 to leave level 0 as an opponent.
            var pairs = AgainstOtherStarters(starter => starter with { Level = level }).Select(pair => (pair.One, pair.Other with { Level = level - 1 }));
            var bouts = Bout.Series(catalogue, seed, level == ComputerPlayer.Strongest ? BattlesPerPairOfLevel4 : BattlesPerPair / 4, pairs);
            rows.Report($"level {level} beats the one below, %", 100 * bouts.Average(bout => bout.Score), 70, 100);
        }
    }

    private void MeasureSpeed()
    {
        // The list is made beforehand, so that building pairs is not timed.
        var pairs = AgainstOtherStarters(starter => starter).ToList();
        var watch = Stopwatch.StartNew();
        var battles = 0;
        // The time is checked only between battles, so the loop overruns a little; dividing by the
        // real elapsed time allows for that. At 600 battles in 2 seconds the rate is 300, just
        // enough.
        for (; watch.Elapsed.TotalSeconds < 2; battles++)
            _ = new Bout(catalogue, pairs[battles % pairs.Count].One, pairs[battles % pairs.Count].Other, (ulong)battles);
        rows.Report("battles of level 3 a second on one core", battles / watch.Elapsed.TotalSeconds, 300, double.PositiveInfinity);

        var longest = TimeSpan.Zero;
        // These battles must run one after another, since the hook writes to the same watch and
        // the same longest. The rate above has to be reported first, because the hook restarts the
        // watch.
        foreach (var (index, (one, other)) in pairs.Index())
            _ = new Bout(catalogue, one with { Otherwise = ThinkHardest }, other with { Otherwise = ThinkHardest }, (ulong)index);
        rows.Report("longest choice of level 4, ms", longest.TotalMilliseconds, 0, 200);

        // Ignores the choice it is offered and times nothing but Choose.
        Choice ThinkHardest(BattleState state, int side, Choice _, ulong roll)
        {
            watch.Restart();
            var choice = ComputerPlayer.Choose(state, side, ComputerPlayer.Strongest, roll);
            longest = watch.Elapsed > longest ? watch.Elapsed : longest;
            return choice;
        }
    }

    /// <summary>
    /// Gives ordered pairs, so four starters make twelve. Only the first of a pair is varied, and
    /// vary is called anew for each pair at each enumeration.
    /// </summary>
    private IEnumerable<(Contender One, Contender Other)> AgainstOtherStarters(Func<Contender, Contender> vary) =>
        starters.SelectMany(one => starters.Where(other => other != one).Select(other => (vary(one), other)));

    /// <summary>
    /// The average score of the varied side, in percent, over 100 battles a pair.
    /// </summary>
    private double Wins(Func<Contender, Contender> vary) => 100 * Bout.Series(catalogue, seed, BattlesPerPair / 4, AgainstOtherStarters(vary)).Average(bout => bout.Score);

    /// <summary>A deck is drawn anew for every two battles.</summary>
    private double WinsOfDrawn(Func<Contender, SideSetup> draw)
    {
        // Fifty rounds of two battles give each pair 100, as in Wins. The pairs are spread into a
        // list before the first battle, so the dice are thrown in a fixed order.
        var pairs = Enumerable.Range(0, BattlesPerPair / 8).SelectMany(_ => AgainstOtherStarters(starter => new Contender(draw(starter))));
        return 100 * Bout.Series(catalogue, seed, 2, [.. pairs]).Average(bout => bout.Score);
    }
}
