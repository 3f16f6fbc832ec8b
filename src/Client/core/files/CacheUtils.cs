using Engine;

namespace Brannock.Utility;

public static class CacheUtils
{
    private static readonly string[] cacheDirs = ["data", "bundle_cache"];

    /// <summary>Deletes all that the game keeps on the device: settings and data files as well as downloaded bundles.</summary>
    public static void DeleteAll()
    {
        SaveQueue.Finish();
        foreach (var folder in cacheDirs.Select(name => FileUtils.CombinePath(Files.Persistent, name)).Where(Directory.Exists))
            Directory.Delete(folder, true);
    }
}
