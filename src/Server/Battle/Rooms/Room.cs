using System.Text.Json;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.Channels;
using Server.State;

namespace Server.Battle;

/// <summary>
/// Where a battle is held. The room shows it step by step, each to all persons, and waits for their answers; it takes back those who have
/// lost the connection and, in versus battles, keeps the time.
/// </summary>
internal sealed class Room : IRoom
{
    private const int HeartbeatSeconds = 5;
    private const int Emotes = 8;
    private const int EmotesPerTurn = 10;

    private readonly World world;
    private readonly Dictionary<int, Attendee> attendees = [];
    private readonly HashSet<int> awaited = [];
    private readonly TimeKeeper? timeKeeper;

    /// <param name="step">The last one that was sent; -1 for a new battle.</param>
    public Room(World world, Match match, IBattle battle, int step)
    {
        this.world = world;
        Match = match;
        Battle = battle;
        Step = step;
        if (match.IsVersus && !IsOver)
            timeKeeper = new TimeKeeper(world.Timers, side => Guarded(() => Skip(Match.Seats[side])), side => Guarded(() => End(Match.Seats[side], EndReason.TimeUp)));
    }

    public Match Match { get; }

    public IBattle Battle { get; }

    /// <summary>The one that the games are playing.</summary>
    public int Step { get; private set; }

    public bool IsOver => Battle.IsDecided && Step == Battle.Count - 1;

    /// <summary>Begins with those who have waited in the lobby, or goes on from the store with nobody there yet.</summary>
    public void Open(IEnumerable<Member> members)
    {
        foreach (var member in members)
            member.Send(Attend(member, Match.FindPerson(member.PlayerId)!).Narrator.Start());
        foreach (var absent in Match.Persons.Where(seat => !IsOnline(seat)))
            timeKeeper?.Leave(absent.Side);
        if (Step >= 0)
            Await(Battle.Tell(Step));
        GoOn();
    }

    public void Enter(Member member, Seat seat)
    {
        var attendee = Attend(member, seat);
        attendee.IsLoaded = true;
        var isAnswered = Battle.HasChosen(Step, seat.Side) || (!awaited.Contains(seat.Side) && Battle.Tell(Step).Answer is not null);
        member.Send(attendee.Narrator.Resume(Step, isAnswered, IsOnline));
        timeKeeper?.Return(seat.Side);
        if (!isAnswered)
            timeKeeper?.AwaitAgain(seat.Side, Battle.TimeToChoose(Step, seat.Side));
        TellOthers(seat, ClientStatus.Ready);
    }

    public void Exit(Member member)
    {
        if (FindAttendee(member) is not { Narrator.Seat: var seat })
            return;
        attendees.Remove(seat.Side);
        TellOthers(seat, ClientStatus.Disconnected);
        timeKeeper?.Leave(seat.Side);

        // A solo battle waits in the store for as long as it takes.
        if (timeKeeper is null)
            Close();
    }

    public void Receive(Member member, Seat seat, int code, JsonElement payload)
    {
        if (FindAttendee(member) is not { } attendee)
            return;
        switch (code)
        {
            case ActionCode.BattleReady:
                ShowBeginning(attendee);
                break;
            case ActionCode.CheckHeartbeat:
                var beat = new { online = true, interval = HeartbeatSeconds, player_online = Match.BySeat(IsOnline) };
                member.Send(Envelopes.Make(world.Time, code, seat, body: beat));
                break;
            case ActionCode.Emote:
                PassEmote(attendee, payload.FindNumber("emote_id"));
                break;
            case ActionCode.GiveUp:
                GiveUp(seat);
                break;
            case ActionCode.GameStart or ActionCode.RequestDisconnect:
                break;
            default:
                TakeAnswer(seat, code, payload);
                break;
        }
    }

    public void GiveUp(Seat seat) => End(seat, EndReason.GivenUp);

    public void Abort()
    {
        foreach (var attendee in attendees.Values)
            attendee.Member.Send(Envelopes.Make(world.Time, ActionCode.RequestRerendering, attendee.Narrator.Seat));
        Close();
    }

    private Attendee Attend(Member member, Seat seat) => attendees[seat.Side] = new Attendee(member, new Narrator(world, Match, Battle, seat, member.PlayerId));

    /// <summary>A player's earlier connection may still be on the topic; only the newest counts.</summary>
    private Attendee? FindAttendee(Member member) => attendees.Values.FirstOrDefault(attendee => attendee.Member == member);

    private bool IsOnline(Seat seat) => !seat.IsPerson || attendees.ContainsKey(seat.Side);

    /// <summary>A game that is still loading would drop the steps, so it gets them when it is ready.</summary>
    private void ShowBeginning(Attendee attendee)
    {
        if (attendee.IsLoaded)
            return;
        attendee.IsLoaded = true;
        attendee.Member.Send(attendee.Narrator.OpponentReady());
        for (var step = 0; step <= Step; step++)
            attendee.Member.Send(attendee.Narrator.Step(step));
        timeKeeper?.Await(attendee.Narrator.Seat.Side, Battle.TimeToChoose(Step, attendee.Narrator.Seat.Side));
    }

    private void PassEmote(Attendee sender, long? emote)
    {
        if (emote is not (>= 1 and <= Emotes) || ++sender.Emotes > EmotesPerTurn)
            return;
        foreach (var attendee in attendees.Values.Where(attendee => attendee.IsLoaded))
            attendee.Member.Send(Envelopes.Make(world.Time, ActionCode.Emote, sender.Narrator.Seat, body: new { emote_id = emote }));
    }

    private void TakeAnswer(Seat seat, int code, JsonElement payload)
    {
        // Late and repeated answers are daily life on a socket.
        if (payload.FindNumber("transaction_id") != Narrator.IdOf(Step) || !awaited.Contains(seat.Side))
            return;
        if (Battle.Tell(Step) is var message && code != message.Answer)
        {
            world.Log($"Room {Match.Id}: seat {seat.Number} answers {message.Code} with {code}");
            return;
        }

        timeKeeper?.Answer(seat.Side);
        Take(seat, payload);
    }

    /// <summary>Goes on without the player's answer. A game that has not shown a step in time no longer has the right board, and builds its battle anew.</summary>
    private void Skip(Seat seat)
    {
        if (Battle.TimeToChoose(Step, seat.Side) is null && attendees.TryGetValue(seat.Side, out var attendee) && attendee.IsLoaded)
            attendee.Member.Send(Envelopes.Make(world.Time, ActionCode.RequestRerendering, seat));
        Take(seat, null);
    }

    private void Take(Seat seat, JsonElement? answer)
    {
        if (!awaited.Remove(seat.Side))
            return;
        Battle.Take(Step, seat, answer);
        if (awaited.Count > 0 && attendees.TryGetValue(seat.Side, out var attendee))
            attendee.Member.Send(attendee.Narrator.Wait(Step));
        GoOn();
    }

    /// <summary>What was decided but not yet shown is skipped.</summary>
    private void End(Seat seat, EndReason reason)
    {
        Battle.Concede(seat, reason);
        if (Battle.IsDecided && !IsOver)
            Show(Battle.Count - 1);
    }

    private void GoOn()
    {
        while (awaited.Count == 0 && Step + 1 < Battle.Count)
            Show(Step + 1);
        Battle.LetComputerPlay(GoOn);
    }

    private void Show(int step)
    {
        Step = step;
        Battle.Reach(step);
        var message = Battle.Tell(step);
        foreach (var attendee in attendees.Values)
        {
            if (message.Code == ActionCode.PlacingStart)
                attendee.Emotes = 0;
            if (attendee.IsLoaded)
                attendee.Member.Send(attendee.Narrator.Step(step));
        }

        Await(message);
        if (IsOver)
            Finish();
    }

    private void Await(BattleMessage message)
    {
        awaited.Clear();
        foreach (var seat in Match.Persons.Where(seat => message.Answer is not null && !Battle.HasChosen(Step, seat.Side)))
        {
            awaited.Add(seat.Side);
            timeKeeper?.Await(seat.Side, Battle.TimeToChoose(Step, seat.Side));
        }
    }

    /// <summary>Whoever has not seen the result keeps the battle as their current one, and is told at the next look that it has ended.</summary>
    private void Finish()
    {
        foreach (var attendee in attendees.Values)
        {
            if (attendee.IsLoaded)
                world.Rooms.Store.Release(attendee.Member.PlayerId);
            else
                attendee.Member.Send(Envelopes.Make(world.Time, ActionCode.RoomDataLost, attendee.Narrator.Seat));
        }

        Close();
    }

    private void Close()
    {
        Battle.Stop();
        timeKeeper?.Dispose();
        world.Rooms.Remove(this);
    }

    private void TellOthers(Seat seat, ClientStatus status)
    {
        if (attendees.TryGetValue(Match.OpponentOf(seat).Side, out var other))
            other.Member.Send(Envelopes.Make(world.Time, ActionCode.Disconnect, seat, status));
    }

    private void Guarded(Action work)
    {
        world.Rooms.Guard(Match.Id);
        work();
    }

    private sealed record Attendee(Member Member, Narrator Narrator)
    {
        /// <summary>Their game has the battle's scene and takes steps.</summary>
        public bool IsLoaded { get; set; }

        public int Emotes { get; set; }
    }
}
