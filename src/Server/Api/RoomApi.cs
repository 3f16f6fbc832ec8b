/*
 * Lists and opens battles against the computer, and brings a player back into a battle or out of
 * it. OpenScenario and Reconnect answer with DescribeEntry, which holds what is needed to join the
 * room, with a token issued for the calling player. TellCurrent and GiveUp answer with Describe,
 * which tells only how things stand. The room id that TellCurrent gives for a running battle is
 * what Reconnect takes.
 */
using Server.Battle;
using Server.Tutorials;

namespace Server.Api;

/// <summary>The ways into a battle against the computer, back into any battle, and out of it.</summary>
internal static class RoomApi
{
    /// <summary>
    /// These numbers go out as battle_status, so changing one changes what a game is told.
    /// </summary>
    private enum BattleStatus
    {
        None = 0,
        Battle = 1,
        Ended = 2,
    }

    public static void AddTo(ApiRoutes api)
    {
        api.Add("free_battle_solo/index", ListSoloBattles);
        api.Add("room/scenario/{id}", OpenScenario);
        api.Add("room/current", TellCurrent);
        api.Add<RoomNumber>("room/reconnect", Reconnect);
        api.Add("room/giveup", GiveUp);
        api.AddGet("room/destroy", GiveUp);
    }

    /// <summary>What a game needs to join a room; an answer may add keys to it.</summary>
    public static Dictionary<string, object?> DescribeEntry(Call call, Match match) => new()
    {
        ["room_id"] = match.Id,
        ["url"] = call.SocketAddress,
        ["token"] = call.World.Channels.IssueToken(call.Player.Id),
        ["battle_type"] = (int)match.Type,
        ["battle_scenario_id"] = match.ScenarioId,
    };

    /// <summary>
    /// free_battle_id is only the place in this list, from 1, and shifts when the list changes. The
    /// id that room/scenario takes is battle_scenario_id.
    /// </summary>
    private static object ListSoloBattles(Call call) => new
    {
        freeBattles = Scenarios.All.Where(scenario => scenario.Type == BattleType.Free).Select((scenario, index) => new
        {
            free_battle_id = index + 1,
            level = scenario.Setup.Second.ComputerLevel,
            name = call.Player.Choose(scenario.Name),
            description = call.Player.Choose(scenario.Description),
            clear = call.Load<Clears>().Scenarios.Contains(scenario.Id),
            battle_scenario_id = scenario.Id,
            rewards = call.World.Ledger.Describe(call.Player, scenario.Rewards),
        }),
    };

    private static object OpenScenario(Call call)
    {
        var scenarios = call.World.Rooms.Scenarios;
        var scenario = scenarios.Find(call.Number("id")) ?? throw new Refusal("そのバトルはありません。", "There is no such battle.");
        var match = scenarios.Open(call.Player, scenario).Match;
        var entry = DescribeEntry(call, match);
        entry["deck_select"] = match.Seats[0].NeedsDeck ? 1 : 0;
        // Without guide steps, and for the first lessons, the key is left out altogether rather
        // than sent empty.
        if (scenario is { Guide.Count: > 0, Id: not FirstLessons.ScenarioId })
            entry["instructions"] = Guide.WriteWithEnd(scenario, call.Tables.Catalogue).Select(step => step.Describe());
        return entry;
    }

    /// <summary>A battle that has ended without the player, or that today's rules cannot play on, is told as ended once.</summary>
    private static object TellCurrent(Call call)
    {
        var store = call.World.Rooms.Store;
        if (store.FindCurrent(call.Player.Id) is not { } current)
            return Describe(null, BattleStatus.None);
        // A match that is not playable is not replayed. With no play, even a match still marked as
        // running is told as ended.
        var play = current.IsPlayable ? store.Replay(current.Match) : null;
        if (current.IsRunning && play is not null)
            return Describe(current.Match, BattleStatus.Battle);
        // Releasing is what makes the end be told once, so it must not happen on the path above,
        // where the battle goes on.
        store.Release(call.Player.Id);
        var end = current.Match.FindPerson(call.Player.Id) is { } seat ? call.Player.Choose(MissedEnd.Tell(current, play, seat)) : null;
        return new Answer(Describe(current.Match, BattleStatus.Ended), Message: end);
    }

    /// <summary>
    /// A match that is not found and one in which the player has no seat are refused alike, so
    /// knowing a room's number is not enough to enter it.
    /// </summary>
    private static object Reconnect(Call call, RoomNumber request) =>
        call.World.Rooms.FindMatch(request.RoomId) is { } match && match.FindPerson(call.Player.Id) is not null
            ? DescribeEntry(call, match)
            : throw new Refusal("このバトルはすでに終了しています。", "This battle is over.");

    /// <summary>
    /// The request names no room: the player's id alone tells Quit what to leave.
    /// </summary>
    private static object GiveUp(Call call)
    {
        call.World.Rooms.Quit(call.Player.Id);
        return Describe(null, BattleStatus.None);
    }

    /// <summary>
    /// Without a match room_id is null, while type and scenario fall back to 0. The state is in
    /// battle_status; status itself is 0 in each case.
    /// </summary>
    private static object Describe(Match? match, BattleStatus status) => new
    {
        status = 0,
        room_id = match?.Id,
        battle_status = (int)status,
        battle_type = (int?)match?.Type ?? 0,
        battle_scenario_id = match?.ScenarioId ?? 0,
    };

    private sealed record RoomNumber(long RoomId);
}
