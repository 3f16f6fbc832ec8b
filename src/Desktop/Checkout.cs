using System.IO.Enumeration;

namespace Desktop;

/// <summary>The folder with the sources of which the program was built.</summary>
internal static class Checkout
{
    /// <summary>Whether nothing has changed since then. A folder's own time tells what has been added to it or removed.</summary>
    public static bool IsBuilt()
    {
        var root = Path.GetFullPath("../..", OwnServer.Content);
        var built = File.GetLastWriteTimeUtc(Path.Combine(root, "build", "played"));
        var changes = new FileSystemEnumerable<DateTimeOffset>(Path.Combine(root, "src"), (ref entry) => entry.LastWriteTimeUtc, new EnumerationOptions { RecurseSubdirectories = true })
        {
            ShouldIncludePredicate = IsSource,
            ShouldRecursePredicate = IsSource,
        };
        return Directory.GetFiles(root, "Directory.*.props").All(file => File.GetLastWriteTimeUtc(file) <= built) && changes.All(time => time <= built);

        static bool IsSource(ref FileSystemEntry entry) => entry.FileName is not ("bin" or "obj");
    }
}
