using System.Text;

namespace Engine;

/// <summary>
/// The program's three folders, and writing that a crash cannot tear: a file is there as it was or as it should be, never in between.
/// </summary>
public static class Files
{
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>What must outlive the program: settings, accounts, downloaded bundles. A start option may move each of the folders.</summary>
    public static string Persistent { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);

    /// <summary>What can be made anew at any time.</summary>
    public static string Cache { get; set; } = Path.Combine(Path.GetTempPath(), AppDomain.CurrentDomain.FriendlyName);

    /// <summary>What was delivered with the program; only read.</summary>
    public static string Shipped { get; set; } = Path.Combine(AppContext.BaseDirectory, "shipped");

    /// <summary>The nearest folder, from the program's own upwards, that holds a file of this name. So a copied or moved checkout finds itself.</summary>
    public static string? FindFolderWith(string file)
    {
        var folder = Path.GetDirectoryName(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder, file)))
            folder = Path.GetDirectoryName(folder);
        return folder;
    }

    /// <summary>Writes a whole file, in place of an old one; its folder is made when missing.</summary>
    /// <param name="path">Where the file goes.</param>
    /// <param name="content">All that it holds.</param>
    /// <param name="isPrivate">Whether only the player's own account of the machine may read it.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        using var file = new PendingFile(path, isPrivate);
        file.Stream.Write(content);
        file.Keep();
    }

    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte}, bool)"/>
    public static void Write(string path, string content, bool isPrivate = false) => Write(path, Encoding.UTF8.GetBytes(content), isPrivate);

    /// <summary>Moves a file, over an old one, or a folder.</summary>
    public static void Move(string from, string to)
    {
        // Windows refuses it while a virus scanner or the search index looks at a file, as they do at once with new ones.
        for (var tries = OperatingSystem.IsWindows() ? 20 : 1; ; tries--)
        {
            try
            {
                if (Directory.Exists(from))
                    Directory.Move(from, to);
                else
                    File.Move(from, to, true);
                return;
            }
            catch (Exception error) when (tries > 1 && error is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(25);
            }
        }
    }

    /// <summary>Whether a path leads into one of the three folders.</summary>
    internal static bool IsOwn(string path)
    {
        var full = Path.GetFullPath(path);
        return new[] { Persistent, Cache, Shipped }.Any(folder =>
            full.StartsWith(Path.GetFullPath(folder).TrimEnd(Path.DirectorySeparatorChar) + Path.DirectorySeparatorChar, StringComparison.Ordinal));
    }

    internal static FileStreamOptions NewFile(bool isPrivate)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerOnly;
        return options;
    }
}
