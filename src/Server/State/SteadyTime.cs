using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>
/// The server's one source of time, which never goes back by days. While the machine's clock is behind what was shown before, whole days are added to it:
/// it stays on the latest day, and each new day of the machine is the next day of the game. So nothing that is stored has to move.
/// </summary>
internal sealed class SteadyTime(TimeProvider machine) : TimeProvider
{
    public static readonly Migration[] Migrations =
    [
        new(
            "clock",
            """
            create table clock (id integer primary key, latest text not null);
            insert into clock select 1, latest from (select max(content ->> 'SeenAt') latest from documents where name = 'profile' and json_valid(content)) where latest is not null;
            """),
        // Nothing reads this table any more.
        new(
            "clock/left",
            """
            create table clock_left (latest text not null);
            insert into clock_left select latest from clock where id > 1;
            delete from clock where id > 1;
            """),
        new("clock/steady", "alter table clock add column added integer not null default 0"),
    ];

    /// <summary>The least that is ever shown. The game is younger, so whoever played in that month did so on a clock without a battery.</summary>
    private static readonly DateTime firstDay = new(2026, 1, 1);

    /// <summary>How far the machine's clock may go back by itself: midnight, or another system's idea of the time zone, sends nobody to another day.</summary>
    private static readonly TimeSpan tolerance = TimeSpan.FromHours(16);

    private const string Stored = "select latest, added from clock";

    private readonly Lock gate = new();
    private DateTime latest = firstDay;
    private int added;

    public override TimeZoneInfo LocalTimeZone => machine.LocalTimeZone;

    public override long TimestampFrequency => machine.TimestampFrequency;

    public override DateTimeOffset GetUtcNow()
    {
        var now = machine.GetUtcNow();
        lock (gate)
        {
            var behind = (latest.Date - now.Date).Days;
            var hasJumpedBack = (latest - now.DateTime - tolerance).TotalDays >= added;
            added = behind <= 0 ? 0 : hasJumpedBack ? behind : Math.Min(added, behind + 1);
            now = now.AddDays(added);
            if (now.DateTime > latest)
                latest = now.DateTime;
            return now;
        }
    }

    public override long GetTimestamp() => machine.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) => machine.CreateTimer(callback, state, dueTime, period);

    /// <summary>Reads what a save says of the time, as it would be loaded.</summary>
    public static void ReadAll(SqliteConnection save) => save.Query(Stored, Read);

    /// <summary>Goes on from the latest time that a save has seen.</summary>
    public void Continue(Database database)
    {
        foreach (var stored in database.Query(Stored, Read))
        {
            lock (gate)
            {
                if (stored.Latest >= latest)
                    (latest, added) = stored;
            }
        }
    }

    /// <summary>Belongs at the beginning of a piece of work, before it has stored anything. It is enough to know the hour.</summary>
    public void Save(Database database)
    {
        GetUtcNow();
        var changes = database.Execute(
            """
            insert into clock (id, latest, added) values (1, $1, $2) on conflict do update set latest = excluded.latest, added = excluded.added
                where added <> excluded.added or substr(latest, 1, 13) <> substr(excluded.latest, 1, 13)
            """,
            latest, added);

        // Their first week begins once the clock is right, or the offers for new players would have ended.
        if (changes > 0 && added == 0)
            database.Execute("update players set registered_at = $1 where registered_at < $2 and not is_resident", latest, firstDay.AddMonths(1));
    }

    private static (DateTime Latest, int Added) Read(SqliteDataReader row) => (row.GetDateTime(0), row.GetInt32(1));
}
