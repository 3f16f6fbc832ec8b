using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// One folder of downloaded bundles, each in the versions that were stored. Files are named by hashes alone, so no name from outside becomes a path.
/// May be used from any thread.
/// </summary>
public sealed class BundleCache
{
    private const string Ending = ".bundle";

    private readonly Lock gate = new();
    private readonly Dictionary<Hash128, List<Hash128>> versions = [];

    /// <summary>The length of the largest bundle that could not be stored, until one as large could.</summary>
    private int? failedLength;

    internal BundleCache(string folder)
    {
        Folder = Path.GetFullPath(folder);
        if (Directory.Exists(Folder))
            Scan();
    }

    public string Folder { get; }

    /// <summary>Whether a bundle could not be stored: the disk is full, or the folder closed to the game. On a full disk there may be room for smaller ones.</summary>
    public bool HasFailed => failedLength is not null;

    /// <summary>The file of a bundle's version, or null when it is not here.</summary>
    public string? Find(string name, Hash128 version)
    {
        var key = Hash128.Of(name);
        lock (gate)
        {
            if (!versions.TryGetValue(key, out var stored) || !stored.Contains(version))
                return null;
            // The folder may have been emptied behind our back.
            var path = PathOf(key, version);
            return File.Exists(path) ? path : null;
        }
    }

    /// <summary>All versions of a bundle that are here.</summary>
    public List<Hash128> VersionsOf(string name)
    {
        var key = Hash128.Of(name);
        lock (gate)
            return versions.TryGetValue(key, out var stored) ? stored.FindAll(version => File.Exists(PathOf(key, version))) : [];
    }

    /// <summary>Deletes everything.</summary>
    /// <returns>Whether nothing is left.</returns>
    public bool Clear()
    {
        lock (gate)
        {
            versions.Clear();
            return !Directory.Exists(Folder) || Directory.GetFiles(Folder).Count(file => !Delete(file)) == 0;
        }
    }

    internal void Add(string name, Hash128 version, ReadOnlySpan<byte> content)
    {
        var key = Hash128.Of(name);
        lock (gate)
        {
            try
            {
                Files.Write(PathOf(key, version), content);
                if (content.Length >= failedLength)
                    failedLength = null;
            }
            catch
            {
                failedLength = Math.Max(content.Length, failedLength ?? 0);
                throw;
            }

            Remember(key, version);
        }
    }

    /// <summary>Drops all versions of a bundle but one. Bundles that are open stay usable.</summary>
    /// <returns>Whether nothing else is left.</returns>
    internal bool Drop(string name, Hash128? kept)
    {
        var key = Hash128.Of(name);
        lock (gate)
        {
            if (!versions.TryGetValue(key, out var stored))
                return true;
            stored.RemoveAll(version => version != kept && Delete(PathOf(key, version)));
            return stored.TrueForAll(version => version == kept);
        }
    }

    internal static bool Delete(string path)
    {
        try
        {
            File.Delete(path);
            return true;
        }
        catch (DirectoryNotFoundException)
        {
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A cached bundle cannot be deleted: {error.Message}");
            return false;
        }
    }

    private string PathOf(Hash128 name, Hash128 version) => Path.Combine(Folder, $"{name}-{version}{Ending}");

    private void Scan()
    {
        foreach (var path in Directory.EnumerateFiles(Folder))
        {
            var file = Path.GetFileName(path);
            if (file.EndsWith(PendingFile.Ending, StringComparison.Ordinal))
                Delete(path);
            else if (file.Length == 65 + Ending.Length && Hash128.TryParse(file[..32], out var name) && Hash128.TryParse(file[33..65], out var version))
                Remember(name, version);
        }
    }

    private void Remember(Hash128 name, Hash128 version)
    {
        ref var stored = ref CollectionsMarshal.GetValueRefOrAddDefault(versions, name, out _);
        stored ??= [];
        if (!stored.Contains(version))
            stored.Add(version);
    }
}
