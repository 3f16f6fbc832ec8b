namespace Server;

/// <summary>A folder of the player's files, which one game at a time may use. The system itself ends the lock with the program, however that ends.</summary>
public sealed class SaveFolder : IDisposable
{
    private const string LockName = "lock";
    private const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
    private const UnixFileMode Others =
        UnixFileMode.GroupRead | UnixFileMode.GroupWrite | UnixFileMode.GroupExecute | UnixFileMode.OtherRead | UnixFileMode.OtherWrite | UnixFileMode.OtherExecute;

    /// <summary>What the game keeps in its folders. Beside that may lie anything, since a player can choose their home.</summary>
    private static readonly string[] ownFiles = [LockName, "__userid*", "start.profile", "server.db*", "copy *.db", "damaged*.db*"];

    /// <summary>What it means that another program has locked a file: on Windows, Linux and macOS.</summary>
    private static readonly int[] lockedCodes = [unchecked((int)0x80070020), 11, 35];

    /// <summary>A game that has just been closed still has its folder for a moment.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    private readonly FileStream held;

    /// <summary>Makes the folder where there is none, and tries it out, since a game that cannot save would wait on its first screen for ever.</summary>
    /// <exception cref="IOException">The folder cannot be used. The message is for the player, in both languages.</exception>
    public SaveFolder(string path)
    {
        try
        {
            Make(path);
            Protect(Path.Combine(path, LockName));
            held = Lock(path);
            using (var trial = File.Create(Path.Combine(path, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose))
                trial.WriteByte(0);
            // On Windows a file that a virus scanner reads would pass here for that of another game.
            if (OperatingSystem.IsWindows())
                return;
            foreach (var file in OwnFiles(path).Where(file => Path.GetFileName(file) != LockName))
            {
                TakeOver(file);
                Protect(file);
            }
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

    /// <summary>Makes a folder that the machine's other users cannot enter; Windows does so by itself. One that is there already stays as it is.</summary>
    public static void Make(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, Owner);
    }

    /// <summary>
    /// Keeps the machine's other users from reading a file, and from holding the lock, where the folder does not.
    /// A file that is missing is made, so that it is closed before anything stands in it.
    /// </summary>
    internal static void Protect(string file)
    {
        if (OperatingSystem.IsWindows())
            return;
        try
        {
            if ((File.GetUnixFileMode(Path.GetDirectoryName(file)!) & Others) == 0)
                return;
            if (!File.Exists(file))
                new FileStream(file, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = Owner & ~UnixFileMode.UserExecute }).Dispose();
            else if (File.GetUnixFileMode(file) is var mode && (mode & Others) != 0)
                File.SetUnixFileMode(file, mode & ~Others);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It belongs to somebody else, or lies on a drive that knows no users.
        }
    }

    private static FileStream Lock(string path)
    {
        // Some network drives lock only what can be written, and one start with sudo leaves a lock that can only be read.
        var access = FileAccess.ReadWrite;
        for (var start = Environment.TickCount64; ; Thread.Sleep(50))
        {
            try
            {
                return new FileStream(Path.Combine(path, LockName), FileMode.OpenOrCreate, access, FileShare.None);
            }
            catch (UnauthorizedAccessException) when (access == FileAccess.ReadWrite)
            {
                access = FileAccess.Read;
            }
            catch (IOException error) when (IsLocked(error) && Environment.TickCount64 - start < patience.TotalMilliseconds)
            {
            }
        }
    }

    /// <summary>A link whose target is gone counts as none, and a folder that may not be read as empty.</summary>
    private static IEnumerable<string> OwnFiles(string path) =>
        ownFiles.SelectMany(name => Directory.GetFiles(path, name, new EnumerationOptions())).Where(file => File.ResolveLinkTarget(file, true) is not { Exists: false });

    /// <summary>Whether the player can give themselves what they may not do there.</summary>
    private static bool IsOurs(string path)
    {
        try
        {
            // Only the owner may set a mode, also to what it is.
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(path, File.GetUnixFileMode(path));
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static bool IsLocked(Exception error) => lockedCodes.Contains(error.HResult);

    /// <summary>One start with sudo leaves files that belong to another user. Where they can be read, a copy takes their place.</summary>
    private static void TakeOver(string file)
    {
        try
        {
            File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
        }
        catch (UnauthorizedAccessException)
        {
            var copy = file + ".part";
            File.WriteAllBytes(copy, File.ReadAllBytes(file));
            File.Move(copy, file, true);
        }
    }

    /// <summary>What keeps a folder from being used, for the player.</summary>
    internal static string Explain(Exception error, string path) =>
        IsLocked(error) ? $"""
            ゲームはもう動いています。
            The game is already running.
            {path}
            """
        : error is UnauthorizedAccessException && !Directory.Exists(path) ? $"""
            ゲームのフォルダを作れません。--data で、ほかの場所をえらんでください。
            The game cannot make its folder. Name another with --data.
            {path}
            """
        : error is UnauthorizedAccessException && !OperatingSystem.IsWindows() && IsOurs(path) && OwnFiles(path).All(IsOurs) ? $"""
            ゲームのフォルダが書きこみ禁止になっています。このコマンドでもどせます。
            The game's folder is closed to writing. This command opens it again:
            chmod -R u+rwX "{path}"
            """
        : error is UnauthorizedAccessException && !OperatingSystem.IsWindows() ? $"""
            ゲームのファイルが、ほかのユーザーのものになっています。このコマンドでとりもどせます。
            The game's files belong to another user. This command gives them back:
            sudo chown -R "$USER" "{path}"
            """
        : $"""
            ゲームが保存できません。空き容量をたしかめてください。
            The game cannot write to its folder. Make room there, or name another with --data.
            {path}
            """;
}
