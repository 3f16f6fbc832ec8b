using Engine;

namespace Brannock.AssetBundles.Interfaces;

/// <summary>
/// Assets on their way out of a bundle; a task can wait for them. A request always ends. One that has succeeded uses its bundle until
/// <see cref="AssetBundles.UnloadBundle"/> is called for it; one that has failed uses nothing.
/// </summary>
public interface IAssetLoadRequest : IWait
{
    /// <summary>Raised when the bundle could be loaded, whether or not it has the asset. Not raised when the bundle has failed.</summary>
    event AssetLoadFinishedEventHandler? OnCompleted;

    string AssetName { get; }

    /// <summary>Empty when nothing is wrong.</summary>
    string ErrorString { get; }

    bool IsDone { get; }

    bool IsError { get; }

    /// <summary>The asset, or the first of several; null until the request is done, and for another type.</summary>
    T? GetAsset<T>()
        where T : class;

    /// <summary>All assets, null in place of those of another type.</summary>
    T?[]? GetAssets<T>()
        where T : class;

    /// <summary>Called once a frame.</summary>
    /// <param name="loadedBundle">The bundle, once it is loaded with all that it needs.</param>
    /// <param name="errorString">Why it never will be; else empty.</param>
    void Update(LoadedAssetBundle? loadedBundle, string errorString);
}
