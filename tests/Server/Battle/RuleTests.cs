/*
 * Pins the battle rules by setting up small positions, making choices in them and comparing the
 * state or the recorded steps. Tests that begin with Fight go straight to a unit's action, while
 * those that begin with Place or Begin first need a Choice.Place. Sides are 0 (Own) and 1 (Other),
 * and tiles run from 1 to 9 in rows of three, so 1, 4 and 7 share a column. Most units use one
 * plain card, whose values are the base of the expected numbers.
 */
using Server.Battle.Rules;
using Server.Battle.Scripts;
using Xunit;

namespace Server.Tests;

public sealed class RuleTests
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no card or state is carried from one test into
    /// another.
    /// </summary>
    private readonly Position at = new();
    private readonly int plain;

    public RuleTests() => plain = at.Unit();

    /// <summary>A negative tile holds a fallen unit.</summary>
    [Theory]
    [InlineData(1, 1, "", "2 3 5", "2 3", true)]
    [InlineData(1, 1, "", "7 8", "7 8", false)]
    [InlineData(1, 1, "", "-1 5 9", "5", true)]
    [InlineData(1, 2, "", "2 8", "2 8", true)]
    [InlineData(4, 1, "3", "2", "", false)]
    [InlineData(4, 1, "-3", "2", "2", true)]
    [InlineData(4, 2, "3 5", "2 5", "2", true)]
    [InlineData(9, 2, "1 4", "2", "", false)]
    [InlineData(9, 4, "1 4", "1 5 7", "1 5", true)]
    [InlineData(3, 1, "", "1 9", "1", false)]
    public void Living_rows_use_up_range_and_an_enemy_in_the_column_blocks_a_strike(int tile, int range, string allies, string enemies, string reached, bool strikes)
    {
        // Agi 5 puts the tested unit first, so Actions below are its own. In the case (9, 4, "1
        // 4"), two living allied rows in front leave 2 of range 4, which reach the enemy rows of 1
        // and 5 but not 7. Empty or fallen rows use up nothing: range 1 still reaches 7 and 8.
        at.Fight(new() { Field = [new(tile, plain, Agi: 5, Range: range), .. Units(allies)] }, new() { Field = Units(enemies), Shields = [at.Shield(1)] });

        Assert.Equal(reached, Reach.Enemies(at.Own, tile, at.Other).ToString());
        Assert.Equal(reached != "", at.Actions.Contains(Position.Attack));
        Assert.Equal(strikes, at.Actions.Contains(Position.ShieldBreak));
    }

    /// <summary>
    /// Halves are rounded down: 30 - 21 / 2 is 20, which leaves 80 of 100. With 31 against 90 the
    /// damage would drop below zero, so it is held at 31 / 2 = 15.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 70)]
    [InlineData(30, 21, 80)]
    [InlineData(31, 90, 85)]
    public void DF_takes_off_its_half_but_at_most_half_of_the_damage(int attack, int df, int hp)
    {
        at.Fight(new() { Field = [new(1, plain, At: attack)] }, new() { Field = [new(1, plain, Df: df)] });
        at.Act(Position.Attack);
        Assert.Equal(hp, at.Other[1].Hp);
    }

    [Fact]
    public void Units_act_by_AGI_row_precedence_and_tile_and_precedence_changes_each_turn()
    {
        // The tiles are given as 3 2 4 so that an order taken from the list, not from the tiles,
        // would fail.
        at.Fight(new() { Field = [.. Units("3 2 4"), new(9, plain, Agi: 2)] }, new() { Field = Units("1 4") });
        Assert.Equal([(0, 9), (0, 2), (0, 3), (1, 1), (0, 4), (1, 4)], at.RestAll());
        at.Take(new Choice.Place());
        // In the second turn side 1 goes first within a row, but Agi 2 still puts tile 9 before
        // everyone.
        Assert.Equal([(0, 9), (1, 1), (0, 2), (0, 3), (1, 4), (0, 4)], at.RestAll());
    }

    [Fact]
    public void The_order_is_found_anew_after_each_action()
    {
        // At Agi 4 the enemy would act before the plain unit on 9. The Special changes that in
        // mid-turn, so an order fixed at the start would give the wrong list.
        at.Fight(new() { Field = [new(1, at.Unit(Position.Skill("t1/f(1,9)/e13/-4")), Agi: 5), new(9, plain)] }, new() { Field = [new(1, plain, Agi: 4)] });
        at.Act(Position.Special);
        Assert.Equal([(0, 9), (1, 1)], at.RestAll());
    }

    /// <summary>
    /// A copy on the other side's field matters only for a legendary card; one set by both sides at
    /// once is batted either way.
    /// </summary>
    [Theory]
    [InlineData(false, true, false, Batting.Plain)]
    [InlineData(false, false, true, Batting.None)]
    [InlineData(true, true, false, Batting.Named)]
    [InlineData(true, false, true, Batting.Named)]
    [InlineData(true, false, false, Batting.None)]
    internal void Equal_cards_and_a_second_legend_are_batted_without_their_skill_or_a_refund(bool isLegendary, bool isSetByBoth, bool isOnField, Batting expected)
    {
        var card = at.Unit(Position.Skill("t4/f(0)/e51/5", SkillType.Open), card => card with { IsLegendary = isLegendary });
        at.Place(new() { Cards = [card], Field = Units("9") }, new() { Cards = [card], Field = isOnField ? [new(1, card)] : [] });
        var set = new Choice.Place(Points: new(Light: 2), Card: 0);
        at.Take(set, isSetByBoth ? set : null);

        Assert.All(at.Steps.OfType<Step.CardsOpened>().Single().Cards, opened => Assert.Equal(expected, opened.Batting));
        // A played card leaves 7, the 2 that remain after paying and 5 from its Open skill. A
        // batted one leaves just the 2, so neither the skill nor a refund has come in.
        Assert.Equal(expected == Batting.None ? (Zone.Slot, 7) : (Zone.Cemetery, 2), (at.Own.ZoneOf(0), at.Own.Sp));
    }

    [Fact]
    public void A_revived_unit_is_as_new_and_an_abandoned_one_costs_a_life_and_gives_its_level_back()
    {
        var scaled = at.Unit(Position.Skill("t1/f(0,0)/e12/8", SkillType.Auto));
        at.Place(new() { Cards = [scaled], Field = [new(1, scaled, Hp: 0, At: 5), new(2, plain, Hp: 0)], Shields = [at.Shield(2)] }, new());
        // A revival pairs a fallen unit's index with a card in hand. Indices count the hand first,
        // so here 0 is the card and 1 and 2 are the units; unit 2 is plain and can't be revived
        // with the scaled card.
        Assert.False(at.Allows(0, new Choice.Place { Revivals = [new(2, 0)] }));
        at.Take(new Choice.Place { Revivals = [new(1, 0)] });

        Assert.Equal((100, 30, 8), (at.Own[1].Hp, at.Own[1].At, at.Own[1].Df));
        // The revival costs 1 and the abandoned unit gives 2 back.
        Assert.Equal((6 - 1 + 2, 2, "1"), (at.Own.Sp, at.Own.Life, at.Own.Taken.ToString()));
        // Unit 2 was abandoned, and card 0 was spent on the revival.
        Assert.Equal([2, 0], at.Own.Cemetery.ToArray());
        at.RestAll();
        at.Take(new Choice.Place());
        // Still 8 and not 16: the Auto skill must not add up from turn to turn.
        Assert.Equal(8, at.Own[1].Df);
    }

    [Fact]
    public void A_unit_that_falls_by_a_spell_stays_until_it_could_be_revived()
    {
        at.Place(new() { Cards = [at.Spell("t1/f(1,9)/e1/100")], Elements = new(Light: 2) }, new() { Field = Units("1") });
        at.Take(new Choice.Place(Card: 0));
        // With no unit left to act the turn ends at once, yet the fallen unit still holds its
        // tile, since its side has had no placing in which to revive it.
        Assert.Equal((2, "1", Zone.Vanished, 1), (at.State.Turn, at.Other.Fallen.ToString(), at.Own.ZoneOf(0), at.Own.SpellsPlayed));
        // This placing revives nothing, so the unit is removed, and without shields that breaks
        // the leader.
        at.Take(new Choice.Place());
        Assert.Equal(new Outcome(0, EndReason.LeaderBroken), at.State.Outcome);
    }

    [Fact]
    public void What_a_placing_cannot_pay_is_dropped_the_card_first_then_points()
    {
        at.Place(new() { Cards = [plain, plain], Field = Units("-1"), Waiting = plain, Sp = 3 }, new());
        // Of Sp 3 the first revival takes 1 and Light 2 takes the rest, so Dark and the card are
        // dropped. The second revival names the same unit again, 77 names no unit, and negative
        // points don't count.
        var wish = new Choice.Place(1, new(Light: 2, Dark: 4, Fire: -1), 1) { Revivals = [new(2, 0), new(2, 1), new(77, -1)] };

        Assert.False(at.Allows(0, wish));
        Assert.Equal(new Choice.Place(2, new(Light: 2)) { Revivals = [new(2, 0)] }, Legal.Mend(at.Own, wish));
    }

    [Fact]
    public void A_unit_ranks_up_once_when_its_element_is_high_enough()
    {
        var rising = at.Unit(change: card => card with { RankUpLevel = 4, RankUpGain = new(20, 5, 0, 9, 0) });
        at.Place(new() { Field = [new(1, rising, Hp: 50)] }, new());
        // Levels 3 and 3 don't add up to the needed 4. One more Light gives 50 + 20, plus the 10
        // that come between turns, so 80; the last step adds only those 10, which shows that there
        // is no second rank-up. Agi 1 + 9 stops at 5.
        foreach (var (points, expected) in new[] { (new ElementLevels(3, 3), (50, 100, 30, 1)), (new(1), (80, 120, 35, 5)), (new(1), (90, 120, 35, 5)) })
        {
            at.Take(new Choice.Place(Points: points));
            Assert.Equal(expected, (at.Own[1].Hp, at.Own[1].MaxHp, at.Own[1].At, at.Own[1].Agi));
            at.RestAll();
        }
    }

    [Fact]
    public void Shields_break_in_their_order_each_with_its_skill_and_then_the_leader()
    {
        at.Fight(new() { Field = Units("1 2 3"), Sp = 0 }, new() { Shields = [at.Shield(2, "t4/f(0)/e51/4"), at.Shield(1, "t1/f(1,9)/e1/7")], Sp = 0 });
        // Shield(2) takes two strikes, so its skill gives nothing after the first and 4 after the
        // second. The third strike breaks Shield(1), whose skill costs the striker on tile 1 its
        // 7.
        foreach (var expected in new[] { (3, 0, 100), (2, 4, 100), (1, 4 + 3, 93) })
        {
            Assert.DoesNotContain(Position.LeaderBreak, at.Actions);
            at.Act(Position.ShieldBreak);
            Assert.Equal(expected, (at.Other.Life, at.Other.Sp, at.Own[1].Hp));
        }

        // All three units have struck, so the leader can be broken only in a new turn.
        at.Take(new Choice.Place());
        at.Act(Position.LeaderBreak);
        Assert.Equal(new Step.Ended(new Outcome(0, EndReason.LeaderBroken)), at.Steps.Last());
    }

    [Theory]
    [InlineData(40, 1)]
    [InlineData(60, 0)]
    public void Of_two_leaders_in_danger_the_one_with_less_HP_on_the_field_breaks(int hp, int winner)
    {
        at.Place(new() { Field = [.. Units("-1"), new(2, plain, Hp: hp)] }, new() { Field = [.. Units("-1"), new(2, plain, Hp: 50)] });
        at.Take(new Choice.Place());
        Assert.Equal(winner, at.State.Outcome!.Winner);
        // The battle ends with the loser's removal, and the winner's own fallen unit is never
        // taken away.
        Assert.Single(at.Steps.OfType<Step.UnitRemoved>());
    }

    [Fact]
    public void Break_skills_follow_all_removals()
    {
        // Both fallen units are removed before the broken shield's skill recalls one to tile 1. If
        // it ran after the first removal, index 0 would come back instead of index 1.
        at.Place(new() { Field = Units("-1 -2"), Shields = [at.Shield(1, "t1/f(0,8)/e201/2"), at.Shield(3)] }, new());
        at.Take(new Choice.Place());
        Assert.Equal((1, "1"), (at.Own[1].Index, at.Own.Taken.ToString()));
    }

    /// <summary>
    /// The attack deals 30, so 31 survives with 1 and can counter, while 30 falls and sets off only
    /// the Close skill.
    /// </summary>
    [Theory]
    [InlineData(31, SkillType.Counter, 90)]
    [InlineData(30, SkillType.Counter, 100)]
    [InlineData(31, SkillType.Close, 100)]
    [InlineData(30, SkillType.Close, 90)]
    internal void Survivors_counter_and_the_falling_close(int hp, SkillType type, int attackersHp)
    {
        at.Fight(new() { Field = Units("1") }, new() { Field = [new(1, at.Unit(Position.Skill("t1/f(1,9)/e1/10", type)), Hp: hp)] });
        at.Act(Position.Attack);
        Assert.Equal(attackersHp, at.Own[1].Hp);
    }

    [Fact]
    public void Only_actions_that_can_be_paid_and_change_something_are_offered()
    {
        // With Sp 2, skill 11 can be paid and 12 can't; 13 is free but would change nothing here.
        // The enemy on tile 1 stands in the column, so no ShieldBreak is offered either.
        var skills = new[] { Position.Skill("t1/f(1,2)/e1/9", cost: 2, id: 11), Position.Skill("t1/f(1,2)/e1/9", cost: 3, id: 12), Position.Skill("t1/f(0,9)/e1101/9", id: 13) };
        at.Fight(new() { Field = [new(1, at.Unit(change: card => card with { Skills = skills })), .. Units("2 4")], Sp = 2 }, new() { Field = Units("1 9") });
        Assert.Equal([Position.Attack, Position.Rest, 11], at.Actions);

        at.Act(11);
        // Once a skill waits for its aim, only its user may answer, only with an enemy's tile, and
        // no other action can be taken.
        Assert.False(at.Allows(0, new Choice.Aim(2)) || at.Allows(1, new Choice.Aim(9)) || at.Allows(0, new Choice.Act(Position.Rest)));
        at.Take(0, new Choice.Aim(9));
        Assert.Equal((0, 100, 91), (at.Own.Sp, at.Other[1].Hp, at.Other[9].Hp));
    }

    [Fact]
    public void A_waiting_unit_keeps_a_tile_from_a_recall_and_is_lost_on_a_full_field()
    {
        var caller = at.Unit(Position.Skill("t1/f(0,8)/e201/3", SkillType.Open));
        var side = new SideSetup { Cards = [caller], Field = Units("1 2 3 4 5 6 7 8"), Cemetery = [plain], Elements = new(Light: 2) };
        // The two sides set different cards, as equal ones would be batted and never reach the
        // field rules tested here.
        at.Place(side, side with { Cards = [plain], Field = Units("1 2 3 4 5 6 7 8 9") });
        at.Take(new Choice.Place(Card: 0), new Choice.Place(Card: 0));
        at.RestAll();

        // Tile 9 is still free: the Open skill didn't fill it from the cemetery, because the
        // caller itself waits for it.
        Assert.Equal((Zone.Slot, "9"), (at.Own.ZoneOf(0), at.Own.Free.ToString()));
        Assert.Equal(Zone.Cemetery, at.Other.ZoneOf(0));
    }

    /// <summary>
    /// Without a limit of its own a battle ends after turn 30 and equal life is a draw. With a
    /// limit the first side loses, even with more life.
    /// </summary>
    [Theory]
    [InlineData(30, null, 2, 0)]
    [InlineData(30, null, 1, null)]
    [InlineData(4, 4, 2, 1)]
    public void After_the_last_turn_life_decides_but_a_set_up_s_own_limit_loses(int turn, int? limit, int shield, int? winner)
    {
        at.Begin(new Setup { First = new() { Shields = [at.Shield(shield)] }, Second = new() { Shields = [at.Shield(1)] }, Turn = turn, TurnLimit = limit });
        at.Take(new Choice.Place());
        Assert.Equal(new Outcome(winner, EndReason.TimeUp), at.State.Outcome);
    }

    /// <summary>
    /// Whether a script is valid depends on the skill's type as well as its text. Small slips count
    /// too: a semicolon at the end spoils a form that is played elsewhere in these tests.
    /// </summary>
    [Theory]
    [InlineData("t1/f(1,1)/e1", SkillType.Action)]
    [InlineData("t1/f(1,1)/e7/5", SkillType.Action)]
    [InlineData("t1/f(1,1)/e1/5", SkillType.Open)]
    [InlineData("t1/f(1,9)/e1/at", SkillType.Break)]
    [InlineData("t1/f(1,6)/e1/5", SkillType.Start)]
    [InlineData("t1/f(1,2)/e1/5;t1/f(0,2)/e1101/5", SkillType.Action)]
    [InlineData("t4/f(0)/e51/2;", SkillType.Open)]
    internal void A_script_that_could_not_be_played_is_refused(string script, SkillType type) => Assert.Throws<FormatException>(() => SkillScript.Parse(script, type));

    /// <summary>
    /// An empty string gives no units, since empty entries are dropped before parsing. A null Hp
    /// leaves the card's own value, and 0 makes the unit fallen.
    /// </summary>
    private UnitSetup[] Units(string tiles) =>
        [.. tiles.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).Select(tile => new UnitSetup(Math.Abs(tile), plain, Hp: tile < 0 ? 0 : null))];
}
