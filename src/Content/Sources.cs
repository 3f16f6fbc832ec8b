using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Text;
using Engine;

namespace Content;

/// <summary>The folder from which everything is made.</summary>
internal static class Sources
{
    /// <summary>What the running step has read, in all its threads.</summary>
    private static readonly AsyncLocal<ConcurrentDictionary<string, string>?> read = new();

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

    /// <summary>
    /// The lines of a file, on which the running step depends from now on without naming it. Each step has to read them itself: one that gets them from another
    /// is not made again when the file changes.
    /// </summary>
    public static string[] ReadLines(string source)
    {
        var content = File.ReadAllBytes(Path.Combine(Folder, source));
        (read.Value ?? throw new InvalidOperationException($"{source} is read outside of a step"))[source] = HashOf(content);
        return Encoding.UTF8.GetString(content).ReplaceLineEndings("\n").Split('\n');
    }

    /// <summary>Runs a step, and answers the files that it has read line by line, with the hashes of what stood in them.</summary>
    public static Dictionary<string, string> Watch(Action step)
    {
        read.Value = [];
        try
        {
            step();
            return read.Value.OrderBy(file => file.Key, StringComparer.Ordinal).ToDictionary();
        }
        finally
        {
            read.Value = null;
        }
    }

    /// <summary>Whether the same still stands in such a file.</summary>
    public static bool IsAsRead(string source, string hash) => Path.Combine(Folder, source) is var file && File.Exists(file) && HashOf(File.ReadAllBytes(file)) == hash;

    private static string HashOf(byte[] content) => Convert.ToHexString(XxHash128.Hash(content));
}
