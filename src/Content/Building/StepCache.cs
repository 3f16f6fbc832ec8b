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

    /// <summary>Copies a result into the folder; null when there is no whole one.</summary>
    public Made? Restore(string key, ContentFolder folder)
    {
        try
        {
            var made = JsonSerializer.Deserialize<Made>(File.ReadAllBytes(Path.Combine(root, key, Record)))!;
            foreach (var file in made.Files)
                Files.Write(folder.PathOf(file), File.ReadAllBytes(Path.Combine(root, key, file)));
            return made;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }

    public void Keep(Made made, ContentFolder folder)
    {
        try
        {
            foreach (var file in made.Files)
                Files.Write(Path.Combine(root, made.Key, file), File.ReadAllBytes(folder.PathOf(file)));

            // The record comes last: a result without one does not count.
            Files.Write(Path.Combine(root, made.Key, Record), JsonSerializer.SerializeToUtf8Bytes(made));
            foreach (var old in Directory.GetDirectories(root).Where(entry => DateTime.UtcNow - Directory.GetLastWriteTimeUtc(entry) > lifetime))
                Directory.Delete(old, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A cache that is full, read-only or being written by another build only costs time.
        }
    }
}
