using System.Globalization;
using System.Text.RegularExpressions;

namespace Server.State;

/// <summary>
/// Notices that the machine's clock was ahead, as with a wrong year, and has been put right. All that was stored meanwhile then comes back to the present;
/// otherwise gifts, missions and boxes would wait for that year.
/// </summary>
internal sealed partial class ClockWatch(Database database, TimeProvider time)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "clock",
            """
            create table clock (id integer primary key, latest text not null);
            insert into clock select 1, latest from (select max(content ->> 'SeenAt') latest from documents where name = 'profile' and json_valid(content)) where latest is not null;
            """),

        // The dates that the clock came back from. At first they lay in the table above, of which older servers expect one row.
        new(
            "clock/left",
            """
            create table clock_left (latest text not null);
            insert into clock_left select latest from clock where id > 1;
            delete from clock where id > 1;
            """),
    ];

    /// <summary>Whoever plays around midnight, or in another time zone, is not sent back a day.</summary>
    private static readonly TimeSpan tolerance = TimeSpan.FromDays(1);

    /// <summary>A clock that shows an earlier day than the game's first has lost its battery. It will be put right again, and nothing that is stored has to move for it.</summary>
    private static readonly DateTime firstDay = new(2026, 1, 1);

    private static readonly TimeSpan precision = TimeSpan.FromHours(1);

    /// <summary>For what is no plain moment, such as the terms of rankings.</summary>
    public event Action? CameBack;

    /// <summary>The date that the clock came back from is there again: it was right then, and has been behind since.</summary>
    public event Action? Returned;

    /// <summary>The date says nothing, so nothing can be set to end by it.</summary>
    public bool IsLost => time.GetServerTime() < firstDay;

    /// <summary>Belongs at the beginning of a piece of work, before it has loaded anything.</summary>
    public void Look()
    {
        var now = time.GetServerTime();
        var latest = database.Query("select latest from clock", row => row.GetDateTime(0)).SingleOrDefault();
        if (IsLost || (now + tolerance >= latest && now < latest + precision))
            return;
        // Whoever has begun under such a clock would find the offers for new players ended.
        if (latest == default)
            database.Execute("update players set registered_at = $1 where registered_at < $2 and not is_resident", now, firstDay);
        database.Execute("insert or replace into clock values (1, $1)", now);
        if (now >= latest)
        {
            if (database.Execute("delete from clock_left where latest <= $1", now + tolerance) > 0)
                Returned?.Invoke();
            return;
        }

        database.Execute("insert into clock_left values ($1)", latest);
        ComeBackInTables(now);
        ComeBackInDocuments(now);
        CameBack?.Invoke();
    }

    /// <summary>What lies ahead on purpose keeps its date, and so does what only counts for it.</summary>
    [GeneratedRegex("""(?<="(?!End"|ExpiresAt"|Since")\w+":")\d{4}-\d\d-\d\dT[\d:.]+(?=")""")]
    private static partial Regex StoredMoment { get; }

    /// <summary>The columns of moments are called so.</summary>
    private void ComeBackInTables(DateTime now)
    {
        var columns = database.Query(
            "select tables.name, columns.name from sqlite_schema tables join pragma_table_info(tables.name) columns where columns.name glob '*_at' or columns.name glob '*_until'",
            row => (Table: row.GetString(0), Column: row.GetString(1)));
        foreach (var (table, column) in columns)
            database.Execute($"update {table} set {column} = $1 where {column} > $1", now);
    }

    private void ComeBackInDocuments(DateTime now)
    {
        foreach (var (playerId, name, content) in database.Query("select player_id, name, content from documents", row => (row.GetInt32(0), row.GetString(1), row.GetString(2))))
        {
            var present = StoredMoment.Replace(content, stored => ComeBack(stored.Value, now));
            if (present != content)
                database.Execute("update documents set content = $3 where player_id = $1 and name = $2", playerId, name, present);
        }
    }

    /// <summary>What is only a date becomes today's.</summary>
    private static string ComeBack(string stored, DateTime now)
    {
        var moment = DateTime.Parse(stored, CultureInfo.InvariantCulture);
        return moment <= now ? stored : (moment.TimeOfDay == default ? now.Date : now).ToString("s", CultureInfo.InvariantCulture);
    }
}
