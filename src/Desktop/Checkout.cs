using System.IO.Enumeration;
using Engine;

namespace Desktop;

/// <summary>The folder with the sources, in which the program lies.</summary>
internal static class Checkout
{
    /// <summary>Null where the program was delivered alone.</summary>
    public static string? Folder { get; } = Files.FindFolderWith("Ninefold.slnx");

    /// <summary>Whether it was built here and nothing has changed since then. A folder's own time tells what has been added to it or removed.</summary>
    public static bool IsBuilt()
    {
        if (Folder is null)
            return false;
        // All files of a copy may be equally new, also those that had changed unbuilt, so the mark names the folder that it stands for.
        var mark = Path.Combine(Folder, "build", "played");
        if (!File.Exists(mark) || !string.Equals(File.ReadAllText(mark).Trim(), Folder, StringComparison.OrdinalIgnoreCase))
            return false;
        var built = File.GetLastWriteTimeUtc(mark);
        var changes = new FileSystemEnumerable<DateTimeOffset>(Path.Combine(Folder, "src"), (ref entry) => entry.LastWriteTimeUtc, new EnumerationOptions { RecurseSubdirectories = true })
        {
            ShouldIncludePredicate = IsSource,
            ShouldRecursePredicate = IsSource,
        };
        return Directory.GetFiles(Folder, "Directory.*.props").All(file => File.GetLastWriteTimeUtc(file) <= built) && changes.All(time => time <= built);

        static bool IsSource(ref FileSystemEntry entry) => entry.FileName is not ("bin" or "obj");
    }
}
