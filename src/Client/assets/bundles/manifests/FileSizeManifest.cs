using Brannock.Serialization;
using Brannock.Utility;

namespace Brannock.AssetBundles;

/// <summary>The sizes of a source's bundles, for sources whose manifest does not tell them.</summary>
public sealed class FileSizeManifest
{
    private readonly Dictionary<string, long> fileSizes;

    private FileSizeManifest(FileSizeManifestData data)
    {
        fileSizes = data.FileSizes.ToDictionary(info => info.BundleName, info => info.FileSize);
    }

    /// <summary>Null when the file is missing or cannot be read.</summary>
    public static FileSizeManifest? FromFile(string filePath)
    {
        try
        {
            return FileUtils.SafeLoadJson(filePath, out _) is { } json && JsonMapper.FromJson<FileSizeManifestData>(json) is { } data ? new FileSizeManifest(data) : null;
        }
        catch (Exception error) when (error is Newtonsoft.Json.JsonException or ArgumentException)
        {
            return null;
        }
    }

    public static FileSizeManifest? FromJsonData(string jsonData) =>
        JsonDataReader.Deserialize<FileSizeManifestData>(jsonData) is { } data ? new FileSizeManifest(data) : null;

    public long GetTotalSize(IEnumerable<string> bundleNames) => bundleNames.Sum(GetBundleSize);

    public long GetBundleSize(string bundleName) => fileSizes.GetValueOrDefault(bundleName);
}
