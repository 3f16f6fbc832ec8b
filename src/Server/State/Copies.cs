using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server.State;

/// <summary>
/// Dated copies of the save file, of which the newest good one takes the place of a damaged file. They are made beside all other work:
/// some while the server runs, and the last as it ends.
/// </summary>
internal sealed class Copies(string file, SaveCheck check, TimeProvider time, Action<string> log) : IDisposable
{
    private const string NameForm = "'copy 'yyyy-MM-dd HH.mm";

    /// <summary>Of each of the last days with a copy, the newest stays.</summary>
    private const int DaysKept = 3;

    /// <summary>What SQLite says where a drive cannot read a place any more; its library does not name it.</summary>
    private const int DriveError = raw.SQLITE_IOERR | (33 << 8);

    /// <summary>Where less than this is free, one copy has to do.</summary>
    private const long AmpleRoom = 200 << 20;

    private static readonly TimeSpan apart = TimeSpan.FromMinutes(20);

    /// <summary>The first copy comes so soon, as the game may be closed by force any evening; those after it come further and further apart.</summary>
    private static readonly TimeSpan soon = TimeSpan.FromMinutes(1);

    private readonly string folder = Path.GetDirectoryName(file)!;
    private readonly string setAside = Path.Combine(Path.GetDirectoryName(file)!, "damaged.db");
    private readonly CancellationTokenSource ending = new();
    private Task running = Task.CompletedTask;
    private string? copied;

    /// <summary>Tells whether the file has changed.</summary>
    private string Stamp => string.Join(' ', Parts(file).Where(File.Exists).Select(File.GetLastWriteTimeUtc).Select(changed => changed.Ticks));

    /// <summary>
    /// Sets a damaged or missing file aside where there is a good copy, and answers from when that is. Where there is none, what can be read of the file
    /// goes on, and the date is 0.
    /// </summary>
    /// <exception cref="DamagedSaveException">Nothing can be used.</exception>
    public DateTime? Mend()
    {
        var copies = NewestFirst().Where(copy => SaveCheck.IsSound(copy.File));
        if (SaveCheck.IsSound(file) && !HasLostCards(copies))
            return null;
        foreach (var (copy, date, _) in copies)
        {
            var part = file + ".part";
            SaveFolder.Write(folder, () => File.Copy(copy, part, true));
            Move(file, setAside);
            File.Move(part, file);
            log($"{file} was damaged. The copy {copy} has taken its place.");
            return date;
        }

        if (SaveCheck.IsBlank(file))
            return null;
        if (!SaveCheck.IsWhole(file))
            throw new DamagedSaveException(file);
        Array.ForEach(Parts(setAside), File.Delete);
        SaveFolder.Write(folder, () => File.Copy(file, setAside));
        try
        {
            SaveCheck.Repair(file);
        }
        catch (SqliteException error) when (error.SqliteErrorCode == raw.SQLITE_CONSTRAINT)
        {
            // Damage has made two rows the same where each has to be unique.
            throw new DamagedSaveException(file);
        }

        log($"{file} was damaged, and there is no good copy. What can be read of it goes on.");
        return default(DateTime);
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
        error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB
        || error.SqliteExtendedErrorCode is raw.SQLITE_IOERR_READ or raw.SQLITE_IOERR_SHORT_READ or DriveError;

    /// <summary>Whether players have cards that are in no table. Where an update has removed them, the newest copy has them too.</summary>
    private bool HasLostCards(IEnumerable<(string File, DateTime Date, int Count)> copies) =>
        check.FindUnknownCards(file) is { Count: > 0 } unknown && copies.FirstOrDefault().File is { } newest && !unknown.IsSubsetOf(check.FindUnknownCards(newest));

    /// <summary>The database with its log, which belongs to it, and that log's index.</summary>
    private static string[] Parts(string file) => [file, file + "-wal", file + "-shm"];

    private async Task MakeCopiesAsync()
    {
        var wait = soon;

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
        return SaveCheck.Ask(connection, "select exists (select 1 from players where not is_resident)") is 1L;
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
            if (SaveCheck.Ask(source, "select 2 * freelist_count > page_count from pragma_freelist_count, pragma_page_count") is 1L)
                SaveCheck.Ask(source, "vacuum");
            source.BackupDatabase(target);
        }

        if (!SaveCheck.IsSound(part))
        {
            log($"{file} is damaged, so the copies before stay as they are.");
            File.Delete(part);
            return;
        }

        File.Move(part, Path.Combine(folder, NextName()), true);
        copied = stamp;
        var kept = NewestFirst().GroupBy(copy => copy.Date.Date).Take(room < AmpleRoom ? 1 : DaysKept).Select(day => day.First().File).ToList();
        foreach (var (copy, _, _) in NewestFirst().Where(copy => !kept.Contains(copy.File)))
            File.Delete(copy);
    }

    /// <summary>A clock that goes back between two copies begins a new count, which stands behind their date. So their order is known whatever the clock says.</summary>
    private string NextName()
    {
        var now = time.GetServerTime();
        var count = NewestFirst() is [var last, ..] ? last.Count + (last.Date > now ? 1 : 0) : 0;
        return now.ToString(NameForm, CultureInfo.InvariantCulture) + (count > 0 ? $"+{count}.db" : ".db");
    }

    private List<(string File, DateTime Date, int Count)> NewestFirst() =>
    [
        .. from copy in Directory.GetFiles(folder, "copy *.db")
           let name = Path.GetFileNameWithoutExtension(copy).Split('+')
           let date = DateTime.TryParseExact(name[0], NameForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var made) ? made : default
           let count = int.TryParse(name[^1], NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0
           orderby count descending, date descending
           select (copy, date, count),
    ];
}
