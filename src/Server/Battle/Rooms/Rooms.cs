using System.Text.Json.Nodes;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.Channels;
using Server.State;

namespace Server.Battle;

/// <summary>The lobbies and the battles that are being fought. A person is in one at most. All of it belongs within the database's work.</summary>
internal sealed class Rooms(World world) : IDisposable
{
    private readonly Dictionary<long, IRoom> open = [];

    /// <summary>A battle's profile is about to be sent to a player; other areas add what they know, such as titles, guilds and treasure.</summary>
    public event Action<Match, Player, JsonObject>? Introducing;

    public BattleStore Store { get; } = new(world);

    public Scenarios Scenarios { get; } = new(world);

    public Thinker Thinker { get; } = new(world.Database, world.Log);

    public Spectators Spectators { get; } = new(world);

    /// <summary>The battles in memory: those that somebody attends, and versus battles that wait for a player's return.</summary>
    public IEnumerable<Room> Running => open.Values.OfType<Room>();

    /// <summary>The lobbies and battles in memory.</summary>
    public int Count => open.Count;

    /// <summary>Opens a lobby, whose battle begins once its persons have joined and sent their decks. They give up whatever they were in.</summary>
    /// <param name="seats">By side; only the host's for a private room.</param>
    /// <param name="terms">Its sides are not looked at; without a seed it gets one.</param>
    public Lobby Open(BattleType type, IReadOnlyList<Seat> seats, int? scenarioId = null, Setup? terms = null)
    {
        foreach (var seat in seats.Where(seat => seat.IsPerson))
            Quit(seat.PlayerId!.Value);
        var lobby = new Lobby(world, Arrange(type, seats, scenarioId, terms));
        Add(lobby);
        lobby.Open();
        return lobby;
    }

    /// <summary>A match with its number and seed, for which no room is open yet.</summary>
    public Match Arrange(BattleType type, IReadOnlyList<Seat> seats, int? scenarioId = null, Setup? terms = null)
    {
        terms ??= new Setup();
        return new Match(Store.TakeRoomNumber(), type, seats)
        {
            ScenarioId = scenarioId,
            Terms = terms with { First = new(), Second = new(), Seed = terms.Seed == 0 ? (ulong)world.Random.NextInt64() : terms.Seed },
        };
    }

    /// <summary>Lets a battle go on that waits in the store; any other is left as it is.</summary>
    public void TakeUp(long id)
    {
        if (open.ContainsKey(id) || Store.Find(id) is not { IsRunning: true } stored || Load(stored) is not { } room)
            return;
        Add(room);
        room.Open([]);
    }

    public IRoom? FindInMemory(long id) => open.GetValueOrDefault(id);

    /// <summary>Who has a seat in a lobby or a running battle, without taking it up.</summary>
    public Match? FindMatch(long id) => FindInMemory(id)?.Match ?? (Store.Find(id) is { IsRunning: true } stored ? stored.Match : null);

    /// <summary>The battle that a person is fighting at this moment.</summary>
    public Room? FindRunning(int playerId) => Running.FirstOrDefault(room => room.Match.FindPerson(playerId) is not null);

    /// <summary>A stored battle as far as it has got, to be looked at; nothing goes on in it. Null where it cannot be played again.</summary>
    public Room? Load(StoredBattle stored) =>
        Store.Replay(stored.Match) is { } play ? new Room(world, stored.Match, new RuledBattle(world, stored.Match, play, stored.Results), stored.Step) : null;

    /// <summary>The person leaves their lobby, or gives their battle up.</summary>
    public void Quit(int playerId)
    {
        if (Store.FindCurrent(playerId) is { } current)
            TakeUp(current.Match.Id);
        foreach (var room in open.Values.ToList())
        {
            if (room.Match.FindPerson(playerId) is not { } seat)
                continue;
            Guard(room.Match.Id);
            room.GiveUp(seat);
        }

        Store.Release(playerId);
    }

    /// <summary>To be called before a room changes: if the work then fails, the room is dropped, and comes back as it is stored.</summary>
    public void Guard(long id)
    {
        if (FindInMemory(id) is not { } room)
            return;
        world.Database.OnRollback(() =>
        {
            open.Remove(id);
            room.Abort();
        });
    }

    public void Begin(Match match, IEnumerable<Member> members)
    {
        Store.Add(match);
        var room = new Room(world, match, new RuledBattle(world, match, new Playthrough(match.Setup, world.Tables.Catalogue)), -1);
        Add(room);
        room.Open(members);
    }

    public void Add(IRoom room)
    {
        open[room.Match.Id] = room;
        Guard(room.Match.Id);
    }

    public void Remove(IRoom room)
    {
        if (FindInMemory(room.Match.Id) == room)
            open.Remove(room.Match.Id);
    }

    public JsonObject Introduce(Match match, int readerId)
    {
        var profile = Profiles.Of(world, match);
        Introducing?.Invoke(match, world.Players.Find(readerId)!, profile);
        return profile;
    }

    public void Dispose() => Thinker.Dispose();
}
