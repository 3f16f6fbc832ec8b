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

    /// <summary>So many bytes stay free for the save file itself.</summary>
    private const long RoomLeft = 200 << 20;

    private static readonly TimeSpan apart = TimeSpan.FromMinutes(20);

    private readonly string folder = Path.GetDirectoryName(file)!;
    private readonly CancellationTokenSource ending = new();
    private Task running = Task.CompletedTask;
    private string? copied;

    /// <summary>Tells whether the file has changed.</summary>
    private string Stamp => string.Join(' ', Parts(file).Where(File.Exists).Select(File.GetLastWriteTimeUtc).Select(changed => changed.Ticks));

    /// <summary>Sets a damaged or missing file aside where there is a good copy, and answers from when that is.</summary>
    public DateTime? Mend()
    {
        if (IsSound(file))
            return null;
        foreach (var (copy, date) in NewestFirst().Where(copy => IsSound(copy.File)))
        {
            var part = file + ".part";
            SaveFolder.Write(folder, () => File.Copy(copy, part, true));
            SetAside();
            File.Move(part, file);
            log($"{file} was damaged. The copy {copy} has taken its place.");
            return date;
        }

        return null;
    }

    public void Begin() => running = Task.Run(MakeCopiesAsync);

    public void Dispose()
    {
        ending.Cancel();
        running.Wait();
    }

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
        catch (SqliteException error) when (IsDamage(error))
        {
            return false;
        }
    }

    /// <summary>A file that is busy, or lies on a full disk, may be as good as ever.</summary>
    private static bool IsDamage(SqliteException error) =>
        error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR
        || error.SqliteExtendedErrorCode is raw.SQLITE_IOERR_READ or raw.SQLITE_IOERR_SHORT_READ;

    private static object? Ask(SqliteConnection connection, string question)
    {
        using var command = connection.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar();
    }

    /// <summary>The database with its log, which belongs to it, and that log's index.</summary>
    private static string[] Parts(string file) => [file, file + "-wal", file + "-shm"];

    private void SetAside()
    {
        var damaged = Path.Combine(folder, "damaged.db");
        if (File.Exists(file))
            Array.ForEach(Parts(damaged), File.Delete);
        foreach (var (from, to) in Parts(file).Zip(Parts(damaged)).Where(part => File.Exists(part.First)))
            File.Move(from, to, true);
    }

    private async Task MakeCopiesAsync()
    {
        while (!ending.IsCancellationRequested)
        {
            await Task.Delay(apart, ending.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            try
            {
                if (Stamp != copied)
                    Make();
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                log($"No copy of {file} could be made: {error.Message}");
            }
        }
    }

    private void Make()
    {
        if (new DriveInfo(folder).AvailableFreeSpace < new FileInfo(file).Length + RoomLeft)
            return;
        Array.ForEach(Directory.GetFiles(folder, "copy.part*"), File.Delete);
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
        var kept = NewestFirst().GroupBy(copy => copy.Date.Date).Take(DaysKept).Select(day => day.First().File).ToList();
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
