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

    /// <summary>For so long a spectator who is not connected keeps their place.</summary>
    private static readonly TimeSpan timeToReturn = TimeSpan.FromSeconds(30);

    private readonly Dictionary<int, Viewing> viewings = [];

    public Match? FindWatched(int playerId) => viewings.GetValueOrDefault(playerId)?.Room.Match;

    /// <summary>Lets a player watch from a side, if there is such a battle to be seen; whether they may is for the caller to say.</summary>
    public bool TryAdmit(int playerId, long roomId, int side)
    {
        if (FindRoom(roomId) is not { } room)
            return false;
        AwaitReturn(playerId, viewings[playerId] = new Viewing(room, side));
        return true;
    }

    public bool Admits(Member newcomer) => viewings.ContainsKey(newcomer.PlayerId);

    public void OnJoined(Member member)
    {
        var viewing = viewings[member.PlayerId];
        viewing.Member = member;
        viewing.Expiry?.Dispose();
        Tell(member, viewing, ActionCode.WatchingConnect);
    }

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

            // A game may ask twice after the same message. One that comes back after a lost connection says itself where it is.
            case ActionCode.WatchingNextResponse when payload.FindNumber("transaction_id") is { } seen and >= Narrator.StartId and < int.MaxValue && seen == (viewing.LastId ?? seen):
                Show(member, viewing, (int)seen + 1);
                break;
            case ActionCode.WatchingTerminate:
                viewings.Remove(member.PlayerId);
                break;
        }
    }

    public void OnLeft(Member member)
    {
        if (!viewings.TryGetValue(member.PlayerId, out var viewing) || viewing.Member != member)
            return;
        viewing.LastId = null;
        AwaitReturn(member.PlayerId, viewing);
    }

    private void AwaitReturn(int playerId, Viewing viewing) => viewing.Expiry = world.Timers.After(timeToReturn, () =>
    {
        if (viewings.GetValueOrDefault(playerId) == viewing)
            viewings.Remove(playerId);
    });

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

        var seat = room.Match.Seats[viewing.Side];
        var narrator = new Narrator(world, room.Match, room.Battle, seat, member.PlayerId);
        member.Send(id == Narrator.StartId ? narrator.Start() : id == Narrator.ReadyId ? narrator.OpponentReady() : narrator.Step(step));
        viewing.LastId = id;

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

        /// <summary>The last message that was sent on this connection.</summary>
        public int? LastId { get; set; }

        public Member? Member { get; set; }

        public IDisposable? Expiry { get; set; }
    }
}
