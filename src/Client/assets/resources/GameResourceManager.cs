using System.Collections;
using Brannock.AssetBundles;
using Engine;
using Bundles = Brannock.AssetBundles.AssetBundles;

namespace Brannock.Resource;

/// <summary>
/// Loads assets by their names alone, for the parts of the game that keep a <see cref="ResourceCache"/>.
/// A cache uses each bundle once, from the first of its names that is loaded to the last that is released.
/// </summary>
public sealed class GameResourceManager : SingletonComponent<GameResourceManager>
{
    private const string ResourceDatabaseBundleName = "res_resourcedatabase";

    private static readonly ResourceDatabase nothingKnown = new();

    private string defaultBundleSource = "";

    /// <summary>Null until <see cref="Initialize"/> has loaded it.</summary>
    public static ResourceDatabase? Database { get; private set; }

    private static ResourceDatabase Known => Database ?? nothingKnown;

    /// <summary>An asset that a cache has; null when it has not, or when the bundle lacks it.</summary>
    public static T? GetAsset<T>(string assetName, ResourceCache? cache)
        where T : class
    {
        if (cache is null)
            return null;
        var name = Clean(assetName);
        IResourceCacheInternal content = cache;
        if (content.GetPreloadAsset<T>(name) is { } asset)
            return asset;
        if (content.GetRef(name) is { } resource)
            return Bundles.LoadAsset<T>(Known.GetAssetBundleNameForResource(resource) ?? "", name);
        Log.Error($"[GameResourceManager]: アセット：{name}はキャッシュ：{cache.Name}に入っていない");
        return null;
    }

    /// <summary>Calls back with an asset that a cache has, or with null.</summary>
    public static void GetAssetAsync<T>(string assetName, ResourceCache? cache, Action<T?>? callback)
        where T : class
    {
        var name = Clean(assetName);
        IResourceCacheInternal? content = cache;
        if (content?.GetPreloadAsset<T>(name) is { } asset)
            callback?.Invoke(asset);
        else
            Bundles.LoadAssetAsync(Known.GetAssetBundleNameForResource(content?.GetRef(name)) ?? "", name, callback);
    }

    /// <summary>A task that loads the database. Without one, nothing is found by its name alone.</summary>
    public IEnumerator Initialize()
    {
        var request = Bundles.RequestAsset<ResourceDatabase>(new BundleDownloadParameters(ResourceDatabaseBundleName, nameof(ResourceDatabase), false));
        yield return request;
        if (request?.GetAsset<ResourceDatabase>() is not { } database)
        {
            Log.Error($"[GameResourceManager]: エラーが発生した：{request?.ErrorString}");
            yield break;
        }

        Database = database;
        database.Initialize();
        if (Bundles.Sources.HasSource(AssetBundleSourceParams.ROOT))
            SetDefaultBundleSource(AssetBundleSourceParams.ROOT);
        else
            Log.Error("[GameResourceManager]: デフォルトソーズを設定できません");
    }

    public void SetDefaultBundleSource(string bundleSourceName) => defaultBundleSource = bundleSourceName;

    /// <summary>Loads the bundles of some assets, so that the assets can be had at once.</summary>
    /// <param name="resources">The assets.</param>
    /// <param name="cache">Has them from then on.</param>
    /// <param name="onComplete">Called at the end, with true even when a bundle has failed.</param>
    /// <param name="bundleSourceName">Empty for the default source.</param>
    public ResourceLoadRequest InitializeResources(IReadOnlyList<ResourceRef> resources, ResourceCache cache, Action<bool>? onComplete = null, string bundleSourceName = "") =>
        Load(new ResourceLoadContext(resources, cache, bundleSourceName, onComplete), LoadBundlesOnly);

    /// <summary>Loads a group as it wants to be loaded.</summary>
    public ResourceLoadRequest InitializeResources<T>(ResourceGroup group, ResourceCache cache, Action<bool>? onComplete = null, string bundleSourceName = "")
        where T : class
        => group.IsPreload ? PreloadAssets<T>(group.Resources, cache, onComplete, bundleSourceName) : InitializeResources(group.Resources, cache, onComplete, bundleSourceName);

    /// <summary>Loads assets with their bundles. When a bundle fails, the callback gets false and the cache stays as it was.</summary>
    public ResourceLoadRequest PreloadAssets<T>(IReadOnlyList<ResourceRef> resources, ResourceCache cache, Action<bool>? onComplete = null, string bundleSourceName = "")
        where T : class
        => Load(new ResourceLoadContext(resources, cache, bundleSourceName, onComplete), Preload<T>);

    /// <summary>Counts one load less of a name; its bundle goes with the last of its names.</summary>
    public void UnloadResource(string resourceName, ResourceCache? cache)
    {
        if (cache is not null)
            ReleaseBundles(cache, ((IResourceCacheInternal)cache).Remove([resourceName]));
    }

    public void UnloadResource(IReadOnlyList<ResourceRef> resources, ResourceCache? cache)
    {
        if (cache is not null)
            ReleaseBundles(cache, ((IResourceCacheInternal)cache).Remove(resources));
    }

    public void Shutdown() => Database = null;

    /// <summary>Names are typed by hand in places, with spaces of both widths.</summary>
    private static string Clean(string assetName) => assetName.Replace(" ", "").Replace("\u3000", "");

    private static void ReleaseBundles(ResourceCache cache, List<ResourceRef> unused)
    {
        var needed = cache.Resources.Select(Known.GetAssetBundleNameForResource).ToHashSet();
        foreach (var name in unused.Select(Known.GetAssetBundleNameForResource))
        {
            if (name is not null && !needed.Contains(name) && cache.Bundles.Remove(name))
                Bundles.UnloadBundle(name, true, true);
        }
    }

    private static IEnumerator LoadBundlesOnly(ResourceLoadContext context, List<string> bundles)
    {
        context.Keep(bundles, null);
        context.TriggerComplete(true);
        yield break;
    }

    private static IEnumerator Preload<T>(ResourceLoadContext context, List<string> bundles)
        where T : class
    {
        if (context.IsError)
        {
            bundles.ForEach(name => Bundles.UnloadBundle(name, true, true));
            context.TriggerComplete(false);
            yield break;
        }

        var assets = new object?[context.Resources.Count];
        var answers = 0;
        foreach (var (i, resource) in context.Resources.Index())
        {
            var bundle = Known.GetAssetBundleNameForResource(resource) ?? "";
            Bundles.LoadAssetAsync<T>(bundle, resource.Name, asset =>
            {
                if (asset is null)
                    Log.Error($"[GameResourceManager]: アセットは存在しない：{resource.Name}  バンドル：{bundle}");
                assets[i] = asset;
                answers++;
            });
        }

        yield return Wait.Until(() => answers == assets.Length);
        context.Keep(bundles, assets);
        context.TriggerComplete(true);
    }

    private ResourceLoadContext Load(ResourceLoadContext context, Func<ResourceLoadContext, List<string>, IEnumerator> finish)
    {
        StartTask(LoadBundles(context, finish));
        return context;
    }

    private IEnumerator LoadBundles(ResourceLoadContext context, Func<ResourceLoadContext, List<string>, IEnumerator> finish)
    {
        var source = context.BundleSourceName.Length > 0 ? context.BundleSourceName : defaultBundleSource;
        var names = Known.GetAllBundleNames(context.Resources);
        var waits = names.ConvertAll(name =>
        {
            Bundles.LoadAssetBundle(new BundleDownloadParameters(name, "", false, source, null, false));
            return Bundles.WaitUntilAllFinished(name, source);
        });
        yield return Wait.Until(() => waits.TrueForAll(wait => wait.IsDone));
        yield return null;
        var loaded = names.FindAll(Bundles.IsBundleLoaded);
        context.IsError = loaded.Count < names.Count || waits.Exists(wait => wait.IsError);
        yield return finish(context, loaded);
    }

    /// <summary>Assets on their way into a cache; a task can wait for them.</summary>
    public class ResourceLoadRequest : IWait
    {
        public bool IsDone { get; private set; }

        public bool IsError { get; internal set; }

        public bool KeepWaiting => !IsDone;

        public void SetDone(bool isError)
        {
            IsError = isError;
            IsDone = true;
        }
    }

    private sealed class ResourceLoadContext(IReadOnlyList<ResourceRef> resources, ResourceCache cache, string bundleSourceName, Action<bool>? onComplete) : ResourceLoadRequest
    {
        public IReadOnlyList<ResourceRef> Resources => resources;

        public string BundleSourceName => bundleSourceName;

        /// <summary>Puts all in the cache, which gives back its second use of a bundle.</summary>
        public void Keep(List<string> bundles, object?[]? assets)
        {
            ((IResourceCacheInternal)cache).Add(resources, assets);
            foreach (var name in bundles.Where(name => !cache.Bundles.Add(name)))
                AssetBundles.AssetBundles.UnloadBundle(name, true, true);
        }

        public void TriggerComplete(bool result)
        {
            SetDone(!result);
            onComplete?.Invoke(result);
        }
    }
}
