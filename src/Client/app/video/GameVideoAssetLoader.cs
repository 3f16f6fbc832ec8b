using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Engine;

/// <summary>Knows the video that is asked for by name, and gives its bundle back when it is over.</summary>
public static partial class GameVideoAssetLoader
{
    private const string BUNDLE_SOURCE_NAME = "video";
    private const string _ASSET_PREFIX = "video_";

    /// <summary>The name may be another video's by the time this one is over.</summary>
    private static string? loadedBundle;

    public static string VideoName { get; private set; } = "";

    public static void SetVideoName(string name) => VideoName = name;

    public static string VideoAssetBundleName() => _ASSET_PREFIX + VideoName.ToLowerInvariant();

    /// <summary>Loads the video as a clip.</summary>
    public static IAssetLoadRequest? RequestClip()
    {
        loadedBundle = VideoAssetBundleName();
        return AssetBundles.RequestAsset<VideoClip>(new BundleDownloadParameters(loadedBundle, VideoName, BUNDLE_SOURCE_NAME));
    }

    public static void UnloadVideoAssetIfNeeded()
    {
        copiedBundle?.Unload(true);
        copiedBundle = null;
        if (loadedBundle is null)
            return;
        AssetBundles.UnloadBundle(loadedBundle, true, true);
        loadedBundle = null;
    }
}
