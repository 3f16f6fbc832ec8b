using System.IO.Hashing;
using System.Text;
using System.Text.Json;
using Engine;

namespace Content.Building;

/// <summary>Keeps the results of slow steps by their keys, so that another branch or checkout with the same sources only copies them.</summary>
internal sealed class StepCache(string root)
{
    private const string Record = "made.json";

    private static readonly TimeSpan lifetime = TimeSpan.FromDays(14);

    /// <summary>Null while the program is older than its code: its results would be kept under the keys of code that it does not have.</summary>
    public static StepCache? OfUser()
    {
        var built = File.GetLastWriteTimeUtc(typeof(StepCache).Assembly.Location);
        var code = Directory.EnumerateFiles(Sources.Folder, "*.cs", SearchOption.AllDirectories);
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        return home.Length == 0 || code.Any(file => File.GetLastWriteTimeUtc(file) > built) ? null : new StepCache(Path.Combine(home, ".cache", "ninefold", "content"));
    }

    /// <summary>Copies a result into the folder; null when there is no whole one. A key has several where the step has read other sources at times.</summary>
    public Made? Restore(string key, ContentFolder folder)
    {
        if (!Directory.Exists(root))
            return null;
        foreach (var result in Directory.GetDirectories(root, key + "*", new EnumerationOptions()))
        {
            try
            {
                var made = JsonSerializer.Deserialize<Made>(File.ReadAllBytes(Path.Combine(result, Record)))!;
                if (!made.IsRight(key))
                    continue;
                foreach (var file in made.Files)
                    Files.Write(folder.PathOf(file), File.ReadAllBytes(Path.Combine(result, file)));
                return made;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
            {
                // Another build may be writing it, or has cleared it away.
            }
        }

        return null;
    }

    public void Keep(Made made, ContentFolder folder)
    {
        var read = Convert.ToHexString(XxHash128.Hash(Encoding.UTF8.GetBytes(string.Concat(made.Read))));
        var result = Path.Combine(root, made.Read.Count == 0 ? made.Key : $"{made.Key}-{read}");
        try
        {
            foreach (var file in made.Files)
                Files.Write(Path.Combine(result, file), File.ReadAllBytes(folder.PathOf(file)));

            // The record comes last: a result without one does not count.
            Files.Write(Path.Combine(result, Record), JsonSerializer.SerializeToUtf8Bytes(made));
            foreach (var old in Directory.GetDirectories(root).Where(entry => DateTime.UtcNow - Directory.GetLastWriteTimeUtc(entry) > lifetime))
                Directory.Delete(old, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A cache that is full, read-only or being written by another build only costs time.
        }
    }
}
