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
        var isSound = SaveCheck.MakeSound(file);
        var unknown = isSound ? check.FindUnknownCards(file) : [];
        if (isSound && unknown.Count == 0)
            return null;
        var part = file + ".part";
        var found = NewestFirst().Find(copy =>
        {
            Array.ForEach(Parts(part), File.Delete);
            if (!IsReadable(copy.File))
                return false;
            SaveFolder.Write(folder, () => File.Copy(copy.File, part));
            return SaveCheck.MakeSound(part);
        });
        // Where an update has removed cards, the newest copy has them too.
        if (found is not null && !(isSound && unknown.IsSubsetOf(check.FindUnknownCards(part))))
        {
            Move(file, setAside);
            Move(part, file);
            log($"{file} was damaged. The copy {found.File} has taken its place.");
            return found.Date;
        }

        Array.ForEach(Parts(part), File.Delete);
        if (isSound || SaveCheck.IsBlank(file))
            return null;
        if (!IsReadable(file))
            throw new DamagedSaveException(file);
        Array.ForEach(Parts(setAside), File.Delete);
        SaveFolder.Write(folder, () => File.Copy(file, setAside));
        if (!SaveCheck.Repair(file))
            throw new DamagedSaveException(file);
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

    /// <summary>Whether the drive gives the whole file: a copy that ends half-way would look like a full disk.</summary>
    private static bool IsReadable(string file)
    {
        try
        {
            using var content = File.OpenRead(file);
            content.CopyTo(Stream.Null);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>The database with its log, which belongs to it, and that log's index. A file that has just been made has a journal instead.</summary>
    private static string[] Parts(string file) => [file, file + "-wal", file + "-shm", file + "-journal"];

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
        return connection.Ask("select exists (select 1 from players where not is_resident)") is 1L;
    }

    private void Make()
    {
        var (stamp, part) = (Stamp, Path.Combine(folder, "copy.part"));
        Array.ForEach(Parts(part), File.Delete);
        // As much as the copy takes has to stay free for the save file itself.
        var room = new DriveInfo(folder).AvailableFreeSpace;
        if (room < 2 * Parts(file).Where(File.Exists).Sum(part => new FileInfo(part).Length))
            return;
        using (var source = Database.Connect(file))
        using (var target = Database.Connect(part))
        {
            // The places of deleted rows stay in the file, and would be in every copy too.
            if (source.Ask("select 2 * freelist_count > page_count from pragma_freelist_count, pragma_page_count") is 1L)
                source.Execute("vacuum");
            source.BackupDatabase(target);
        }

        // This server's own save can be no newer server's, whatever it says.
        if (SaveCheck.IsOfNewerServer(part) || !SaveCheck.MakeSound(part))
        {
            log($"{file} is damaged, so the copies before stay as they are.");
            File.Delete(part);
            return;
        }

        File.Move(part, Path.Combine(folder, NextName()), true);
        copied = stamp;
        var made = NewestFirst().FindAll(copy => copy.IsOwn);
        var kept = made.GroupBy(copy => copy.Date.Date).Take(room < AmpleRoom ? 1 : DaysKept).Select(day => day.First());
        foreach (var copy in made.Except(kept))
            File.Delete(copy.File);
    }

    private static string Name(DateTime date, int count) => date.ToString(NameForm, CultureInfo.InvariantCulture) + (count > 0 ? $"+{count}.db" : ".db");

    /// <summary>A clock that goes back between two copies begins a new count, which stands behind their date. So their order is known whatever the clock says.</summary>
    private string NextName()
    {
        var now = time.GetServerTime();
        return Name(now, NewestFirst() is [var last, ..] ? last.Count + (last.Date > now ? 1 : 0) : 0);
    }

    /// <summary>Those that the players have made themselves come last.</summary>
    private List<Copy> NewestFirst() =>
    [
        .. from path in Directory.GetFiles(folder, "copy *.db")
           let name = Path.GetFileNameWithoutExtension(path).Split('+')
           let date = DateTime.TryParseExact(name[0], NameForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var made) ? made : default
           let count = int.TryParse(name[^1], NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0
           let isOwn = Path.GetFileName(path) == Name(date, count)
           orderby isOwn descending, count descending, date descending
           select new Copy(path, isOwn ? date : File.GetLastWriteTimeUtc(path), count, isOwn),
    ];

    private sealed record Copy(string File, DateTime Date, int Count, bool IsOwn);
}
