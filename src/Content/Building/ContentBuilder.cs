using System.Diagnostics;
using System.IO.Hashing;
using System.Text;
using Engine;

namespace Content.Building;

/// <summary>Runs the steps whose sources or code have changed, and removes what no step makes any more.</summary>
internal static class ContentBuilder
{
    /// <returns>The names of the steps that ran.</returns>
    public static IReadOnlyList<string> Build(ContentFolder folder, IReadOnlyList<Step> steps)
    {
        var form = FormOfBundles();
        var changed = steps.AsParallel().Select(step => (Step: step, Key: KeyOf(step, form)))
            .Where(item => !folder.Made.TryGetValue(item.Step.Name, out var made) || made.Key != item.Key || !Array.TrueForAll(made.Files, file => File.Exists(folder.PathOf(file))))
            .ToList();
        var dropped = folder.Made.Keys.Except(steps.Select(step => step.Name)).ToList();
        if (changed.Count == 0 && dropped.Count == 0)
            return [];

        folder.Open();
        var results = new Made[changed.Count];
        Parallel.For(0, changed.Count, i =>
        {
            var output = new Output(folder);
            var start = Stopwatch.GetTimestamp();
            changed[i].Step.Make(output);
            results[i] = new Made(changed[i].Key, output.Written);
            Console.WriteLine($"{changed[i].Step.Name} {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
        });

        var old = dropped.Concat(changed.Select(item => item.Step.Name)).Where(folder.Made.ContainsKey).SelectMany(name => folder.Made[name].Files).ToList();
        foreach (var name in dropped)
            folder.Made.Remove(name);
        for (var i = 0; i < results.Length; i++)
            folder.Made[changed[i].Step.Name] = results[i];
        foreach (var file in old.Except(folder.Made.Values.SelectMany(made => made.Files)))
            File.Delete(folder.PathOf(file));
        folder.Close();
        return [.. changed.Select(item => item.Step.Name)];
    }

    private static string KeyOf(Step step, byte[] form)
    {
        var hash = new XxHash128();
        hash.Append(form);
        foreach (var type in step.Code.Append(typeof(ContentBuilder)))
            hash.Append(type.Module.ModuleVersionId.ToByteArray());
        foreach (var source in step.Sources)
        {
            var path = Path.Combine(Sources.Folder, source);
            string[] files = Directory.Exists(path) ? Directory.GetFiles(path, "*", SearchOption.AllDirectories) : [path];
            foreach (var file in files.Order(StringComparer.Ordinal))
            {
                hash.Append(Encoding.UTF8.GetBytes(Path.GetRelativePath(Sources.Folder, file)));
                hash.Append(File.ReadAllBytes(file));
            }
        }

        return Convert.ToHexString(hash.GetCurrentHash());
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
}
