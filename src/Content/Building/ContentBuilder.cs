using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO.Hashing;
using System.Text;
using Engine;

namespace Content.Building;

/// <summary>Runs the steps whose sources or code have changed.</summary>
internal sealed class ContentBuilder(ContentFolder folder, StepCache? cache = null)
{
    private readonly byte[] form = FormOfBundles();
    private readonly ConcurrentDictionary<string, byte[]> sources = new();
    private readonly HashSet<string> known = [];
    private readonly List<string> old = [];

    /// <summary>A folder that is still open was left by a build that broke off.</summary>
    private bool hasChanged = folder.IsOpen;

    /// <summary>Makes what is missing or no longer right, side by side.</summary>
    /// <exception cref="AggregateException">Its <see cref="FormatException"/>s tell which steps cannot use their sources, and why.</exception>
    public void Run(IReadOnlyList<Step> steps)
    {
        known.UnionWith(steps.Select(step => step.Name));
        var due = steps.AsParallel().AsOrdered().Select(step => (Step: step, Key: KeyOf(step))).Where(item => !IsFresh(item.Step, item.Key)).ToList();
        if (due.Count == 0)
            return;

        Open();
        folder.Invalidate(due.Select(item => item.Step.Name));
        var made = new Made[due.Count];
        Parallel.For(0, due.Count, i => made[i] = cache?.Restore(due[i].Key, folder) ?? Make(due[i].Step, due[i].Key));
        for (var i = 0; i < made.Length; i++)
            Replace(due[i].Step.Name, made[i]);
    }

    /// <summary>Removes what no step makes any more, and gives changed bundles their new number.</summary>
    public void Finish()
    {
        foreach (var name in folder.Made.Keys.Except(known).ToList())
        {
            Open();
            Replace(name, null);
        }

        if (!hasChanged)
            return;
        foreach (var file in old.Except(folder.Made.Values.SelectMany(made => made.Files)))
            File.Delete(folder.PathOf(file));
        folder.Close();
    }

    /// <summary>A bundle that shows when the engine begins to write them in another way.</summary>
    private static byte[] FormOfBundles()
    {
        var sample = new BundleWriter();
        sample.AddPicture("picture", [1]);
        sample.AddText("text", "text");
        sample.AddFont("font", "family");
        sample.AddAtlas("atlas", "picture");
        return sample.ToArray();
    }

    private Made Make(Step step, string key)
    {
        var start = Stopwatch.GetTimestamp();
        var output = new Output(folder);
        Dictionary<string, string> read;
        try
        {
            read = Sources.Watch(() => step.Make(output));
        }
        catch (Exception error) when (CauseOf(error) is FormatException or FileNotFoundException)
        {
            throw new FormatException($"{step.Name}: error: {CauseOf(error).Message}", error);
        }

        var made = output.ToMade(key) with { Read = read };
        Console.WriteLine($"{step.Name}: {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
        if (step.IsSlow)
            cache?.Keep(made, folder);
        return made;
    }

    /// <summary>A step's own parallel work wraps what it throws, and so does a class that reads its sources as it is first used.</summary>
    private static Exception CauseOf(Exception error) => ((error as AggregateException)?.Flatten().InnerExceptions[0] ?? error).GetBaseException();

    private bool IsFresh(Step step, string key) =>
        folder.Made.TryGetValue(step.Name, out var made) && made.IsRight(key) && Array.TrueForAll(made.Files, file => File.Exists(folder.PathOf(file)));

    private void Open()
    {
        if (!hasChanged)
            folder.Open();
        hasChanged = true;
    }

    private void Replace(string name, Made? made)
    {
        if (folder.Made.Remove(name, out var before))
            old.AddRange(before.Files);
        if (made is not null)
            folder.Made[name] = made;
    }

    /// <summary>The code counts as it stands in its files, so that the same sources give the same key wherever they are compiled.</summary>
    private string KeyOf(Step step)
    {
        var hash = new XxHash128();
        hash.Append(form);
        hash.Append(Encoding.UTF8.GetBytes(step.Name + step.Circumstances));
        foreach (var type in step.Code)
            hash.Append(type.Module.ModuleVersionId.ToByteArray());
        foreach (var source in step.Sources)
            hash.Append(sources.GetOrAdd(source, HashOf));
        return Convert.ToHexString(hash.GetCurrentHash());
    }

    private static byte[] HashOf(string source)
    {
        var hash = new XxHash128();
        foreach (var file in Sources.FilesOf(source))
        {
            hash.Append(Encoding.UTF8.GetBytes(Path.GetRelativePath(Sources.Folder, file)));
            hash.Append(File.ReadAllBytes(file));
        }

        return hash.GetCurrentHash();
    }
}
