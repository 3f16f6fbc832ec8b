using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>
/// Dated copies of the save file, of which the newest sound one takes the place of a damaged file. They are made beside all other work:
/// some while the server runs, and the last as it ends.
/// </summary>
internal sealed class Copies(string file, TimeProvider time, Action<string> log) : IDisposable
{
    private const string NameForm = "'copy 'yyyy-MM-dd HH.mm'.db'";

    /// <summary>Of each of the last days with a copy, the newest stays.</summary>
    private const int DaysKept = 3;

    /// <summary>Where less than this is free, one copy has to do.</summary>
    private const long AmpleRoom = 200 << 20;

    private static readonly TimeSpan apart = TimeSpan.FromMinutes(3);

    private readonly string folder = Path.GetDirectoryName(file)!;
    private readonly CancellationTokenSource ending = new();
    private Task running = Task.CompletedTask;
    private object? copiedVersion;

    /// <summary>
    /// Makes the file one that the server can use, and answers from when it is where a copy had to take its place. Where there is no sound copy, what can be
    /// read of the file goes on, and the date is 0.
    /// </summary>
    /// <exception cref="DamagedSaveException">Nothing can be used.</exception>
    /// <exception cref="IOException">A newer server wrote it. The message is for the player.</exception>
    public DateTime? Mend()
    {
        var isBlank = SaveCheck.IsBlank(file);
        if (!isBlank && SaveCheck.IsSound(file))
            return null;
        var copies = NewestFirst();
        if (copies is [var newest, ..] && SaveCheck.IsOfNewerServer(file) && SaveCheck.IsOfNewerServer(newest.File))
            throw new IOException("このセーブデータは、もっと新しいバージョンのものです。ゲームを更新してください。\nThis save was written by a newer server. Please update the game.");

        var part = file + ".part";
        var found = copies.Find(copy => TryCopy(copy.File, part));
        if (found is null && isBlank)
        {
            SaveCheck.Begin(file);
            return null;
        }

        found ??= TryCopy(file, part, trims: true) ? new Copy(file, default) : throw new DamagedSaveException(file);
        Move(file, Path.Combine(folder, "damaged.db"));
        Move(part, file);
        log($"{file} was damaged. What is sound of {found.File} has taken its place.");
        return found.Date;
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

    /// <summary>The database with its log, which belongs to it, and that log's index. A file that has just been made has a journal instead.</summary>
    private static string[] Parts(string file) => [file, file + "-wal", file + "-shm", file + "-journal"];

    /// <summary>Copies a save. False where the copy is not sound, and then there is none.</summary>
    private static bool TryCopy(string from, string to, bool trims = false)
    {
        Array.ForEach(Parts(to), File.Delete);
        // This leaves out the places of deleted rows, but copies indexes as they are, damaged ones too. So they are made anew from the rows.
        var isCopied = SaveCheck.Succeeds(from, source =>
        {
            source.Execute("vacuum into $1", to);
            using var copy = Database.Connect(to);
            copy.Execute("reindex");
            return true;
        });
        if (isCopied && SaveCheck.IsSound(to, trims))
            return true;
        Array.ForEach(Parts(to), File.Delete);
        return false;
    }

    private async Task MakeCopiesAsync()
    {
        SqliteConnection? save = null;
        // The last copy is due even where the server ends before this has begun.
        do
        {
            await Task.Delay(apart, ending.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            try
            {
                Make(save ??= Database.Connect(file));
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                log($"No copy of {file} could be made: {error.Message}");
            }
        }
        while (!ending.IsCancellationRequested);
        save?.Dispose();
    }

    private void Make(SqliteConnection save)
    {
        // This number changes for an open connection as soon as another one has written. The file's time may lag behind.
        var version = save.Ask("pragma data_version");
        if (Equals(version, copiedVersion))
            return;
        // As much as the copy takes has to stay free for the save file itself.
        var room = new DriveInfo(folder).AvailableFreeSpace;
        if (room < 2 * Parts(file).Where(File.Exists).Sum(part => new FileInfo(part).Length))
            return;
        if (save.Ask("select exists (select 1 from players where not is_resident)") is 0L)
            return;
        // The places of deleted rows stay in the file.
        if (save.Ask("select 2 * freelist_count > page_count from pragma_freelist_count, pragma_page_count") is 1L)
            save.Execute("vacuum");

        var part = Path.Combine(folder, "copy.part");
        if (!TryCopy(file, part))
        {
            log($"{file} is damaged, so the copies before stay as they are.");
            return;
        }

        // A clock that has gone back by some hours leaves the newest copy the newest.
        var (now, before) = (time.GetServerTime(), NewestFirst());
        var date = before is [var newest, ..] && newest.Date > now ? newest.Date : now;
        File.Move(part, Path.Combine(folder, date.ToString(NameForm, CultureInfo.InvariantCulture)), true);
        copiedVersion = version;
        var made = NewestFirst();
        var kept = made.GroupBy(copy => copy.Date.Date).Take(room < AmpleRoom ? 1 : DaysKept).Select(day => day.First());
        foreach (var copy in made.Except(kept))
            File.Delete(copy.File);
    }

    /// <summary>A copy that the player has made has a name of another form, and is left alone.</summary>
    private List<Copy> NewestFirst() =>
    [
        .. from path in Directory.GetFiles(folder, "copy *.db")
           let date = DateTime.TryParseExact(Path.GetFileName(path), NameForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var made) ? made : default
           where date != default
           orderby date descending
           select new Copy(path, date),
    ];

    private sealed record Copy(string File, DateTime Date);
}
