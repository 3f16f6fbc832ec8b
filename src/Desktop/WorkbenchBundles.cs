/*
 * Answers two bundle interfaces with one proxy class: each call to either arrives in Invoke, which
 * picks an answer by the member's name and the shape of its arguments. Names, lookups and loads
 * rest on Bundle.Open as it is at the moment of the call, so nothing is kept here. Direct loads
 * return the asset, while requests wrap an asynchronous load that is updated frame by frame until
 * done.
 */
using System.Reflection;
using Brannock.AssetBundles;
using Brannock.AssetBundles._Internal;
using Brannock.AssetBundles.Interfaces;
using Engine;
using R3;

namespace Desktop;

/// <summary>
/// Lets the game load its assets from the bundles that are open, as if they had been downloaded. Whatever else it asks of its bundles and sources
/// does nothing and answers nothing.
/// </summary>
internal class WorkbenchBundles : DispatchProxy
{
    public static IAssetBundleService Make() => Create<IAssetBundleService, WorkbenchBundles>();

    /// <summary>
    /// Both interfaces share this table, so a name found in both would get the same answer. What
    /// matches no row gets the default of its value type, such as false or 0, and null otherwise.
    /// </summary>
    protected override object? Invoke(MethodInfo? method, object?[]? args) => (method!.Name, args) switch
    {
        ("get_IsReady", _) => true,
        ("get_Sources", _) => Create<IAssetBundleSourceHandler, WorkbenchBundles>(),
        (nameof(IAssetBundleSourceHandler.HasSource), _) => true,
        (nameof(IAssetBundleSourceHandler.GetAssetBundleNames), [string source]) => NamesOf(source),
        (nameof(IAssetBundleService.IsBundleLoaded), [string bundle]) => Find(bundle) is not null,
        (nameof(IAssetBundleService.WaitUntilAllFinished), _) => new BundleWaitRequest([]),
        (nameof(IAssetBundleService.LoadAsset), [string bundle, string asset]) => Find(bundle)?.Load(asset, method.GetGenericArguments()[0]),
        (nameof(IAssetBundleService.RequestAsset), [string bundle, string asset, bool]) => Request(bundle, asset, method.GetGenericArguments()[0]),
        (nameof(IAssetBundleService.RequestAsset), [BundleDownloadParameters order]) => Request(order.BundleName, order.AssetName, method.GetGenericArguments()[0]),
        _ => method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null,
    };

    /// <summary>The bundles of the source "master" are called "master/card" and so on.</summary>
    private static List<string> NamesOf(string source) =>
        [.. Bundle.Open.Select(bundle => bundle.Name).Where(name => name.StartsWith(source + "/", StringComparison.Ordinal)).Select(name => name[(source.Length + 1)..])];

    /// <summary>
    /// Takes the full name or the part after the source: "card" finds "master/card". If several
    /// open bundles fit, the first one wins.
    /// </summary>
    private static Bundle? Find(string name) => Bundle.Open.FirstOrDefault(bundle => bundle.Name == name || bundle.Name.EndsWith("/" + name, StringComparison.Ordinal));

    private static AssetLoadRequest? Request(string bundleName, string assetName, Type type)
    {
        // Null stands for a bundle that is not open as well as for an asset it lacks.
        if (Find(bundleName) is not { } found || !found.Contains(assetName))
            return null;
        var request = new AssetLoadRequest(found.LoadAsync(assetName, type), bundleName, assetName, type);
        // Updates the request once a frame; the subscription ends itself at the first frame that
        // finds it done.
        Observable.EveryUpdate().TakeWhile(_ => !request.IsDone).Subscribe(_ => request.Update(null, ""));
        return request;
    }
}
