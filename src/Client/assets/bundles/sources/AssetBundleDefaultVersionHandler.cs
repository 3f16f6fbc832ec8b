using Brannock.AssetBundles.Interfaces;

namespace Brannock.AssetBundles;

/// <summary>Knows what the settings say, for a game without a server to ask.</summary>
public sealed class AssetBundleDefaultVersionHandler(string url, int version) : IAssetBundleVersionHandler
{
    private readonly AssetBundleVersionRequestResult result = new(url, version, false);

    public void RequestAssetBundleVersion(Action<AssetBundleVersionRequestResult> onComplete) => onComplete(result);
}
