using System.Collections;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>
/// Pictures and other single assets that the game asks for again and again, by bundle and name. What is there is answered at once.
/// Whoever gives a callback gets the asset or null; an asset that has failed is only tried again by a request without one.
/// </summary>
public sealed class AssetPool : Component
{
    private static readonly SoleInstance<AssetPool> instance = new("[AssetPool]: Multiple instances deteceted!");

    /// <summary>In the order in which they came.</summary>
    private readonly List<AssetData> assets = [];

    public static AssetPool? Instance => instance.Current;

    /// <summary>How long what is asked for now may stay.</summary>
    [Fill]
    public PoolLevel CurrentPoolLevel { get; set; } = PoolLevel.SceneDestory;

    /// <summary>The pool is trimmed when it holds more.</summary>
    [Fill]
    public int GcPoolSize { get; set; } = 300;

    /// <summary>About how many a trimmed pool keeps.</summary>
    [Fill]
    public int GcCleanupSize { get; set; } = 100;

    public void SetPoolLevel(PoolLevel poolLevel) => CurrentPoolLevel = poolLevel;

    public void ReqestAsset<T>(string groupName, string assetName)
        where T : class
        => ReqestAssetListener<T>(groupName, assetName, null);

    public void ReqestAssetListener<T>(string groupName, string assetName, Action<T?>? callback)
        where T : class
    {
        var data = FindOrAdd(groupName, assetName);
        if (data.LoadComplete || (callback is not null && data.IsLoadError))
            callback?.Invoke(data.GetAsset<T>());
        else
            StartTask(data.Load(callback));
    }

    public void ReqestAssets<T>(string groupName, params string[] assetNames)
        where T : class
        => ReqestAssetsListener<T>(groupName, null, assetNames);

    /// <summary>Loads several assets of a bundle and calls back once with all, in the order in which the pool holds them.</summary>
    public void ReqestAssetsListener<T>(string groupName, Action<T?[]>? callback, params string[] assetNames)
        where T : class
    {
        foreach (var name in assetNames)
        {
            var data = FindOrAdd(groupName, name);
            if (data is { LoadComplete: false, IsLoadError: false })
                StartTask(data.Load<T>(null));
        }

        if (callback is not null)
            StartTask(WaitLoaded(groupName, callback, assetNames));
    }

    /// <summary>A task that waits for assets that were asked for.</summary>
    public IEnumerator WaitLoaded(string groupName, params string[] assetNames) => WaitLoaded<object>(groupName, null, assetNames);

    public IEnumerator WaitLoaded<T>(string groupName, Action<T?[]>? callback, params string[] assetNames)
        where T : class
    {
        var wanted = FindAssetDataList(groupName, assetNames);
        foreach (var data in wanted)
            yield return data.WaitLoaded();
        callback?.Invoke([.. wanted.Select(data => data.GetAsset<T>())]);
    }

    public T? GetAsset<T>(string groupName, string assetName)
        where T : class
        => FindAssetData(groupName, assetName)?.GetAsset<T>();

    public AssetData? FindAssetData(string groupName, string assetName) => assets.Find(data => data.GroupName == groupName && data.AssetName == assetName);

    /// <summary>The assets of a bundle; all of them when no names are given.</summary>
    public List<AssetData> FindAssetDataList(string groupName, params string[] assetNames) =>
        assets.FindAll(data => data.GroupName == groupName && (assetNames.Length == 0 || assetNames.Contains(data.AssetName)));

    public bool Exist(string groupName, string assetName) => FindAssetData(groupName, assetName) is not null;

    /// <summary>Adds an asset; null when there is one of this name.</summary>
    public AssetData? AddAsset(string groupName, string assetName, object? asset, object? customCls = null)
    {
        if (Exist(groupName, assetName))
            return null;
        var data = new AssetData(groupName, assetName, asset, customCls);
        data.SetPoolLevel(CurrentPoolLevel);
        assets.Add(data);
        return data;
    }

    public void RemoveAsset(string groupName, string assetName) => assets.RemoveAll(data => data.GroupName == groupName && data.AssetName == assetName);

    public void RemoveGroup(string groupName) => assets.RemoveAll(data => data.GroupName == groupName);

    public void RemoveLevel(PoolLevel poolLevel) => assets.RemoveAll(data => data.PoolLevel == poolLevel);

    /// <summary>Moves all assets of a level to another one; new ones get the old level again.</summary>
    public void ChangePoolLevel(PoolLevel fromLevel, PoolLevel toLevel)
    {
        foreach (var data in assets.Where(data => data.PoolLevel == fromLevel))
            data.SetPoolLevel(toLevel, true);
        CurrentPoolLevel = fromLevel;
    }

    protected override void OnCreated() => instance.TryBecome(this);

    protected override void OnUpdated()
    {
        if (assets.Count > GcPoolSize)
            Forget();
    }

    private void Forget()
    {
        var left = assets.Count - GcCleanupSize;
        assets.RemoveAll(data => data.PoolLevel <= PoolLevel.MyDeck && left-- >= 0);
        // Else the bundles would hold on to every picture that a long list has ever shown.
        Bundle.ReleaseUnused();
    }

    private AssetData FindOrAdd(string groupName, string assetName)
    {
        var data = FindAssetData(groupName, assetName);
        data?.SetPoolLevel(CurrentPoolLevel);
        return data ?? (CurrentPoolLevel == PoolLevel.NoPool ? null : AddAsset(groupName, assetName, null)) ?? new AssetData(groupName, assetName, null, null);
    }
}
