using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Brannock.Utility;
using Engine;
using Requests.Http;

/// <summary>The bundles that an update has to download. A failure shows in the list; none of them has a dialog of its own.</summary>
public sealed class BundleDownloadList : IEnumerable<BundleDownloadEntry>
{
    private readonly List<IAssetBundleLoader> downloadingBundles = [];
    private readonly List<BundleDownloadEntry> entries = [];

    /// <summary>In bytes.</summary>
    public long TotalSize { get; private set; }

    public int Count => entries.Count;

    public bool IsDownloading => downloadingBundles.Exists(loader => !loader.IsDone);

    public bool IsDownloadError => downloadingBundles.Exists(loader => loader.IsError);

    public BundleDownloadEntry this[int index] => entries[index];

    public bool Exists(Predicate<BundleDownloadEntry> predicate) => entries.Exists(predicate);

    public void Add(BundleDownloadParameters bundleDownloadSettings, Hash128 newBundleHash)
    {
        TotalSize += AssetBundles.CalculateTotalSize([bundleDownloadSettings]);
        bundleDownloadSettings.CustomErrorHandler = EmptyAssetBundleErrorWrapper.Get();
        entries.Add(new BundleDownloadEntry(bundleDownloadSettings, newBundleHash));
    }

    public void MergeFrom(BundleDownloadList downloadList)
    {
        entries.AddRange(downloadList.entries);
        downloadingBundles.AddRange(downloadList.downloadingBundles);
        TotalSize += downloadList.TotalSize;
    }

    /// <summary>Orders all bundles at once; false when there are none.</summary>
    public bool Download()
    {
        foreach (var entry in entries)
        {
            if (AssetBundles.LoadAssetBundle(entry.BundleDownload) is { } loader)
                downloadingBundles.Add(loader);
        }

        return entries.Count > 0;
    }

    public List<ILoadableProgress> GetForLoadingProgress() => [.. downloadingBundles];

    /// <summary>Forgets the downloads that have not begun.</summary>
    public void Clear() => downloadingBundles.RemoveAll(loader => !loader.IsDownloadStarted);

    /// <summary>Tells of a failure once, however many bundles have failed.</summary>
    public bool TriggerError(IAssetBundleErrorHandler errorHandler) => IsDownloadError && errorHandler.OnErrorCustom((int)HttpRequestResult.HttpError, null);

    /// <summary>A task that takes the bundles out of memory again and deletes their older versions.</summary>
    public IEnumerator UnloadAndClear()
    {
        foreach (var entry in entries)
        {
            AssetBundles.UnloadBundle(entry.BundleDownload.BundleName, false, true);
            if (GameTimeUtils.IsAboveFrameTimeBudget())
                yield return null;
        }

        foreach (var entry in entries)
        {
            AssetBundles.CacheHandler.RemoveBundle(entry.BundleDownload.BundleName, entry.NewBundleHash);
            if (GameTimeUtils.IsAboveFrameTimeBudget())
                yield return null;
        }
    }

    public IEnumerator<BundleDownloadEntry> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
