/*
 * Writes the folder tree that the tests' server and the shipped program read bundles from. Publish
 * and Ship differ only in the target folder and in the boot file that Ship adds; both go through
 * Write. For each source, Write stores the bundle files first, collects a manifest line from the
 * same bytes, and then writes the compressed manifest beside them.
 */
using Brannock.AssetBundles;
using Brannock.Utility;
using Engine;

namespace Client.Tests;

/// <summary>Lays out bundles and manifests as the resource host has them.</summary>
internal static class Publisher
{
    /// <summary>
    /// The empty name is the platform's own source, whose files lie directly in the platform
    /// folder. A bundle with a Source not listed here is not written.
    /// </summary>
    private static readonly string[] sources = ["", "master", "local_scenra"];

    /// <summary>A picture of one pixel.</summary>
    public static readonly byte[] Dot = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    /// <returns>The length of each bundle's file.</returns>
    public static Dictionary<string, long> Publish(string contentFolder, int version, params IReadOnlyList<MadeBundle> bundles) =>
        Write(Path.Combine(contentFolder, "bundles", version.ToString(), "Android"), bundles);

    /// <summary>Lays out what comes with the program: the settings of the bundles and a copy of some.</summary>
    public static void Ship(string folder, params IEnumerable<string> bundleNames) => Ship(folder, [.. bundleNames.Select(name => new MadeBundle(name, "shipped"))]);

    public static void Ship(string folder, IReadOnlyList<MadeBundle> bundles)
    {
        Write(Path.Combine(folder, "Android"), bundles);
        // BundleGame loads this file in its constructor, so shipping must come before a game is
        // made.
        File.WriteAllBytes(Path.Combine(folder, "boot"), GameTemplates.ToBundle("Assets", AssetBundleSettings.DEFAULT_SETTINGS_NAME));
    }

    /// <summary>Writes the folder of the platform, with all sources in it.</summary>
    private static Dictionary<string, long> Write(string folder, IReadOnlyList<MadeBundle> bundles)
    {
        // Keyed by name alone, so a name used in two sources keeps the length from the later one.
        var lengths = new Dictionary<string, long>();
        foreach (var source in sources)
        {
            var sourceFolder = Path.Combine(folder, source);
            var own = bundles.Where(bundle => bundle.Source == source).ToList();
            var lines = new List<string>();
            foreach (var (id, bundle) in own.Index())
            {
                var writer = new BundleWriter();
                writer.AddText(bundle.Asset, bundle.Text);
                foreach (var picture in bundle.Pictures)
                    writer.AddPicture(picture, Dot);
                // A given File replaces the written bundle entirely, so Text, Asset and Pictures
                // then have no effect.
                var file = bundle.File ?? writer.ToArray();
                var info = BundleInfo.Of(file);
                var path = Path.Combine(sourceFolder, bundle.Name);
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllBytes(path, file);
                lengths[bundle.Name] = info.Length;
                // Ids are positions within the source. In LoadingTests broken needs b and nowhere,
                // which gives [1,99999].
                var needs = bundle.Needs.Select(name => own.FindIndex(other => other.Name == name) is >= 0 and var index ? index : 99999);
                lines.Add($$"""{"id":{{id}},"n":"{{bundle.Name}}","sz":{{info.Length}},"crc":{{info.Crc}},"h":"{{info.Hash}}","dep":[{{string.Join(',', needs)}}]}""");
            }

            var manifest = $$"""{"version":2,"bundles":[{{string.Join(',', lines)}}]}""";
            Files.Write(Path.Combine(sourceFolder, (source.Length == 0 ? "Android" : source) + "_manifest"), StringUtil.Compress(manifest));
        }

        return lengths;
    }
}
