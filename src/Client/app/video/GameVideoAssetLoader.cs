using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Engine;

/// <summary>Knows the video that is asked for by name, and gives its bundle back when it is over.</summary>
public static class GameVideoAssetLoader
{
    private const string BUNDLE_SOURCE_NAME = "video";
    private const string _ASSET_PREFIX = "video_";

    private static bool isLoaded;

    public static string VideoName { get; private set; } = "";

    public static void SetVideoName(string name) => VideoName = name;

    public static string VideoAssetBundleName() => _ASSET_PREFIX + VideoName.ToLowerInvariant();

    /// <summary>Loads the video as a clip.</summary>
    public static IAssetLoadRequest? RequestClip()
    {
        isLoaded = true;
        return AssetBundles.RequestAsset<VideoClip>(new BundleDownloadParameters(VideoAssetBundleName(), VideoName, BUNDLE_SOURCE_NAME));
    }

    public static void UnloadVideoAssetIfNeeded()
    {
        if (!isLoaded)
            return;
        isLoaded = false;
        AssetBundles.UnloadBundle(VideoAssetBundleName(), true, true);
    }
}
