namespace Brannock.AssetBundles.Utility;

/// <summary>The names of files and folders that hold downloaded bundles and what is known of them.</summary>
public static class Const
{
    /// <summary>In the persistent folder; all else lies below it.</summary>
    public const string CACHE_FOLDER = "bundle_cache";

    public const string DEFAULT_CACHE_NAME = "default_cache";
    public const string LOC_CACHE_NAME = "localization_cache";
    public const string SOURCE_DATA_FOLDER = "source_data";
    public const string TEMP_DOWNLOAD_FOLDER = "bundle_download_temp";
    public const string SIZE_MANIFEST_FILENAME = "file_size_manifest";
    public const string SIZE_MANIFEST_HASH_FILENAME = "file_size_manifest_hash";
    public const string SOURCE_HASH_FILE_FORMAT = "__hash_{0}";
    public const string SOURCE_DATA_FILE_FORMAT = "__data_{0}";
}
