using System.Text.Json;
using Server.Battle.Wire;
using Server.Channels;
using Server.State;

namespace Server.Battle;

/// <summary>
/// Topics "watcher:…". Whoever watches a battle, live or as a replay, is on one of their own. They see it from its beginning, ask for each next message
/// when they have seen the last, and never get ahead of its players.
/// </summary>
internal sealed class Spectators(World world) : ITopic
{
    private const int PendingMilliseconds = 1000;

    private readonly Dictionary<int, Viewing> viewings = [];

    /// <summary>Lets a player watch from a side; whether they may is for the caller to say.</summary>
    /// <param name="goesOn">They have lost the connection and keep their place.</param>
    /// <returns>The seat that they watch from; none where there is no such battle to be seen.</returns>
    public Seat? Admit(int playerId, long roomId, int side, bool goesOn = false)
    {
        if (goesOn && viewings.TryGetValue(playerId, out var known) && known.Room.Match.Id == roomId)
            return known.Room.Match.Seats[side];
        if (FindRoom(roomId) is not { } room)
            return null;
        viewings[playerId] = new Viewing(room, side);
        return room.Match.Seats[side];
    }

    public bool Admits(Member newcomer, JsonElement parameters) => viewings.ContainsKey(newcomer.PlayerId);

    public void OnJoined(Member member) => Tell(member, viewings[member.PlayerId], ActionCode.WatchingConnect);

    public void OnMessage(Member member, JsonElement payload)
    {
        if (!viewings.TryGetValue(member.PlayerId, out var viewing))
            return;
        switch (payload.FindNumber("action_code"))
        {
            case ActionCode.WatchingInitialResponse:
                Tell(member, viewing, ActionCode.WatchingInitialResponse);
                Show(member, viewing, Narrator.StartId);
                break;

            // A game may ask twice after the same message; after a lost connection it may have missed the last.
            case ActionCode.WatchingNextResponse when payload.FindNumber("transaction_id") is { } seen && (seen == viewing.LastId || (viewing.HasRejoined && seen == viewing.LastId - 1)):
                Show(member, viewing, (int)seen + 1);
                break;
            case ActionCode.WatchingTerminate:
                viewings.Remove(member.PlayerId);
                break;
        }
    }

    public void OnLeft(Member member)
    {
        if (viewings.TryGetValue(member.PlayerId, out var viewing))
            viewing.HasRejoined = true;
    }

    private Room? FindRoom(long id) => world.Rooms.FindInMemory(id) as Room ?? (world.Rooms.Store.Find(id) is { IsPlayable: true } stored ? world.Rooms.Load(stored) : null);

    private void Show(Member member, Viewing viewing, int id)
    {
        // The room may have been dropped and taken up again since.
        if (Narrator.StepOf(id) > viewing.Room.Step && !viewing.Room.IsOver)
            viewing.Room = FindRoom(viewing.Room.Match.Id) ?? viewing.Room;
        var room = viewing.Room;
        var step = Narrator.StepOf(id);
        if (step > room.Step)
        {
            Tell(member, viewing, ActionCode.WatchingPending);
            return;
        }

        var narrator = new Narrator(world, room.Match, room.Battle, room.Match.Seats[viewing.Side]);
        member.Send(id == Narrator.StartId ? narrator.Start() : id == Narrator.ReadyId ? narrator.OpponentReady() : narrator.Step(step));
        viewing.LastId = id;
        viewing.HasRejoined = false;

        // What has no answer gives the game no reason to ask on.
        if (step >= 0 && step < room.Step && room.Battle.Tell(step).Answer is null)
            Show(member, viewing, id + 1);
    }

    private void Tell(Member member, Viewing viewing, int code) =>
        member.Send(Envelopes.Make(world.Time, code, viewing.Room.Match.Seats[viewing.Side], body: new { wait_milliseconds = PendingMilliseconds }));

    private sealed class Viewing(Room room, int side)
    {
        public Room Room { get; set; } = room;

        public int Side => side;

        public int LastId { get; set; }

        public bool HasRejoined { get; set; }
    }
}
