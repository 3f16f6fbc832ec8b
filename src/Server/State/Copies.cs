using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server.State;

/// <summary>
/// Dated copies of the save file, of which the newest good one takes the place of a damaged file. They are made beside all other work:
/// some while the server runs, and the last as it ends.
/// </summary>
internal sealed class Copies(string file, TimeProvider time, Action<string> log) : IDisposable
{
    private const string NameForm = "'copy 'yyyy-MM-dd HH.mm";

    /// <summary>Of each of the last days with a copy, the newest stays.</summary>
    private const int DaysKept = 3;

    /// <summary>Where less than this is free, one copy has to do.</summary>
    private const long AmpleRoom = 200 << 20;

    private static readonly TimeSpan apart = TimeSpan.FromMinutes(20);

    /// <summary>A player without any copy gets the first one so soon; those after it come further and further apart.</summary>
    private static readonly TimeSpan soon = TimeSpan.FromMinutes(1);

    private readonly string folder = Path.GetDirectoryName(file)!;
    private readonly CancellationTokenSource ending = new();
    private Task running = Task.CompletedTask;
    private string? copied;

    /// <summary>Tells whether the file has changed.</summary>
    private string Stamp => string.Join(' ', Parts(file).Where(File.Exists).Select(File.GetLastWriteTimeUtc).Select(changed => changed.Ticks));

    /// <summary>Sets a damaged or missing file aside where there is a good copy, and answers from when that is.</summary>
    /// <exception cref="DamagedSaveException">There is none.</exception>
    public DateTime? Mend()
    {
        if (IsSound(file))
            return null;
        foreach (var (copy, date) in NewestFirst().Where(copy => IsSound(copy.File)))
        {
            var part = file + ".part";
            SaveFolder.Write(folder, () => File.Copy(copy, part, true));
            Move(file, Path.Combine(folder, "damaged.db"));
            File.Move(part, file);
            log($"{file} was damaged. The copy {copy} has taken its place.");
            return date;
        }

        return IsBlank(file) ? null : throw new DamagedSaveException(file);
    }

    public void Begin() => running = Task.Run(MakeCopiesAsync);

    public void Dispose()
    {
        ending.Cancel();
        running.Wait();
    }

    /// <summary>Moves a save with its log.</summary>
    internal static void Move(string from, string to)
    {
        if (File.Exists(from))
            Array.ForEach(Parts(to), File.Delete);
        foreach (var (part, target) in Parts(from).Zip(Parts(to)).Where(part => File.Exists(part.First)))
            File.Move(part, target, true);
    }

    /// <summary>Whether an error comes from the file, and not from a disk that is full or another program.</summary>
    internal static bool IsDamage(SqliteException error) =>
        error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB || error.SqliteExtendedErrorCode is raw.SQLITE_IOERR_READ or raw.SQLITE_IOERR_SHORT_READ;

    /// <summary>Damage to the file's own order is found by SQLite, and to the players' documents by their form.</summary>
    private static bool IsSound(string file)
    {
        if (!File.Exists(file))
            return false;
        try
        {
            using var connection = Database.Connect(file);
            return Ask(connection, "pragma quick_check(1)") is "ok"
                && (Ask(connection, "pragma user_version") is > (long)Schema.Version
                    || Ask(connection, "select exists (select 1 from documents where not json_valid(content))") is 0L);
        }
        catch (SqliteException error) when (IsDamage(error) || error.SqliteErrorCode == raw.SQLITE_ERROR)
        {
            // A table is missing, or the file itself is damaged.
            return false;
        }
    }

    /// <summary>Whether nothing was ever saved: a first start may end before it has written anything.</summary>
    private static bool IsBlank(string file)
    {
        if (!File.Exists(file))
            return true;
        try
        {
            using var connection = Database.Connect(file);
            return Ask(connection, "select count(*) from sqlite_schema") is 0L;
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            return false;
        }
    }

    private static object? Ask(SqliteConnection connection, string question)
    {
        using var command = connection.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar();
    }

    /// <summary>The database with its log, which belongs to it, and that log's index.</summary>
    private static string[] Parts(string file) => [file, file + "-wal", file + "-shm"];

    private async Task MakeCopiesAsync()
    {
        var wait = NewestFirst().Count > 0 ? apart : soon;

        // The last copy is due even where the server ends before this has begun.
        do
        {
            await Task.Delay(wait, ending.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            try
            {
                if (Stamp == copied || !HasPlayer())
                    continue;
                Make();
                wait = wait * 2 < apart ? wait * 2 : apart;
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                log($"No copy of {file} could be made: {error.Message}");
            }
        }
        while (!ending.IsCancellationRequested);
    }

    private bool HasPlayer()
    {
        using var connection = Database.Connect(file);
        return Ask(connection, "select exists (select 1 from players where not is_resident)") is 1L;
    }

    private void Make()
    {
        Array.ForEach(Directory.GetFiles(folder, "copy.part*"), File.Delete);
        // As much as the copy takes has to stay free for the save file itself.
        var room = new DriveInfo(folder).AvailableFreeSpace;
        if (room < 2 * Parts(file).Where(File.Exists).Sum(part => new FileInfo(part).Length))
            return;
        var (stamp, part) = (Stamp, Path.Combine(folder, "copy.part"));
        using (var source = Database.Connect(file))
        using (var target = Database.Connect(part))
        {
            // The places of deleted rows stay in the file, and would be in every copy too.
            if (Ask(source, "select 2 * freelist_count > page_count from pragma_freelist_count, pragma_page_count") is 1L)
                Ask(source, "vacuum");
            source.BackupDatabase(target);
        }

        if (!IsSound(part))
        {
            log($"{file} is damaged, so the copies before stay as they are.");
            File.Delete(part);
            return;
        }

        File.Move(part, Path.Combine(folder, time.GetServerTime().ToString(NameForm, CultureInfo.InvariantCulture) + ".db"), true);
        copied = stamp;
        var kept = NewestFirst().GroupBy(copy => copy.Date.Date).Take(room < AmpleRoom ? 1 : DaysKept).Select(day => day.First().File).ToList();
        foreach (var (copy, _) in NewestFirst().Where(copy => !kept.Contains(copy.File)))
            File.Delete(copy);
    }

    /// <summary>A copy that was made under a clock that was ahead counts as the oldest.</summary>
    private List<(string File, DateTime Date)> NewestFirst()
    {
        var now = time.GetServerTime();
        return
        [
            .. from copy in Directory.GetFiles(folder, "copy *.db")
               let date = DateTime.TryParseExact(Path.GetFileNameWithoutExtension(copy), NameForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var made) ? made : default
               orderby date <= now ? date : default descending, date descending
               select (copy, date),
        ];
    }
}
