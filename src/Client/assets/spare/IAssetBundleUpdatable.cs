namespace Brannock.AssetBundles.Interfaces;

public interface IAssetBundleUpdatable
{
    bool IsDone { get; }

    /// <summary>Called once a frame.</summary>
    void Update();
}
