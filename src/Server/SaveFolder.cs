using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server;

/// <summary>A folder of the player's files, which one game at a time may use. The system itself ends the lock with the program, however that ends.</summary>
public sealed class SaveFolder : IDisposable
{
    private const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>What it means that another program has locked a file: on Windows, Linux and macOS.</summary>
    private static readonly int[] lockedCodes = [unchecked((int)0x80070020), 11, 35];

    /// <summary>A game that has just been closed still has its folder for a moment.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    private readonly FileStream held;

    /// <summary>Makes the folder where there is none, and tries it out, since a game that cannot save would wait on its first screen for ever.</summary>
    /// <param name="path">The folder.</param>
    /// <param name="isOwn">Whether nothing but the game's own lies there. Any other stays open to others if it was, since a player can choose their home.</param>
    /// <exception cref="IOException">The folder cannot be used. The message is for the player, in both languages.</exception>
    public SaveFolder(string path, bool isOwn = false)
    {
        try
        {
            Make(path);
            if (isOwn)
                Close(path);
            held = Lock(Path.Combine(path, "lock"));
            using (var trial = File.Create(Path.Combine(path, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose))
                trial.WriteByte(0);
            // On Windows a file that a virus scanner reads would pass here for that of another game.
            if (OperatingSystem.IsWindows())
                return;
            // After one start with sudo only root may open them, and the game would take the player for a new one.
            foreach (var file in Directory.GetFiles(path, "__userid*").Concat(Directory.GetFiles(path, "server.db*")))
                new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete).Dispose();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            held?.Dispose();
            throw new IOException(Explain(error, path), error);
        }
    }

    public void Dispose() => held.Dispose();

    /// <summary>Does what needs room in a folder.</summary>
    /// <exception cref="IOException">The folder cannot be written to. The message is for the player, in both languages.</exception>
    public static void Write(string path, Action write)
    {
        try
        {
            write();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new IOException(Explain(error, path), error);
        }
    }

    /// <summary>Makes a folder that the machine's other users cannot enter; Windows does so by itself.</summary>
    public static void Make(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, Owner);
    }

    /// <summary>What keeps a folder from being used, for the player.</summary>
    internal static string Explain(Exception error, string path) =>
        lockedCodes.Contains(error.HResult) || error is SqliteException { SqliteErrorCode: raw.SQLITE_BUSY or raw.SQLITE_LOCKED } ? $"""
            ゲームはもう動いています。
            The game is already running.
            {path}
            """
        : !Directory.Exists(path) ? $"""
            ゲームのフォルダを作れません。--data で、ほかの場所をえらんでください。
            The game cannot make its folder. Name another with --data.
            {path}
            """
        : error is not (UnauthorizedAccessException or SqliteException { SqliteErrorCode: raw.SQLITE_CANTOPEN }) || OperatingSystem.IsWindows() ? $"""
            ゲームが保存できません。空き容量をたしかめてください。
            The game cannot write to its folder. Make room there, or name another with --data.
            {path}
            """
        : $"""
            ゲームのフォルダに書きこめません。このコマンドでなおせます。
            The game may not write to its folder. This command mends that:
            chmod -R u+rwX "{path}" || sudo chown -R "$USER" "{path}"
            """;

    /// <summary>A folder that was copied or made by hand is open to others.</summary>
    private static void Close(string path)
    {
        try
        {
            if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(path) != Owner)
                File.SetUnixFileMode(path, Owner);
        }
        catch (UnauthorizedAccessException)
        {
            // The drive knows no users; or the folder is another user's, which shows as soon as something is written.
        }
    }

    private static FileStream Lock(string file)
    {
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.ReadWrite, Share = FileShare.None };
        // Whoever can open the file can lock it too.
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        for (var start = Environment.TickCount64; ; Thread.Sleep(50))
        {
            try
            {
                return new FileStream(file, options);
            }
            catch (IOException error) when (lockedCodes.Contains(error.HResult) && Environment.TickCount64 - start < patience.TotalMilliseconds)
            {
            }
        }
    }
}
