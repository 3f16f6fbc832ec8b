using System.Collections;
using System.Globalization;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles.Utility;

/// <summary>The manifests that the device has saved, one of each source in a folder for each data version.</summary>
public static class ManifestUtil
{
    /// <summary>The file of a source's manifest, on the device as on the host.</summary>
    public static string MaifestNameV2(string sourceName) => $"{sourceName}_manifest";

    public static string ManifestV2DirectoryPath(int version) =>
        FileUtils.CombinePath(BundleUtils.GetSourceDataFolderPath(), version.ToString("00000", CultureInfo.InvariantCulture));

    public static string FullManifestV2Path(string sourceName, int version) =>
        FileUtils.CombinePath(ManifestV2DirectoryPath(version), MaifestNameV2(sourceName));

    public static void SaveManifestV2(string sourceName, int version, CustomBundleManifestV2 manifest) =>
        FileUtils.SerializeJsonFile(FullManifestV2Path(sourceName, version), manifest);

    /// <summary>Null when there is none, or none that can be read. May be called on any thread.</summary>
    public static CustomBundleManifestV2? LoadManifestV2(string sourceName, int version)
    {
        var path = FullManifestV2Path(sourceName, version);
        if (!File.Exists(path))
            return null;
        try
        {
            return CustomBundleManifestV2.Parse(File.ReadAllText(path));
        }
        catch (Exception error)
        {
            Log.Error($"[DeserializeJsonFile]: エラー：　{error}");
            return null;
        }
    }

    public static Dictionary<string, uint> GenerateBundleIdMapping(IReadOnlyList<string> bundleNames) =>
        bundleNames.Index().ToDictionary(item => item.Item, item => 100 + (uint)item.Index);

    public static uint[] GetDependencyIds(string bundleName, AssetBundleManifest manifest, IReadOnlyDictionary<string, uint> nameToIdMapping) =>
        nameToIdMapping.ContainsKey(bundleName) ? Array.ConvertAll(manifest.GetDirectDependencies(bundleName), name => nameToIdMapping[name]) : [];

    /// <summary>A task that fetches a manifest that is a bundle. The caller has to unload the bundle that it gets.</summary>
    public static IEnumerator LoadEngineManifest(string url, Hash128? hash, Action<Bundle?, AssetBundleManifest?> onComplete)
    {
        var request = WebRequest.GetBundle(url, url, hash ?? default);
        request.Send();
        yield return request;
        var bundle = request.Asset as Bundle;
        var list = bundle?.Load<TextAsset>(AssetBundleManifest.AssetName);
        if (list is null)
            bundle?.Unload(true);
        onComplete(bundle, list is null ? null : new AssetBundleManifest(list.Text));
    }

    public static FileSizeManifest? LoadSizeManifestFromFile(string sourceName) =>
        FileSizeManifest.FromFile(FileUtils.CombinePath(BundleUtils.GetSourceDataFolderPath(), string.Format(CultureInfo.InvariantCulture, Const.SOURCE_DATA_FILE_FORMAT, sourceName)));

    /// <summary>Puts the saved manifests of a version aside.</summary>
    public static void BackupManifests(int version)
    {
        var folder = ManifestV2DirectoryPath(version);
        if (!Directory.Exists(folder))
            return;
        foreach (var file in Directory.GetFiles(folder))
        {
            var aside = FileUtils.CombinePath(folder, "_" + Path.GetFileName(file));
            if (!File.Exists(aside))
                File.Move(file, aside);
        }
    }

    /// <summary>A task that compares two manifests alone, whatever the device holds; see <see cref="BundleManifestDiffTool"/>.</summary>
    public static IEnumerator DiffManifests(string sourceName, CustomBundleManifestV2 oldManifest, CustomBundleManifestV2 newManifest, Action<ManifestDiffResult>? onComplete)
    {
        var downloads = new BundleDownloadList();
        foreach (var (index, entry) in newManifest.GetEntries().Index())
        {
            if (oldManifest.GetEntry(entry.Name) is not { } old || old.Hash != entry.Hash || old.CheckSum != entry.CheckSum)
                downloads.Add(new BundleDownloadParameters(entry.Name, "", true, sourceName, null, true), entry.Hash);
            if (index % 10 == 0 && GameTimeUtils.IsAboveFrameTimeBudget())
                yield return null;
        }

        onComplete?.Invoke(new ManifestDiffResult(downloads, oldManifest.GetRemovedBundles(newManifest)));
    }
}
