/*
 * Turns a finished battle into lasting changes and a result for each seat. Settle copies the
 * standings, then takes the seats one by one: rank, deck record and first clear are booked,
 * experience is granted, the deed is told, and its rewards are granted last. Seats without a
 * player only get result and reason. Recount gathers the deed's figures from the final state and
 * the recorded moments. Settle must run once for a battle, as a second run would book rank, deck
 * record and experience again.
 */
using System.Text.Json.Nodes;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.Cards;
using Server.Economy;
using Server.State;

namespace Server.Battle;

/// <summary>Books what a battle has brought its players, and writes it as the result message tells it.</summary>
internal sealed class Settlement(World world, Match match, Playthrough play)
{
    public const int VersusExperience = 80;

    /// <summary>Whoever fights on to a defeat or a draw gets the winner's experience divided by this.</summary>
    public const int Consolation = 2;

    private const int PrivateExperience = 20;

    /// <summary>
    /// The battle must have ended before it is settled; every result is read from this.
    /// </summary>
    private readonly Outcome outcome = play.State.Outcome!;
    private readonly Scenario? scenario = match.ScenarioId is { } id ? world.Rooms.Scenarios.Find(id) : null;

    public static BattleResult ResultOf(Outcome outcome, int side) =>
        outcome.Winner is null ? BattleResult.Draw : outcome.Winner == side ? BattleResult.Win : BattleResult.Lose;

    /// <summary>The result of a seat to which the battle brings nothing.</summary>
    public static object Describe(Outcome outcome, Seat seat) => new { result = (int)ResultOf(outcome, seat.Side), reason = (int)outcome.Reason };

    /// <summary>
    /// Standings are copied before anything is booked, so that the second seat's rating is reckoned
    /// against the first as it stood before the battle. The copies also supply the "before"
    /// figures. They are looked up by side, so the seats must be in the order of their sides.
    /// </summary>
    public JsonNode Settle()
    {
        var standings = match.Seats.Select(seat => seat.PlayerId is { } id ? world.Documents.Load<Standing>(id).Copy() : null).ToList();
        return Envelopes.Write(match.BySeat(seat => seat.PlayerId is { } id
            ? Settle(seat, world.Players.Find(id)!, standings[seat.Side]!, standings[match.OpponentOf(seat).Side])
            : Describe(outcome, seat)));
    }

    private object Settle(Seat seat, Player player, Standing before, Standing? opponent)
    {
        var result = ResultOf(outcome, seat.Side);
        // Kept now because the grants below change both.
        var (level, exp) = (player.Level, player.Exp);
        var standing = world.Documents.Load<Standing>(player.Id);
        var isRanked = match.Type == BattleType.VersusRate;
        // An opponent without a standing is replaced by the player's own earlier one. Equal
        // ratings give an expected score of 0.5, so in the highest grade a win brings 16 points
        // and a defeat takes 16.
        if (isRanked)
            Ladder.Book(standing, result, HasConceded(seat), opponent ?? before);
        if (standing.Rank > before.Rank)
            world.Deeds.Tell(player, new Deed(DeedKind.RankGained));
        BookDeck(player, seat, result);

        var isCleared = result == BattleResult.Win && scenario is not null;
        // Add returns false for a scenario that is already in the set, so a repeated win counts as
        // cleared but not as a first clear.
        var isFirstClear = isCleared && world.Documents.Load<Clears>(player.Id).Scenarios.Add(scenario!.Id);
        var deed = Recount(seat, result) with
        {
            IsFirstClear = isFirstClear,
            BattlePointsGained = standing.BattlePoint - before.BattlePoint,
            Rewards = [.. isFirstClear ? scenario!.Rewards : isCleared ? scenario!.LaterRewards : []],
        };
        world.Ledger.Grant(player, Reward.Exp(ExperienceFor(seat, result)));
        // Listeners may add rewards and set the mission flag, so the deed is told before its
        // rewards are granted and before the result is written.
        world.Deeds.Tell(player, deed);
        world.Ledger.Grant(player, deed.Rewards);

        return new
        {
            result = (int)result,
            reason = (int)outcome.Reason,
            experience = DescribeExperience(player, level, exp),
            level = new { current = player.Level, increment = player.Level - level },
            ranking = isRanked ? Ladder.DescribeChange(before, standing) : null,
            mission = new { achievement = deed.IsMissionAchieved ? 1 : 0 },
            rewards = deed.Rewards.Select(reward => Describe(player, reward)),
            story = match.Type == BattleType.Story ? new { clear = isCleared ? 1 : 0, first_clear = isFirstClear ? 1 : 0 } : null,
        };
    }

    /// <summary>
    /// Only the last choice is looked at, and it must be this side's; an empty list gives false.
    /// </summary>
    private bool HasConceded(Seat seat) => play.Choices is [.., (var side, Choice.Concede)] && side == seat.Side;

    private int ExperienceFor(Seat seat, BattleResult result)
    {
        // A scenario's own experience goes before the fixed amounts. In a versus battle that is
        // not private, a win brings 80, a defeat or draw 40, and conceding 0.
        var whole = scenario?.Experience ?? (match.Type == BattleType.VersusPrivate ? PrivateExperience : VersusExperience);
        return result == BattleResult.Win ? whole : HasConceded(seat) ? 0 : whole / Consolation;
    }

    private void BookDeck(Player player, Seat seat, BattleResult result)
    {
        // A seat without a deck, or whose deck is not in the player's list, has no record to book.
        if (seat.DeckId is not { } id || world.Documents.Load<DeckList>(player.Id).Find(id) is not { } deck)
            return;
        deck.Wins += result == BattleResult.Win ? 1 : 0;
        deck.Losses += result == BattleResult.Lose ? 1 : 0;
        deck.Draws += result == BattleResult.Draw ? 1 : 0;
    }

    private BattleFought Recount(Seat seat, BattleResult result)
    {
        var (own, other) = (play.State[seat.Side], play.State[BattleState.Other(seat.Side)]);
        var steps = play.Moments.Select(moment => moment.Step).ToList();
        var placings = steps.OfType<Step.Placed>().Select(placed => placed.Placings[seat.Side]).ToList();
        // The board before the first step tells which shields stood at all. With lives of 0, 2 and
        // 1 at the start and 0, 0 and 1 at the end, one shield counts as broken.
        var atStart = play.Before(0)[BattleState.Other(seat.Side)];
        return new BattleFought(match, result, outcome.Reason)
        {
            MainElement = own.Cards.Aggregate(new ElementLevels(), (counts, card) => counts.Add(card.Element, 1)).Highest,
            Turns = play.State.Turn,
            ShieldsBroken = Enumerable.Range(0, other.Shields.Length).Count(index => other.LifeOfShield(index) == 0 && atStart.LifeOfShield(index) > 0),
            Conflicts = steps.OfType<Step.CardsOpened>().SelectMany(opened => opened.Cards).Count(card => card.Card.Side == seat.Side && card.Batting != Batting.None),
            SpellsPlayed = own.SpellsPlayed,
            UnitsSummoned = placings.Count(placing => placing.Tile is not null),
            UnitsRevived = placings.Sum(placing => placing.Revivals.Count),
        };
    }

    /// <summary>One bar for each level from the old one to the new.</summary>
    private static object DescribeExperience(Player player, int oldLevel, int oldExp)
    {
        // Suppose level 2 takes 100, and a player goes from 50 in level 2 to 20 in level 3. The
        // bars run from 50 to 100 and from 0 to 20, and the increment is 70. Without a new level
        // there is a single bar.
        var bars = Enumerable.Range(oldLevel, player.Level - oldLevel + 1).ToDictionary(level => level, level => new
        {
            before = level == oldLevel ? oldExp : 0,
            current = level == player.Level ? player.Exp : Player.ExpFor(level),
            requirement = Player.ExpFor(level),
        });
        return new { current = player.Exp, increment = bars.Values.Sum(bar => bar.current - bar.before), detail = bars };
    }

    private static object Describe(Player reader, Reward reward)
    {
        // A reward for which no item is found keeps its kind, id and amount, but has empty texts.
        var item = Items.Find(reward.Kind, reward.MasterId);
        return new
        {
            reward_type = (int)reward.Kind,
            name = item is null ? "" : reader.Choose(item.Name),
            amount = reward.Count,
            master_id = reward.MasterId,
            description = item is null ? "" : reader.Choose(item.Description),
        };
    }
}
