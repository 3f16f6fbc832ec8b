/*
 * Lists battles to watch and past battles to replay, and lets the player into either. Watch and
 * Replay each find the match and check that the player may see it, then both end in Admit, which
 * registers the spectator and describes the entry. Whatever cannot be seen is refused with the
 * same answer from Gone.
 */
using Server.Battle;
using Server.State;

namespace Server.Api;

/// <summary>The battles that a player can look at: those of others while they go on, and their own afterwards.</summary>
internal static class WatchingApi
{
    private const int BattleIsGone = 710001;
    private const int ListedBattles = 20;

    public static void AddTo(ApiRoutes api)
    {
        api.Add("room/watchable", ListBattles);
        api.Add<Watching>("room/watch", Watch);
        api.Add("battle_history/index", ListHistory);
        api.Add<Replaying>("room/replay", Replay);
    }

    private static object ListBattles(Call call)
    {
        var arena = call.World.Arena;
        // The limit counts after the filter, so battles the player may not watch take up none of
        // the 20 places. An exhibition's start comes from Exhibitions, and any other battle must
        // be in the store. Each seat of a listed battle needs a known player.
        return new
        {
            battles = arena.Battles.Where(match => MayWatch(call, match)).Take(ListedBattles).Select(match => new
            {
                battle_type = (int)match.Type,
                start_date = (arena.Exhibitions.FindStart(match) ?? call.World.Rooms.Store.Find(match.Id)!.StartedAt).WithOffset(),
                room_id = match.Id,
                users = match.Seats.Select(seat => Describe(call, call.Players.Find(seat.PlayerId!.Value)!)).ToList(),
            }).ToList(),
        };
    }

    /// <summary>A spectator lags behind the battle, so one who has lost the connection may come back even after its end.</summary>
    private static object Watch(Call call, Watching request)
    {
        // The match the player is already watching is added to the running ones, and it can be
        // null, hence the null check in the comparison. MayWatch still applies to it.
        var match = call.World.Arena.Battles.Append(call.World.Rooms.Spectators.FindWatched(call.Player.Id)).FirstOrDefault(match => match?.Id == request.RoomId);
        if (match is null || !MayWatch(call, match))
            throw Gone();
        call.World.Arena.Exhibitions.Play(match);
        return Admit(call, match, request.TargetOpenId);
    }

    private static object ListHistory(Call call) => new
    {
        histories = call.World.Rooms.Store.FindHistory(call.Player.Id).Select(entry =>
        {
            var (battle, match) = (entry.Battle, entry.Battle.Match);
            // A seat without a player id also differs from the player's own, so an opponent who is
            // no player is found too. A match without any other seat would throw here.
            var opponent = match.Seats.First(seat => seat.PlayerId != call.Player.Id);
            return new
            {
                open_id = opponent.OpenId,
                name = call.Player.Choose(opponent.Name),
                level = opponent.Level,
                plate_id = opponent.PlateId,
                battle_type = (int)match.Type,
                battle_result = (int)entry.Result,
                replay_id = HasReplay(battle) ? match.Id : (long?)null,
                created_at = battle.EndedAt!.Value.WithOffset(),
            };
        }).ToList(),
    };

    /// <summary>
    /// A replay is open only to those who sat in the battle, and only under the same condition by
    /// which ListHistory gives out a replay_id.
    /// </summary>
    private static object Replay(Call call, Replaying request) =>
        call.World.Rooms.Store.Find(request.ReplayId) is { } battle && HasReplay(battle) && battle.Match.FindPerson(call.Player.Id) is not null
            ? Admit(call, battle.Match, request.TargetOpenId)
            : throw Gone();

    /// <summary>Lessons, puzzles and the story would lack what is said and shown around their steps.</summary>
    private static bool HasReplay(StoredBattle battle) => battle is { IsPlayable: true, EndedAt: not null, Match.Type: >= BattleType.Free };

    /// <summary>
    /// Players are kept out of watching their own battle while it goes on; for them there is
    /// Replay.
    /// </summary>
    private static bool MayWatch(Call call, Match match) => call.World.Arena.IsPublic(match) && match.FindPerson(call.Player.Id) is null;

    private static object Admit(Call call, Match match, string targetOpenId)
    {
        var spectators = call.World.Rooms.Spectators;
        // The target is the seat whose side is watched. Seats without a player id are passed over,
        // so only a player can be followed.
        var target = match.Seats.FirstOrDefault(seat => seat.PlayerId is not null && seat.OpenId == targetOpenId) ?? throw Gone();
        // Coming back to the match already being watched does not count as another deed. The
        // comparison has to stand before TryAdmit, which deals with the same record of who watches
        // what.
        if (spectators.FindWatched(call.Player.Id)?.Id != match.Id)
            call.Did(DeedKind.BattleWatched);
        if (!spectators.TryAdmit(call.Player.Id, match.Id, target.Side))
            throw Gone();
        var entry = RoomApi.DescribeEntry(call, match);
        // The entry is made for the caller, and these keys then name the watched player, so that
        // it points to the target's seat.
        entry["user_id"] = target.Number;
        entry["TargetOpenId"] = target.OpenId;
        entry["TargetUserId"] = target.Key;
        return entry;
    }

    private static object Describe(Call call, Player player)
    {
        var standing = call.World.Community.Rankings.UpdatePoints(player);
        return new
        {
            open_id = player.OpenId,
            plate_id = player.PlateId,
            name = player.Name,
            level = player.Level,
            grade = standing.Grade,
            grade_level = standing.GradeLevel,
            ration_point = standing.Rating,
            battle_point = standing.BattlePoint,
        };
    }

    private static Refusal Gone() => new(BattleIsGone, new Phrase("このバトルは見られません。", "This battle cannot be watched."));

    private sealed record Watching(long RoomId, string TargetOpenId);

    private sealed record Replaying(long ReplayId, string TargetOpenId);
}
