using System.Text.Json.Nodes;
using Brannock.Utility;
using Engine;

namespace Content.Building;

/// <summary>The lists by which games know which bundles a source has, how large they are and what they need.</summary>
internal static class Manifests
{
    /// <summary>The source of the platform's own bundles, in whose folder the others lie.</summary>
    public const string Platform = "Android";

    /// <summary>The source of the master tables.</summary>
    public const string Master = "master";

    /// <summary>The source of the story's scripts.</summary>
    public const string Story = "local_scenra";

    private const int Version = 2;
    private const int FirstId = 100;

    public static string[] AllSources { get; } = [Platform, Master, Story];

    public static string PathOf(string source, string file) =>
        $"{ContentFolder.Bundles}{Platform}/{(source == Platform ? "" : source + "/")}{file}";

    public static void Write(ContentFolder folder)
    {
        // A game asks every source for its list, also one that has nothing yet.
        foreach (var source in AllSources)
            Files.Write(folder.PathOf(PathOf(source, source + "_manifest")), StringUtil.Compress(ToJson(BundlesOf(source, folder.Made.Values))));
    }

    /// <summary>The bundles of a source by their names, in order.</summary>
    public static List<(string Name, MadeBundle Bundle)> BundlesOf(string source, IEnumerable<Made> made)
    {
        var start = PathOf(source, "");
        return
        [
            .. made.SelectMany(step => step.Bundles).Where(bundle => SourceOf(bundle.Key) == source)
                .Select(bundle => (bundle.Key[start.Length..], bundle.Value)).OrderBy(bundle => bundle.Item1, StringComparer.Ordinal),
        ];
    }

    private static string SourceOf(string path) => Array.Find([Master, Story], source => path.StartsWith(PathOf(source, ""), StringComparison.Ordinal)) ?? Platform;

    private static string ToJson(List<(string Name, MadeBundle Bundle)> bundles)
    {
        var holders = new Dictionary<string, int>();
        for (var i = 0; i < bundles.Count; i++)
        {
            foreach (var name in bundles[i].Bundle.Assets.Values.SelectMany(names => names))
                holders.TryAdd(name, i);
        }

        var needs = bundles.ConvertAll(bundle => bundle.Bundle.Needs.Select(name => holders.GetValueOrDefault(name, -1)).Where(index => index >= 0).ToHashSet());
        OpenCircles(needs, bundles);
        return new JsonObject
        {
            ["version"] = Version,
            ["bundles"] = new JsonArray([.. bundles.Select((bundle, i) => new JsonObject
            {
                ["id"] = FirstId + i,
                ["n"] = bundle.Name,
                ["sz"] = bundle.Bundle.Info.Length,
                ["crc"] = bundle.Bundle.Info.Crc,
                ["h"] = bundle.Bundle.Info.Hash.ToString(),
                ["dep"] = new JsonArray([.. needs[i].Order().Select(index => JsonValue.Create(FirstId + index))]),
            })]),
        }.ToJsonString();
    }

    /// <summary>Bundles that need each other would wait for ever: the later one is loaded without the earlier.</summary>
    private static void OpenCircles(List<HashSet<int>> needs, List<(string Name, MadeBundle Bundle)> bundles)
    {
        var finished = new HashSet<int>();
        var open = new List<int>();
        for (var i = 0; i < needs.Count; i++)
            Visit(i);

        void Visit(int index)
        {
            if (!finished.Add(index))
                return;
            open.Add(index);
            foreach (var need in needs[index].Order().ToList())
            {
                if (open.Contains(need))
                {
                    needs[index].Remove(need);
                    Console.WriteLine($"warning: {bundles[index].Name} and {bundles[need].Name} need each other.");
                }
                else
                {
                    Visit(need);
                }
            }

            open.Remove(index);
        }
    }
}
