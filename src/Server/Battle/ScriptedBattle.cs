using System.Text.Json;

namespace Server.Battle;

/// <summary>A battle that goes by a list. Each message waits for the answers to the one before, which have to be the right ones.</summary>
public sealed class ScriptedBattle(IEnumerable<BattleMessage> script) : IBattle
{
    private readonly Queue<BattleMessage> script = new(script);
    private readonly HashSet<Seat> awaited = [];
    private BattleMessage? current;
    private volatile bool isOver;

    /// <summary>Whether everything has been told and answered.</summary>
    public bool IsOver => isOver;

    object IBattle.Describe(Seat seat) => new
    {
        user_id = seat.Number,
        open_id = seat.OpenId,
        sp = 5,
        online = true,
        next_sp = 5,
        life = 5,
        element_levels = new Dictionary<string, int> { ["0"] = 0, ["1"] = 0, ["2"] = 0, ["3"] = 0 },
        deck = new { vanish = Array.Empty<int>(), shields = Array.Empty<object>(), hand = Array.Empty<bool>(), cemetery = Array.Empty<int>(), cards = Array.Empty<object>() },
        field_position = new { },
        variables = new { },
    };

    void IBattle.Begin(Room room) => GoOn(room);

    void IBattle.OnMessage(Room room, Seat seat, int actionCode, JsonElement payload)
    {
        if (actionCode != current?.Answer || !awaited.Remove(seat))
            throw room.Refuse($"{seat.Name} sends {actionCode}, where {current?.Answer} from {awaited.Count} players answers {current?.Code}");
        if (awaited.Count == 0)
            GoOn(room);
    }

    private void GoOn(Room room)
    {
        while (script.TryDequeue(out current))
        {
            room.Send(current);
            if (current.Answer is null)
                continue;
            awaited.UnionWith(room.Seats.Where(seat => !seat.IsComputer));
            return;
        }

        isOver = true;
    }
}
