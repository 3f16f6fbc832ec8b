using Engine;

namespace Content;

/// <summary>The folder from which everything is made.</summary>
internal static class Sources
{
    public static string Folder { get; } = Path.Combine(Files.FindFolderWith("Ninefold.slnx")!, "src", "Content");

    /// <summary>The full paths, in order, of a file, of all files below a folder, or of a pattern within one folder: "figures/*.txt".</summary>
    public static IEnumerable<string> FilesOf(string source)
    {
        var path = Path.GetFullPath(source, Folder);
        var files = source.Contains('*', StringComparison.Ordinal) ? Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(path))
            : Directory.Exists(path) ? Directory.GetFiles(path, "*", SearchOption.AllDirectories)
            : [path];
        return files.Order(StringComparer.Ordinal);
    }
}
