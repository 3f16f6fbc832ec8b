using System.Collections;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>One asset of the pool.</summary>
public sealed class AssetData(string groupName, string assetName, object? asset, object? customCls)
{
    /// <summary>The bundle.</summary>
    public string GroupName { get; } = groupName;

    public string AssetName { get; } = assetName;

    public object? Asset { get; private set; } = asset;

    /// <summary>Whatever the one who added the asset wants to find with it.</summary>
    public object? CustomCls { get; } = customCls;

    public PoolLevel PoolLevel { get; private set; } = PoolLevel.SceneDestory;

    /// <summary>Whether the last load has brought nothing.</summary>
    public bool IsLoadError { get; private set; }

    public bool LoadComplete => Asset.Exists();

    /// <summary>Also true while the asset is still on its way.</summary>
    public bool LoadFailed => !LoadComplete;

    public T? GetAsset<T>()
        where T : class
        => Asset as T;

    /// <summary>Raises the level; only a forced change lowers it.</summary>
    public void SetPoolLevel(PoolLevel poolLevel, bool isForce = false)
    {
        if (isForce || poolLevel > PoolLevel)
            PoolLevel = poolLevel;
    }

    /// <summary>A task that loads the asset and calls back with it, or with null. An asset that is there already calls nobody.</summary>
    public IEnumerator Load<T>(Action<T?>? callback)
        where T : class
    {
        IsLoadError = false;
        if (LoadComplete)
            yield break;
        if (AssetBundles.IsServiceReady)
        {
            var request = AssetBundles.RequestAsset<T>(GroupName, AssetName, true);
            yield return request;
            Asset = request?.GetAsset<T>();
        }
        else
        {
            // A template can be looked at alone, with all bundles open beside it.
            Asset = Bundle.Open.FirstOrDefault(bundle => bundle.Name == GroupName)?.Load<T>(AssetName);
        }

        if (!LoadComplete)
        {
            IsLoadError = true;
            Log.Warning($"Asset Pool Data: load failed: {GroupName} {AssetName}");
        }

        callback?.Invoke(GetAsset<T>());
    }

    /// <summary>A task that waits until the asset is there or has failed to come.</summary>
    public IEnumerator WaitLoaded()
    {
        yield return Wait.Until(() => LoadComplete || IsLoadError);
    }
}
