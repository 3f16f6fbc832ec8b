/*
 * Reads the scenario scripts into one book and derives build steps from it. Steps joins the
 * recipes for pictures and sounds by path, then has Read fill the book and compare the files that
 * scripts name with those paths. It yields a step for the book and its mistakes, one for each
 * bundle path of needed files, and one for the tutorial. The scripts are read while the steps are
 * enumerated; pictures and sounds are made later, when a packing step calls their recipes.
 */
using System.Text;
using Content.Building;
using Content.Pictures;
using Content.Pictures.Scenarios;
using Content.Sounds;
using Engine;

namespace Content.Narration;

/// <summary>Checks the scenarios and packs them: the book, a bundle for each folder of their files, and one with all that the tutorial needs.</summary>
internal sealed class ScenarioSteps : IStepSet
{
    /// <summary>Holds the mistakes of the last run, a line each.</summary>
    public const string MistakeFile = "scenario_mistakes.txt";

    private const string Scripts = "scenarios";
    private const string Voices = "Sound/Voice/";
    private const string CastFile = "cast.txt";
    private const string TutorialSheet = "チュートリアルシナリオ";

    private static readonly string[] pictureSources = [.. PictureSteps.Tools, "Pictures/Scenarios", "Pictures/Places"];
    private static readonly string[] soundSources = [SoundSteps.Tools, "Sounds/Voices", "tables/voices.csv", "Narration/music", "Narration/ScenarioSounds.cs", "Pictures/Scenarios/Cast.cs"];

    public IEnumerable<Step> Steps
    {
        get
        {
            // Paths have to be unique across the three sources: ToDictionary throws on a second
            // recipe for the same one.
            var recipes = Cast.Pictures.Concat(Settings.Pictures).Select(picture => (Path: picture.Name, Make: picture.Draw)).Concat(ScenarioSounds.Files).ToDictionary();
            var (book, text, mistakes) = Read(recipes.Keys);
            yield return new Step("scenra_book", [Scripts, "Narration/ScenarioSteps.cs"], output =>
            {
                var bundle = new BundleWriter();
                bundle.AddText("book", text);
                output.WriteBundle("scenra_book", bundle, Manifests.Story);
                output.Write(MistakeFile, Encoding.UTF8.GetBytes(mistakes));
            })
            { Circumstances = mistakes };

            // Few have anything to ask or to call out: only lines that are spoken are made.
            var spoken = FilesOf(book, "").ToHashSet();
            // Only recipes under the voice folder can drop out here; other pictures and sounds are
            // packed even if no scenario names them.
            var needed = recipes.Where(recipe => !recipe.Key.StartsWith(Voices, StringComparison.Ordinal) || spoken.Contains(recipe.Key));
            foreach (var folder in needed.GroupBy(recipe => MorvekScenraAssetBundleLoader.FormatBundlePath(recipe.Key)))
                yield return Pack(folder.Key, [.. folder]);
            // These files are also in the bundles above, so the tutorial's bundle holds a second
            // copy of them.
            var tutorial = FilesOf(book, ScenarioBook.KeyOf(TutorialSheet, "")).Concat(FilesOf(book, ScenarioBook.KeyOf("Common", "Skip"))).ToHashSet();
            yield return Pack("scenra_tutorial", [.. recipes.Where(recipe => tutorial.Contains(recipe.Key))]);
        }
    }

    private static (ScenarioBook Book, string Text, string Mistakes) Read(IEnumerable<string> known)
    {
        var (book, whole, mistakes) = (new ScenarioBook(), new StringBuilder(), new StringBuilder());
        var seen = known.ToHashSet();
        // False sorts before true, so the cast file comes first; the others keep their order,
        // because OrderBy is stable.
        foreach (var file in Sources.FilesOf(Scripts).OrderBy(file => Path.GetFileName(file) != CastFile))
        {
            var (text, place) = (File.ReadAllText(file), $"{Scripts}/{Path.GetFileName(file)}");
            whole.AppendLine(text);
            foreach (var (line, message) in book.Read(text))
                mistakes.AppendLine($"{place}({line}): error: {message}");
            // The book still holds the scenarios of earlier files, so Add does two jobs: it passes
            // over paths that have a recipe and those already reported. A missing path is thus
            // named once, with the file that first brought it in.
            foreach (var path in FilesOf(book, "").Where(seen.Add))
                mistakes.AppendLine($"{place}: error: Nothing makes {path}.");
        }

        return (book, whole.ToString(), mistakes.ToString());
    }

    private static IEnumerable<string> FilesOf(ScenarioBook book, string keyStart) =>
        book.Scenarios.Where(scenario => scenario.Key.StartsWith(keyStart, StringComparison.Ordinal)).SelectMany(scenario => scenario.Value)
            .SelectMany(command => command.Files).Select(file => file.FileName);

    private static bool IsSound(string path) => path.StartsWith("Sound/", StringComparison.Ordinal);

    private static Step Pack(string name, KeyValuePair<string, Func<byte[]>>[] files) =>
        new(name, [.. files.SelectMany(file => IsSound(file.Key) ? soundSources : pictureSources).Distinct()], output =>
        {
            var bundle = new BundleWriter();
            // The recipes run in parallel, yet AsOrdered hands on their results in the order of
            // the files, and the loop adds them one at a time.
            foreach (var (path, content) in files.AsParallel().AsOrdered().Select(file => (file.Key, file.Value())))
                bundle.Add(Path.GetFileName(path), IsSound(path) ? AssetKinds.Sound : AssetKinds.Texture, content);
            output.WriteBundle(name, bundle, Manifests.Story);
        })
        { IsSlow = true, Circumstances = string.Join(' ', files.Select(file => file.Key)) };
}
