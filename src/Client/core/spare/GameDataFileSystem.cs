using Brannock.Utility;

namespace Brannock.FileSystem;

/// <summary>The player's data folder as it was when it was first asked for.</summary>
public static class GameDataFileSystem
{
    private static readonly Lazy<FileSystemFolder> dataFolder = new(() => new FileSystemFolder(GameDataUtils.DataPath));

    public static FileSystemFolder RootFolder => dataFolder.Value;

    public static bool Exists(string path) => File.Exists(path);

    /// <summary>Finds a folder by its path below the root. One that is missing in the root itself gives null, one further down is an error.</summary>
    public static FileSystemFolder? GetFolder(string relativePath)
    {
        var parts = Split(relativePath);
        return parts.Length == 1 ? RootFolder.GetFolder(parts[0]) : Walk(parts, relativePath);
    }

    /// <summary>Finds a file in the same way. It may be missing, a folder on the way there may not.</summary>
    public static FileSystemFile? GetFile(string relativePath)
    {
        var parts = Split(relativePath);
        return Walk(parts[..^1], relativePath).GetFile(parts[^1]);
    }

    private static string[] Split(string path) => path.Split(Path.DirectorySeparatorChar, Path.AltDirectorySeparatorChar);

    private static FileSystemFolder Walk(IEnumerable<string> names, string path)
        => names.Aggregate(RootFolder, (folder, name) => folder.GetFolder(name) ?? throw new DirectoryNotFoundException(path));
}
