/*
 * Copies a chosen set of bundles, with all that they need, into the shipped folder, and gives each
 * copied source a manifest cut down to them. The public method handles the platform's bundles,
 * then the story's, and last writes a hash over the full manifests. It reads bundles and manifests
 * from the content folder, so both must be there before it runs.
 */
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Brannock.AssetBundles;
using Brannock.Utility;

namespace Content.Building;

/// <summary>The bundles that come with the program, since a new player sees the title, some dialogs and their welcome before anything was downloaded.</summary>
internal static class ShippedCopy
{
    private static readonly string[] wanted =
    [
        "pref_start", "sce_bootscene", "sce_startscene", "pref_app", "sce_titlescene", "pref_boot", "pref_common", "pref_framework", "pref_languages", "res_resourcedatabase", "rtx_fonts",
        "aud_bgm", "aud_commonsounds",
    ];

    public static void Write(ContentFolder folder)
    {
        // The platform has to come first: its target folder holds the story's, so clearing it
        // later would delete the story's copy.
        Write(folder, Manifests.Platform, wanted);
        Write(folder, Manifests.Story, ["scenra_book", "scenra_tutorial"]);

        // The hash covers the full manifests of all sources, the master tables' too, in the order
        // of AllSources; another order would give another hash.
        var lists = Manifests.AllSources.SelectMany(source => File.ReadAllBytes(folder.PathOf(Manifests.PathOf(source, source + "_manifest"))));
        File.WriteAllText(folder.PathOf("shipped/" + ShippedEdition.FileName), Convert.ToHexStringLower(SHA256.HashData([.. lists])));
    }

    private static void Write(ContentFolder folder, string source, string[] bundles)
    {
        var shipped = "shipped/" + Manifests.PathOf(source, "")[ContentFolder.Bundles.Length..];
        var target = folder.PathOf(shipped);
        if (Directory.Exists(target))
            Directory.Delete(target, true);
        Directory.CreateDirectory(target);

        var list = Manifests.PathOf(source, source + "_manifest");
        var json = StringUtil.CreateFromCompressedStream(File.OpenRead(folder.PathOf(list)));
        var manifest = CustomBundleManifestV2.Parse(json)!;
        var copied = new HashSet<string>();
        foreach (var name in bundles)
            Copy(name);

        var copy = JsonNode.Parse(json)!;
        // The ids of the remaining entries stay as they are, so their "dep" numbers still point at
        // the right bundles.
        copy["bundles"]!.AsArray().RemoveAll(bundle => !copied.Contains((string)bundle!["n"]!));
        File.WriteAllBytes(folder.PathOf(shipped + Path.GetFileName(list)), StringUtil.Compress(copy.ToJsonString()));

        void Copy(string name)
        {
            // A wanted name that the manifest lacks is passed over. A name already copied ends the
            // recursion, as File.Copy would throw on a second copy.
            if (!manifest.ContainsBundle(name) || !copied.Add(name))
                return;
            File.Copy(folder.PathOf(Manifests.PathOf(source, name)), folder.PathOf(shipped + name));
            foreach (var needed in manifest.GetDependencies(name))
                Copy(needed);
        }
    }
}
