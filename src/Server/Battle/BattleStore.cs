using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.State;

namespace Server.Battle;

/// <summary>
/// The battles that go on, and those in the players' histories: each with its match, its choices and the step reached. All else is played again from these.
/// </summary>
internal sealed class BattleStore(World world)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "battles",
            """
            create table room_numbers (last integer not null);
            insert into room_numbers values (100000);

            create table battles (
                id integer primary key,
                type integer not null,
                edition text not null,
                match text not null,
                step integer not null default 0,
                results text,
                started_at text not null,
                ended_at text
            );

            create table battle_choices (
                battle_id integer not null references battles (id),
                number integer not null,
                side integer not null,
                choice text not null,
                primary key (battle_id, number)
            ) without rowid;

            create table battle_seats (
                player_id integer not null references players (id),
                battle_id integer not null references battles (id),
                side integer not null,
                result integer,
                is_current integer not null,
                primary key (player_id, battle_id)
            ) without rowid;
            create index current_battle_seats on battle_seats (player_id) where is_current;
            """),
    ];

    /// <summary>So many battles are in a player's history.</summary>
    private const int HistoryLength = 30;

    /// <summary>A save from before battles were forgotten has thousands. They go a few at a time, so that no battle begins late.</summary>
    private const int MostForgotten = 50;

    private const string Columns = "id, type, match, step, edition, results, started_at, ended_at";

    /// <summary>What has just left a history may still be watched.</summary>
    private static readonly TimeSpan farewell = TimeSpan.FromDays(1);

    private Database Database => world.Database;

    /// <summary>No two rooms ever have the same number, whether a battle comes of them or not. Where damage has cost the last one, the battles tell it.</summary>
    public long TakeRoomNumber()
    {
        Database.Execute("insert into room_numbers select coalesce(max(id), 100000) from battles having not exists (select * from room_numbers)");
        return Database.Query("update room_numbers set last = last + 1 returning last", row => row.GetInt64(0))[0];
    }

    public void Add(Match match)
    {
        ForgetOld();
        Database.Execute(
            "insert into battles (id, type, edition, match, started_at) values ($1, $2, $3, $4, $5)",
            match.Id, (int)match.Type, world.Tables.Catalogue.Edition, BattleJson.Write(match), world.Time.GetServerTime());
        foreach (var seat in match.Seats.Where(seat => seat.PlayerId is not null))
            Database.Execute("insert into battle_seats (player_id, battle_id, side, is_current) values ($1, $2, $3, $4)", seat.PlayerId, match.Id, seat.Side, seat.IsPerson);
    }

    /// <summary>Stores a battle that was played outside any room and has brought nobody anything.</summary>
    public void AddPast(Match match, Playthrough play, DateTime endedAt)
    {
        var outcome = play.State.Outcome!;
        Add(match);
        foreach (var (index, (side, choice)) in play.Choices.Index())
            AddChoice(match.Id, index + 1, side, choice);
        End(match.Id, outcome, Envelopes.Write(match.BySeat(seat => Settlement.Describe(outcome, seat))));
        Database.Execute("update battles set step = $2, started_at = $3, ended_at = $3 where id = $1", match.Id, play.Moments.Count - 1, endedAt);
        Database.Execute("update battle_seats set is_current = 0 where battle_id = $1", match.Id);
    }

    public void AddChoice(long id, int number, int side, Choice choice) =>
        Database.Execute("insert into battle_choices values ($1, $2, $3, $4)", id, number, side, BattleJson.Write(choice));

    public void SetStep(long id, int step) => Database.Execute("update battles set step = $2 where id = $1", id, step);

    public void End(long id, Outcome outcome, JsonNode results)
    {
        Database.Execute("update battles set results = $2, ended_at = $3 where id = $1", id, results.ToJsonString(), world.Time.GetServerTime());
        foreach (var side in BattleState.Sides)
            Database.Execute("update battle_seats set result = $3 where battle_id = $1 and side = $2", id, side, (int)Settlement.ResultOf(outcome, side));
    }

    /// <summary>The player knows that their battle is over, or has no more to do with it.</summary>
    public void Release(int playerId) => Database.Execute("update battle_seats set is_current = 0 where player_id = $1 and is_current", playerId);

    public StoredBattle? Find(long id) => Query("battles where id = $1", id).SingleOrDefault();

    /// <summary>The battle that the player is in, or whose end they have missed.</summary>
    public StoredBattle? FindCurrent(int playerId) =>
        Query("battle_seats join battles on id = battle_id where player_id = $1 and is_current", playerId).SingleOrDefault();

    /// <summary>The player's last finished battles, the newest first, without those that are no longer known in full.</summary>
    public IEnumerable<(StoredBattle Battle, BattleResult Result)> FindHistory(int playerId) => Database.Query(
        $"select {Columns}, result from battle_seats join battles on id = battle_id where player_id = $1 and result is not null order by battle_id desc limit $2",
        row => (Battle: Read(row), (BattleResult)row.GetInt32(8)),
        playerId, HistoryLength).Where(entry => entry.Battle.Match.Seats.Count > 0);

    /// <summary>Plays a stored battle again, as far as it has got. Null where the rules have changed so that it could not go this way today.</summary>
    public Playthrough? Replay(Match match)
    {
        var battle = new Playthrough(match.Setup, world.Tables.Catalogue);
        var choices = Database.Query("select side, choice from battle_choices where battle_id = $1 order by number", row => (row.GetInt32(0), row.GetString(1)), match.Id);
        foreach (var (side, choice) in choices)
        {
            if (TryRead<Choice>(choice, match.Id) is { } made && battle.TryTake(side, made))
                continue;
            world.Log($"Battle {match.Id} does not allow its stored choice {choice}.");
            return null;
        }

        return battle;
    }

    private void ForgetOld()
    {
        var old = Database.Query(
            """
            select id from battles where started_at < $1 and id not in (
                select battle_id from (
                    select battle_id, is_current, row_number() over (partition by player_id order by result is null, battle_id desc) as place
                    from battle_seats join players on players.id = player_id where not is_resident)
                where is_current or place <= $2)
            limit $3
            """,
            row => row.GetInt64(0),
            world.Time.GetServerTime() - farewell, HistoryLength, MostForgotten);
        foreach (var id in old.Where(id => world.Rooms.FindInMemory(id) is null))
        {
            Database.Execute("delete from battle_seats where battle_id = $1", id);
            Database.Execute("delete from battle_choices where battle_id = $1", id);
            Database.Execute("delete from battles where id = $1", id);
        }
    }

    private List<StoredBattle> Query(string source, params ReadOnlySpan<object?> values) => Database.Query($"select {Columns} from {source}", Read, values);

    /// <summary>Of a match that is written in an older form, only the number and type are known.</summary>
    private StoredBattle Read(SqliteDataReader row)
    {
        var (id, type) = (row.GetInt64(0), (BattleType)row.GetInt32(1));
        var match = TryRead<Match>(row.GetString(2), id);
        return new StoredBattle(
            match ?? new Match(id, type, []),
            row.GetInt32(3),
            match is not null && row.GetString(4) == world.Tables.Catalogue.Edition,
            row.IsDBNull(5) ? null : TryRead<JsonNode>(row.GetString(5), id),
            row.GetDateTime(6),
            row.IsDBNull(7) ? null : row.GetDateTime(7));
    }

    private T? TryRead<T>(string text, long id)
        where T : class
    {
        try
        {
            return BattleJson.Read<T>(text);
        }
        catch (JsonException error)
        {
            world.Log($"Battle {id} cannot be read: {error.Message}");
            return null;
        }
    }
}
