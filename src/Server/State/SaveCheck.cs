using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server.State;

/// <summary>
/// A save is sound when all that the server will do with it succeeds. What goes wrong on the way says that it is damaged, whatever it is;
/// only a disk that is full or locked says nothing of the save, and its error is thrown on. Whether it can be written to, <see cref="SaveFolder"/> has found out.
/// </summary>
internal static class SaveCheck
{
    /// <summary>What SQLite says where the system finds the drive damaged; its library does not name it.</summary>
    private const int DriveError = raw.SQLITE_IOERR | (33 << 8);

    /// <summary>
    /// Brings a save to this version and reads it as the server does. Residents are the game's own, so their damage does not count:
    /// those who have any lose what they own, and <see cref="Residents.Population.Restore"/> equips them anew.
    /// </summary>
    /// <param name="trims">Whether documents of the players that cannot be read are left out as well.</param>
    public static bool IsSound(string file, bool trims = false) => Succeeds(file, save =>
    {
        // One wrong bit in this number, and the save would pass for that of a newer server.
        if (trims)
            save.Execute($"pragma user_version = {Schema.Version}");
        if (save.Ask("pragma integrity_check(1)") is not "ok" || save.Ask("pragma foreign_key_check") is not null)
            return false;
        using var work = save.BeginTransaction();
        if (IsBlank(save) || IsOfNewerServer(save))
            return false;
        Migrate(save);

        // A new save shows which tables, columns, indexes and triggers there have to be.
        using var empty = new SqliteConnection("Data Source=:memory:");
        empty.Open();
        Migrate(empty);
        var parts = ReadLayout(empty);
        if (parts.Except(ReadLayout(save)).Any())
            return false;
        foreach (var (table, column) in parts.Where(part => HoldsMoments(part.Column)))
            save.Query($"select {column} from {table} where {column} is not null", row => row.GetDateTime(0));
        var residents = Players.ReadAll(save).Where(player => player.IsResident).Select(player => player.Id).ToHashSet();
        SteadyTime.ReadAll(save);
        foreach (var (playerId, name, _) in ReadDocuments(save).Where(document => !IsReadable(document.Name, document.Content)))
        {
            if (residents.Contains(playerId))
                save.Execute("delete from documents where player_id = $1", playerId);
            else if (trims)
                save.Execute("delete from documents where player_id = $1 and name = $2", playerId, name);
            else
                return false;
        }

        work.Commit();
        return true;
    });

    /// <summary>Whether a save says that a newer server wrote it. One wrong bit can say so too.</summary>
    public static bool IsOfNewerServer(string file) => Succeeds(file, IsOfNewerServer);

    /// <summary>Whether nothing was ever saved: a first start may end before it has written anything.</summary>
    public static bool IsBlank(string file) => !File.Exists(file) || Succeeds(file, IsBlank);

    /// <summary>Gives a blank file its tables.</summary>
    public static void Begin(string file)
    {
        using var save = Database.Connect(file);
        using var work = save.BeginTransaction();
        Migrate(save);
        work.Commit();
    }

    /// <summary>Does something with a save. False where its damage keeps that from being done.</summary>
    public static bool Succeeds(string file, Func<SqliteConnection, bool> test)
    {
        try
        {
            using var save = Database.Connect(file);
            return test(save);
        }
        catch (Exception error) when (error is not SqliteException refusal || !IsOfDisk(refusal))
        {
            return false;
        }
    }

    /// <summary>Whether the disk is full or locked. A place that it cannot read any more is damage.</summary>
    public static bool IsOfDisk(SqliteException error) =>
        error.SqliteErrorCode is raw.SQLITE_FULL or raw.SQLITE_BUSY or raw.SQLITE_LOCKED or raw.SQLITE_CANTOPEN
        || (error.SqliteErrorCode == raw.SQLITE_IOERR && error.SqliteExtendedErrorCode is not (raw.SQLITE_IOERR_READ or raw.SQLITE_IOERR_SHORT_READ or DriveError));

    /// <summary>By its name.</summary>
    private static bool HoldsMoments(string? column) =>
        column is not null && (column.EndsWith("_at", StringComparison.Ordinal) || column.EndsWith("_until", StringComparison.Ordinal));

    private static bool IsBlank(SqliteConnection save) => save.Ask("select count(*) from sqlite_schema") is 0L;

    private static bool IsOfNewerServer(SqliteConnection save) =>
        save.Ask("pragma user_version") is > (long)Schema.Version
        || (save.Ask("select 1 from sqlite_schema where name = 'migrations'") is 1L && ReadApplied(save).Except(Schema.Migrations.Select(migration => migration.Name)).Any());

    private static void Migrate(SqliteConnection save)
    {
        save.Execute("create table if not exists migrations (name text primary key) without rowid");
        // Files from before migrations had names say by this number that they hold the first one.
        if (save.Ask("pragma user_version") is 1L)
            save.Execute("insert or ignore into migrations values ($1)", Schema.Migrations[0].Name);
        var applied = ReadApplied(save);
        foreach (var migration in Schema.Migrations.Where(migration => !applied.Contains(migration.Name)))
        {
            save.Execute(migration.Statements);
            save.Execute("insert into migrations values ($1)", migration.Name);
        }

        // A start that changes nothing writes nothing.
        if (save.Ask("pragma user_version") is not (long)Schema.Version)
            save.Execute($"pragma user_version = {Schema.Version}");
    }

    private static List<string> ReadApplied(SqliteConnection save) => save.Query("select name from migrations", row => row.GetString(0));

    private static List<(string Name, string? Column)> ReadLayout(SqliteConnection save) => save.Query(
        "select parts.name, columns.name from sqlite_schema parts left join pragma_table_info(parts.name) columns on parts.type = 'table'",
        row => (row.GetString(0), row.IsDBNull(1) ? null : row.GetString(1)));

    private static List<(int PlayerId, string Name, string Content)> ReadDocuments(SqliteConnection save) =>
        save.Query("select player_id, name, content from documents", row => (row.GetInt32(0), row.GetString(1), row.GetString(2)));

    private static bool IsReadable(string name, string content)
    {
        try
        {
            Documents.Read(name, content);
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }
}
