/*
 * Plays the shipped scenarios with the shipped cards to prove that they can be finished, won and
 * taught as written. SetUp joins a scenario with an opponent and fills in decks; Play then feeds
 * in the player's choices and lets the computer answer, while PlayGreedily gives the computer both
 * sides. CanWin searches all choices by replaying with Play, and IsPuzzle combines that search
 * with a greedy play that must not win. A change to cards, rules or the computer's play can
 * therefore fail these tests without any scenario being edited.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Server.Battle;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Economy;
using Server.Tutorials;
using Xunit;

namespace Server.Tests;

public sealed class ScenarioTests
{
    [Fact]
    public void Every_scenario_can_be_played_to_its_end() => Assert.All(Scenarios.All, scenario =>
    {
        Assert.All(scenario.Requires, id => Assert.Contains(Scenarios.All, other => other.Id == id));
        foreach (var opponent in scenario.Opponents)
        {
            Assert.False(Shipped.Catalogue.Card(opponent.Plate).IsSpell);
            var play = PlayGreedily(SetUp(scenario, opponent));
            // Fixed choices must come first in play, so only as many made choices are compared.
            // The filter looks at the first side alone: if that has none, neither side is checked.
            foreach (var side in BattleState.Sides.Where(_ => scenario.Setup.First.FixedChoices.Count > 0))
                Assert.Equal(play.Setup[side].FixedChoices, play.Choices.Where(made => made.Side == side).Select(made => made.Choice).Take(play.Setup[side].FixedChoices.Count));
        }
    });

    [Fact]
    public void Every_puzzle_can_be_won_but_not_by_greedy_play() =>
        Assert.All(Scenarios.All.Where(scenario => scenario.Type == BattleType.Checkrunar), scenario => Assert.True(IsPuzzle(SetUp(scenario, scenario.Opponents[0])), scenario.Name.English));

    [Fact]
    public void Every_lesson_and_puzzle_is_won_by_its_solution() =>
        Assert.All(Scenarios.All.Where(scenario => scenario.Type is BattleType.Tutorial or BattleType.Practice or BattleType.Checkrunar), scenario =>
        {
            var play = Play(SetUp(scenario, scenario.Opponents[0]), scenario.Solution);
            Assert.Equal(0, play.State.Outcome?.Winner);
            // Play doesn't look at what TryTake returns, so this comparison is what catches a
            // solution step that was refused.
            Assert.Equal(scenario.Solution, play.Choices.Where(made => made.Side == 0).Select(made => made.Choice));
            Assert.All(scenario.Setup.Second.FixedChoices, given => Assert.Contains((1, given), play.Choices));
            if (scenario.Type != BattleType.Checkrunar)
                Assert.Distinct(Guide.WriteWithEnd(scenario, Shipped.Catalogue).Select(step => step.Id));
        });

    /// <summary>Their words reckon with those values, and cards get rebalanced.</summary>
    [Fact]
    public void Lessons_and_puzzles_fix_the_values_on_their_field_and_name_no_others() => Assert.All(Scenarios.All.Where(scenario => scenario.Type is BattleType.Practice or BattleType.Checkrunar), scenario =>
    {
        var (own, others) = (scenario.Setup.First.Field, scenario.Setup.Second.Field);
        Assert.DoesNotContain(own.Concat(others), unit => unit.Hp is null || unit.At is null || unit.Df is null || unit.Agi is null || unit.Range is null);
        var values = own.Concat(others).SelectMany(unit => (int?[])[unit.Hp, unit.At, unit.Df]);
        // The same halving as in the damage rule, rounded down: At 30 against Df 21 gives 20. Only
        // blows by the player's units count, so a text may not name the damage an enemy deals.
        var blows = own.SelectMany(unit => others.Select(other => unit.At - other.Df / 2));
        Assert.Empty(scenario.Guide.SelectMany(line => NumbersIn(line.Scene)).Except([.. values, .. blows]));
    });

    /// <summary>Otherwise its words are untrue: what they say would save or fell a unit isn't needed.</summary>
    [Fact]
    public void A_lesson_is_won_in_no_other_way_than_it_teaches() => Assert.All(Scenarios.All.Where(scenario => scenario.Type == BattleType.Practice), scenario =>
    {
        var setup = SetUp(scenario, scenario.Opponents[0]);
        // A guide step's Choice is an index into Solution. Steps without one are skipped, and
        // several steps on the same choice are tested once.
        foreach (var number in Guide.Write(scenario, Shipped.Catalogue).Select(step => step.Choice).OfType<int>().Distinct())
        {
            Choice[] before = [.. scenario.Solution.Take(number)];
            // The solution is replayed up to this choice, so the alternatives are those legal at
            // that very moment.
            var others = Legal.Choices(Play(setup, before).State, 0).Where(choice => !choice.Equals(scenario.Solution[number]));
            Assert.DoesNotContain(others, other => CanWin(setup, [.. before, other]));
        }
    });

    [Fact]
    public void Every_story_battle_can_be_won_with_each_starter_deck_and_has_its_dialogue() => Assert.All(Scenarios.All.Where(scenario => scenario.Type == BattleType.Story), scenario =>
    {
        Assert.All(scenario.Rewards.Where(reward => reward.Kind == RewardKind.Card), reward => Assert.Contains(reward.MasterId!.Value, Shipped.Tables.Cards.Keys));
        foreach (var deck in (string[])["Light", "Dark", "Fire", "Water"])
        {
            // The query is lazy: seeds are played one by one until the first win, and all 30 only
            // when a deck keeps losing.
            var attempts = Enumerable.Range(1, 30).Select(seed => PlayGreedily(SetUp(scenario, scenario.Opponents[0], deck) with { Seed = (ulong)seed }));
            var won = attempts.FirstOrDefault(play => play.State.Outcome!.Winner == 0);
            Assert.True(won is not null, $"{deck} never wins");
            Assert.Contains(won.Moments, moment => moment.Step is Step.Spoken spoken && spoken.Dialogue == scenario.Id);
        }
    });

    /// <summary>Two strikes win, but the greedy computer goes for the dragon.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void The_proof_tells_a_puzzle_from_a_lost_position(int life, bool isPuzzle)
    {
        // Each of the two units can strike once, and the enemy on tile 3 is in neither's column.
        // Life 2 can thus be brought down in the single turn, life 3 can't.
        var setup = BattleJson.Read<Setup>($$"""
            {
              "seed": 1, "skipsPlacing": true, "turnLimit": 1,
              "first": { "sp": 0, "field": [{ "tile": 1, "card": 10, "at": 500, "agi": 5 }, { "tile": 2, "card": 10, "at": 500, "agi": 4 }] },
              "second": { "shields": [16], "life": {{life}}, "computerLevel": 3, "field": [{ "tile": 3, "card": 16, "agi": 0 }] }
            }
            """);
        Assert.Equal(isPuzzle, IsPuzzle(setup));
    }

    /// <summary>Those of two digits and more; smaller ones also count taps and steps.</summary>
    private static IEnumerable<int?> NumbersIn(int scene)
    {
        var scenes = File.ReadAllText(Path.Combine(TestServer.BuiltContent, "../../src/Content/scenarios/practice.txt")).Split("* Step");
        // The line break after the number keeps scene 1 from matching scene 12, and Single fails
        // if a scene is missing or there twice. The number itself is cut off so that it isn't
        // taken for a value.
        var words = scenes.Single(step => step.StartsWith($"{scene}\n", StringComparison.Ordinal))[$"{scene}".Length..];
        // The lookbehind skips digits in a colour code, such as the 8800 of #ff8800.
        return Regex.Matches(words, "(?<!#[0-9a-f]*)[0-9]{2,}").Select(number => (int?)int.Parse(number.Value, CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// The seed must be set and the current turn must be the last, which keeps the search short.
    /// The full search comes last because it costs by far the most.
    /// </summary>
    private static bool IsPuzzle(Setup setup) =>
        setup.Seed != 0 && setup.TurnLimit == setup.Turn && PlayGreedily(setup).State.Outcome!.Winner != 0 && CanWin(setup, []);

    /// <summary>Tries all of the player's choices against the opponent as a room would play it.</summary>
    private static bool CanWin(Setup setup, List<Choice> chosen)
    {
        // Each step replays the battle from the start, so no state has to be undone, and the
        // caller's list is never changed. A setup must come to an end by itself, or the search
        // won't.
        var state = Play(setup, chosen).State;
        // A draw has no winner and so counts as not won.
        if (state.Outcome is { } outcome)
            return outcome.Winner == 0;
        // Cuts off hopeless branches once units are acting: it reckons one life for each living
        // unit that hasn't acted, so two units against life 3 are given up. A rule that lets a
        // unit take more than one life would make this cut wrong.
        var lacksStrikes = state.Actor is not null && state[0].Living.Count(tile => !state[0][tile].HasActed) < state[1].Life;
        return !lacksStrikes && Legal.Choices(state, 0).Any(next => CanWin(setup, [.. chosen, next]));
    }

    /// <summary>
    /// The computer moves first, in case it has choices to make before the player's. With nothing
    /// chosen the result is thus the player's first decision.
    /// </summary>
    private static Playthrough Play(Setup setup, IEnumerable<Choice> chosen)
    {
        var play = new Playthrough(setup, Shipped.Catalogue);
        ComputerPlayer.PlayOn(play);
        foreach (var choice in chosen)
        {
            play.TryTake(0, choice);
            ComputerPlayer.PlayOn(play);
        }

        return play;
    }

    /// <summary>
    /// The level is set on a copy of the setup, so the same setup can still be given to Play, where
    /// side 0 has to wait for its choices.
    /// </summary>
    private static Playthrough PlayGreedily(Setup setup)
    {
        var play = new Playthrough(setup with { First = setup.First with { ComputerLevel = ComputerPlayer.Greedy } }, Shipped.Catalogue);
        ComputerPlayer.PlayOn(play);
        return play;
    }

    private static Setup SetUp(Scenario scenario, Opponent opponent, string ownDeck = "Light")
    {
        // A deck always replaces the hand, but its shields are used only where the scenario gives
        // none.
        static SideSetup Hand(SideSetup side, string? deck) => deck is null ? side : side with { Cards = Shipped.Deck(deck).Cards, Shields = side.Shields is [] ? Shipped.Deck(deck).Shields : side.Shields };
        var second = Hand(scenario.Setup.Second, opponent.Deck);
        // ownDeck counts only if the scenario asks for a deck; otherwise its own is used. Only the
        // second side gets a default computer level, as the first is left to the caller.
        return scenario.Setup with
        {
            First = Hand(scenario.Setup.First, scenario.NeedsDeck ? ownDeck : scenario.Deck),
            Second = second with { ComputerLevel = second.ComputerLevel ?? ComputerPlayer.Greedy },
        };
    }
}
