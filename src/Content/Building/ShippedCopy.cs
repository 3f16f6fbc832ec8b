using System.Text.Json.Nodes;
using Brannock.AssetBundles;
using Brannock.Utility;

namespace Content.Building;

/// <summary>The bundles that come with the program, since a new player sees the title and some dialogs before anything was downloaded.</summary>
internal static class ShippedCopy
{
    private const string Folder = $"shipped/{Manifests.Platform}/";

    private static readonly string[] wanted =
    [
        "pref_start", "sce_bootscene", "sce_startscene", "pref_app", "sce_titlescene", "pref_boot", "pref_common", "pref_framework", "pref_languages", "res_resourcedatabase", "rtx_fonts",
        "aud_bgm", "aud_commonsounds",
    ];

    public static void Write(ContentFolder folder)
    {
        var target = folder.PathOf(Folder);
        if (Directory.Exists(target))
            Directory.Delete(target, true);
        Directory.CreateDirectory(target);

        var list = Manifests.PathOf(Manifests.Platform, Manifests.Platform + "_manifest");
        var json = StringUtil.CreateFromCompressedStream(File.OpenRead(folder.PathOf(list)));
        var manifest = CustomBundleManifestV2.Parse(json)!;
        var copied = new HashSet<string>();
        foreach (var name in wanted)
            Copy(name);

        var copy = JsonNode.Parse(json)!;
        copy["bundles"]!.AsArray().RemoveAll(bundle => !copied.Contains((string)bundle!["n"]!));
        File.WriteAllBytes(folder.PathOf(Folder + Path.GetFileName(list)), StringUtil.Compress(copy.ToJsonString()));

        void Copy(string name)
        {
            if (!manifest.ContainsBundle(name) || !copied.Add(name))
                return;
            File.Copy(folder.PathOf(Manifests.PathOf(Manifests.Platform, name)), folder.PathOf(Folder + name));
            foreach (var needed in manifest.GetDependencies(name))
                Copy(needed);
        }
    }
}
