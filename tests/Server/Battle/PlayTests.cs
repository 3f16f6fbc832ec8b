/*
 * Plays whole battles between computer players with the shipped cards and checks what must hold
 * whatever happens in them. Random decks are played to the end, their cards and SP are checked
 * after each step, and the battle is then repeated from its stored setup and choices. Other tests
 * check that the computer ignores hidden knowledge, that messages do not depend on the culture,
 * and that ready-made decks are legal. Sketch and Tell reduce a battle to something that can be
 * compared, the first cheaply and the second in full.
 */
using System.Globalization;
using Server.Battle;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.Cards;
using Xunit;

namespace Server.Tests;

/// <summary>Whole battles with the real cards.</summary>
public sealed class PlayTests
{
    /// <summary>
    /// One card for each BaseId, so versions of the same card do not crowd a random deck.
    /// </summary>
    private static readonly Card[] allCards = [.. Shipped.Catalogue.Cards.Values.DistinctBy(card => card.BaseId)];
    private static readonly int[] shields = [.. Shipped.Catalogue.Shields.Keys];

    [Fact]
    public void Random_battles_end_keep_their_cards_and_SP_and_replay_to_the_same_steps() => Parallel.For(0, 2000, new() { MaxDegreeOfParallelism = 2 }, seed =>
    {
        // Decks and battle both follow from the seed, so a failure can be repeated from its number
        // alone, whichever thread ran it.
        var random = new Random(seed);
        var play = new Playthrough(new Setup { First = DrawDeck(random), Second = DrawDeck(random), Seed = (ulong)seed }, Shipped.Catalogue);
        ComputerPlayer.PlayOn(play);

        Assert.IsType<Step.Ended>(play.Moments[^1].Step);
        foreach (var side in BattleState.Sides)
        {
            // The expected SP are summed up independently of the rules: the first SP plus the
            // Income of each step. The sum is compared when a turn begins, while the ban on
            // negative SP is checked after every step.
            var sp = RuleNumbers.Standard.FirstSp;
            foreach (var (step, after) in play.Moments)
            {
                CheckCards(after[side]);
                sp += Income(step, side, after);
                Assert.True(after[side].Sp >= 0);
                Assert.True(step is not Step.TurnBegan || sp == after[side].Sp, $"battle {seed}, turn {after.Turn}: {after[side].Sp} SP in place of {sp}");
            }
        }

        // Setup and choices take the way through JSON, so equal steps also prove that the written
        // form loses nothing a replay needs.
        var again = new Playthrough(BattleJson.Read<Setup>(BattleJson.Write(play.Setup)), Shipped.Catalogue);
        Assert.All(play.Choices, made => Assert.True(again.TryTake(made.Side, BattleJson.Read<Choice>(BattleJson.Write(made.Choice)))));
        Assert.Equal(play.Moments.Select(Sketch), again.Moments.Select(Sketch));
        // Full messages are compared for every twentieth seed, 100 battles of the 2000, and the
        // sketches for all.
        if (seed % 20 == 0)
            Assert.Equal(Tell(play), Tell(again));
    });

    [Theory]
    [InlineData(ComputerPlayer.Greedy)]
    [InlineData(ComputerPlayer.Strongest)]
    public void What_a_person_could_not_see_never_changes_the_computer_s_choice(int level)
    {
        var play = new Playthrough(new Setup { First = Shipped.Deck("Fire"), Second = Shipped.Deck("Water"), Seed = 5 }, Shipped.Catalogue);
        for (ulong seed = 0; play.State.Outcome is null; seed++)
        {
            var side = play.State.Awaits(0) ? 0 : 1;
            var choice = ComputerPlayer.Choose(play.State, side, level, seed);

            // The changes below are made to a copy, since the battle itself goes on afterwards
            // with the choice made from the true state.
            var otherwise = play.State.Copy();
            var hidden = otherwise[BattleState.Other(side)];
            // Dice, the opponent's hand, the order of their shields and a placing already made are
            // what gets changed. Cards outside the hand stay, as those may be known.
            otherwise.Dice = new Dice(seed + 99);
            hidden.Cards = [.. hidden.Cards.Select((card, index) => hidden.IsInHand(index) ? allCards[index] : card)];
            hidden.Shields = [.. hidden.Shields.Reverse()];
            // Mend turns the wish into a placing that this side may make, so the altered state
            // remains a possible one.
            if (otherwise.Stage == Stage.Place)
                hidden.Placing = Legal.Mend(hidden, new Choice.Place(9, new(Dark: 3)));

            Assert.Equal(choice, ComputerPlayer.Choose(otherwise, side, level, seed));
            Assert.True(play.TryTake(side, choice));
        }
    }

    [Fact]
    public void A_battle_is_told_alike_whatever_the_language_of_the_machine()
    {
        var play = new Playthrough(new Setup { First = Shipped.Deck("Fire") with { ComputerLevel = 1 }, Second = Shipped.Deck("Water") with { ComputerLevel = 1 } }, Shipped.Catalogue);
        ComputerPlayer.PlayOn(play);
        // Tell is lazy, so ToList is needed to have the first version written before the culture
        // changes. The second is written during the comparison, under the other culture.
        var (told, culture) = (Tell(play).ToList(), CultureInfo.CurrentCulture);
        try
        {
            // Swedish has a minus of its own.
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("sv-SE");
            Assert.Equal(told, Tell(play));
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    [Fact]
    public void Ready_made_decks_are_full_and_legal() => Assert.All(Shipped.Tables.Decks.Values, deck =>
    {
        Assert.Equal((Deck.CardSlots, Deck.ShieldSlots), (deck.Cards.Length, deck.Shields.Length));
        Assert.All(deck.Cards.Concat(deck.Shields).CountBy(id => id), copies => Assert.InRange(copies.Value, 1, DeckRules.MostCopies));
    });

    /// <summary>Mostly of one element and in copies, or little could be set and nothing revived.</summary>
    private static SideSetup DrawDeck(Random random)
    {
        // Cards of the chosen element are all let in, others with a chance of 1 in 8. Each then
        // comes in 1 to MostCopies copies until the deck is full.
        var element = (Element)random.Next(ElementLevels.Elements.Length);
        var cards = allCards.Where(card => card.Element == element || random.Next(8) == 0).ToArray();
        random.Shuffle(cards);
        return new SideSetup
        {
            Cards = [.. cards.SelectMany(card => Enumerable.Repeat(card.Id, random.Next(1, DeckRules.MostCopies + 1))).Take(Deck.CardSlots)],
            Shields = random.GetItems(shields, Deck.ShieldSlots),
            ComputerLevel = random.Next(2),
        };
    }

    private static void CheckCards(Side side)
    {
        // A card's zone is recorded with the card and again in the lists of tiles, cemetery and
        // slot. Both must agree, and the lists are sorted first because CardsIn goes by index.
        Assert.True(side.CardsIn(Zone.Field).SequenceEqual(side.Taken.Select(tile => side[tile].Index).Order()));
        Assert.True(side.CardsIn(Zone.Cemetery).SequenceEqual(side.Cemetery.Order()));
        Assert.True(side.CardsIn(Zone.Slot).SequenceEqual(side.Slot is { } slot ? [slot] : []));
        // The comparison with Living binds tighter than the "and": a unit is among the living
        // exactly when its HP are above 0, and a taken tile may hold a fallen one.
        Assert.True(side.Taken.All(tile => side[tile].Hp <= side[tile].MaxHp && side[tile].Hp > 0 == side.Living.Contains(tile)));
        // A side that has not lost has 1 life beyond its shields: with shields that still hold 2
        // and 1, Life is 4.
        Assert.True(side.Life == 0 || side.Life == 1 + Enumerable.Range(0, side.Shields.Length).Sum(side.LifeOfShield));
    }

    /// <summary>
    /// The change in SP that a step brings to one side. A placing with 2 points, a revival for 1
    /// and a card of level 2 gives -5, and a removed unit pays its level back. Amounts of GainSp
    /// and LoseSp are added as they stand, so a loss has to be recorded as negative.
    /// </summary>
    private static int Income(Step step, int side, BattleState after) => step switch
    {
        Step.TurnEnded => RuleNumbers.Standard.SpPerTurn,
        Step.Placed { Placings: var all } =>
            -all[side].Points.Sum - all[side].Revivals.Sum(revival => after[side].Cards[revival.Card].RevivalSp) - (all[side].Card is { } card ? after[side].Cards[card].Level : 0),
        Step.UnitRemoved { Unit: var unit } when unit.Side == side => after[side].Cards[unit.Index].Level,
        Step.SkillEnded { Use: var use } when use.Side == side => -use.Skill.Cost,
        Step.ClauseDone { Clause.Effect: Battle.Scripts.Effect.GainSp or Battle.Scripts.Effect.LoseSp } done when done.Side == side => done.Changes[0].Amount,
        _ => 0,
    };

    /// <summary>
    /// The next roll of the dice is part of the sketch, so two battles that have used their dice
    /// differently differ here even when the boards look alike.
    /// </summary>
    private static (Type, int, int, int, ulong) Sketch(Moment moment)
    {
        var (first, second, dice) = (moment.After[0], moment.After[1], moment.After.Dice);
        return (moment.Step.GetType(), first.Sp - second.Sp, first.Living.Bits, second.Living.Bits, dice.Next());
    }

    /// <summary>
    /// Evaluated lazily: nothing is written until the result is enumerated, and each enumeration
    /// writes it anew.
    /// </summary>
    private static IEnumerable<string> Tell(Playthrough play)
    {
        var name = new Phrase("", "");
        var match = new Match(1, BattleType.Free, [new Seat(0, name, 0, 1) { PlayerId = 1 }, new Seat(1, name, 0, 1)]);
        var log = new BattleLog(match, play);
        return play.Moments.Select((moment, step) => Envelopes.Write(new { new StepMessages(match, moment.After).Of(moment.Step, null).Body, log = log.Of(step) }).ToJsonString());
    }
}
