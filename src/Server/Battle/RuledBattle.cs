/*
 * Carries one battle between its room, its playthrough and the store. Choices from players, from
 * the computer and in place of missing answers all pass through TryTake, which has the playthrough
 * judge them and stores those it accepts. One choice can add several moments at once, while the
 * room goes through them by step number: Reach records how far it has come and settles the battle
 * at the ending step. Only the last moment can still wait for a choice.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.State;

namespace Server.Battle;

/// <summary>A battle by the rules. Each choice is stored before its steps are sent, and the end is settled when the room reaches it.</summary>
internal sealed class RuledBattle(World world, Match match, Playthrough play, JsonNode? results = null) : IBattle
{
    // The game counts the same times down.
    private static readonly TimeSpan timeToPlace = TimeSpan.FromSeconds(60);
    private static readonly TimeSpan timeToAct = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan timeToAim = TimeSpan.FromSeconds(30);

    private readonly BattleLog log = new(match, play);
    /// <summary>
    /// The sides whose computer is working on a choice. Add returns false for a side already in it,
    /// so calling LetComputerPlay again starts no second search.
    /// </summary>
    private readonly HashSet<int> thinking = [];
    /// <summary>
    /// Anything but null counts as settled, also when it was passed in, so Reach neither settles
    /// nor ends the battle again.
    /// </summary>
    private JsonNode? results = results;
    private bool isStopped;

    public Playthrough Play => play;

    public int Count => play.Moments.Count;

    public bool IsDecided => play.State.Outcome is not null;

    private BattleStore Store => world.Rooms.Store;

    public void Reach(int step)
    {
        Store.SetStep(match.Id, step);
        if (play.Moments[step].Step is not Step.Ended end || results is not null)
            return;
        results = new Settlement(world, match, play).Settle();
        Store.End(match.Id, end.Outcome, results);
    }

    public BattleMessage Tell(int step) => new StepMessages(match, play.Moments[step].After).Of(play.Moments[step].Step, results) with { Log = log.Of(step) };

    public BattleState Before(int step) => play.Before(step);

    public BattleState Seen(int step, int side)
    {
        var state = Before(step);
        var shown = state[side].Placing;
        // Before the Placed step the state has no placing yet, so it is taken from the state after
        // that step, or from the live state if the step is still to come. Where the state already
        // holds one, it has been paid for, and only the card is left to show.
        if ((shown ?? (step < Count ? play.Moments[step].After : play.State)[side].Placing) is not { } placing)
            return state;
        // The state belongs to the playthrough's record, so it is changed only in a copy.
        state = state.Copy();
        if (shown is null)
            Referee.PlaceAhead(state[side], placing);
        if (placing.Card is { } card)
            state[side].Send(card, Zone.Slot);
        return state;
    }

    public IEnumerable<LogLine> Log(int step) => Enumerable.Range(0, step + 1).SelectMany(log.Of);

    /// <summary>
    /// The snapshot still waits for the side but the battle no longer does, as when one side has
    /// placed and the other has not.
    /// </summary>
    public bool HasChosen(int step, int side) => play.Moments[step].After.Awaits(side) && !Awaits(step, side);

    /// <summary>Whether this step waits for a choice of the side.</summary>
    public bool Awaits(int step, int side) => step == Count - 1 && play.State.Awaits(side);

    public TimeSpan? TimeToChoose(int step, int side) => !Awaits(step, side) ? null : play.Moments[step].Step switch
    {
        Step.TurnBegan => timeToPlace,
        Step.ActionAsked => timeToAct,
        _ => timeToAim,
    };

    /// <summary>A game never answers a step twice, so what cannot be taken is replaced: else the battle would stand still.</summary>
    public void Take(int step, Seat seat, JsonElement? answer)
    {
        if (!Awaits(step, seat.Side))
            return;
        var wish = answer is { } payload ? Answers.Read(payload, match, play.State, seat.Side) : null;
        if (wish is not null && TryTake(seat.Side, wish))
            return;
        if (answer is not null)
            world.Log($"Room {match.Id}: seat {seat.Number} has no such choice: {answer}");
        TryTake(seat.Side, wish is Choice.Place placing ? Legal.Mend(play.State[seat.Side], placing) : Legal.Least(play.State, seat.Side));
    }

    public void Concede(Seat seat, EndReason reason) => TryTake(seat.Side, new Choice.Concede(reason));

    public void LetComputerPlay(Action onChosen)
    {
        foreach (var seat in match.Seats)
        {
            if (seat.Setup.ComputerLevel is not { } level || !play.State.Awaits(seat.Side) || !thinking.Add(seat.Side))
                continue;
            world.Rooms.Thinker.Think(ComputerPlayer.Prepare(play, seat.Side, level), choice =>
            {
                thinking.Remove(seat.Side);
                // The answer may arrive after the battle was stopped, or after a concession has
                // ended it.
                if (isStopped || !play.State.Awaits(seat.Side))
                    return;
                world.Rooms.Guard(match.Id);
                if (choice is null || !TryTake(seat.Side, choice))
                    TryTake(seat.Side, Legal.Least(play.State, seat.Side));
                onChosen();
            });
        }
    }

    public void Stop() => isStopped = true;

    private bool TryTake(int side, Choice choice)
    {
        if (!play.TryTake(side, choice))
            return false;
        // The count already includes this choice, so the first one is stored under 1.
        Store.AddChoice(match.Id, play.Choices.Count, side, choice);
        return true;
    }
}
