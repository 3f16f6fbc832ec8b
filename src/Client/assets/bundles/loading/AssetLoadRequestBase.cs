/*
 * Holds the state and results of a request for assets, while derived classes drive it through
 * Update and the protected setters. A request is done once its list of assets is set or an error
 * is noted.
 */
using Brannock.AssetBundles.Interfaces;

namespace Brannock.AssetBundles;

public delegate void AssetLoadFinishedEventHandler(AssetLoadRequestBase request);

public abstract class AssetLoadRequestBase(string assetBundleName, string assetName, Type assetType) : IAssetLoadRequest
{
    /// <summary>
    /// Null until the load has ended. An asset that was not found gives a list with one null in it,
    /// which still counts as ended.
    /// </summary>
    private object?[]? assets;
    private bool isWaitingForBundleLoad = true;

    public event AssetLoadFinishedEventHandler? OnCompleted;

    /// <summary>The full name of the bundle.</summary>
    public string AssetBundleName { get; } = assetBundleName;

    public string AssetName { get; } = assetName;

    public Type AssetType { get; } = assetType;

    public string ErrorString { get; private set; } = "";

    public bool IsDone => assets is not null || IsError;

    public bool IsError => ErrorString.Length > 0;

    public bool KeepWaiting => !IsDone;

    public bool IsWaitingForBundleLoad
    {
        get => isWaitingForBundleLoad && !IsDone;
        protected set => isWaitingForBundleLoad = value;
    }

    /// <summary>
    /// Null may mean that the load is not done, found nothing, or found an asset of another type.
    /// </summary>
    public T? GetAsset<T>()
        where T : class
        => assets is [var first, ..] ? first as T : null;

    /// <summary>
    /// Keeps the length and order: of three assets, one of another type becomes a null among the
    /// three.
    /// </summary>
    public T?[]? GetAssets<T>()
        where T : class
        => assets is null ? null : Array.ConvertAll(assets, asset => asset as T);

    public virtual void Update(LoadedAssetBundle? loadedBundle, string errorString)
    {
    }

    protected void SetError(string errorString) => ErrorString = errorString;

    protected void SetAsset(object? asset) => assets = [asset];

    protected void SetAssets(IEnumerable<object> all) => assets = [.. all];

    protected void OnLoadComplete() => OnCompleted?.Invoke(this);
}
