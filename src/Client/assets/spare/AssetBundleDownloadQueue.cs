using System.Globalization;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;

public delegate void DownloadsCompleteEventHandler();

/// <summary>Downloads bundles one after another, each after those that it needs. A failed download counts as completed.</summary>
public sealed class AssetBundleDownloadQueue
{
    private readonly List<BundleDownloadParameters> bundleQueue = [];
    private IAssetBundleLoader? currDownload;

    /// <summary>Raised once for each subscriber when the queue has run empty.</summary>
    public event DownloadsCompleteEventHandler? OnComplete;

    /// <summary>How many bundles were added, with those that they need.</summary>
    public int Count { get; private set; }

    public int DownloadedCount { get; private set; }

    public bool IsDownloading => currDownload is { IsDone: false };

    public bool IsDone => currDownload is { IsDone: true } && bundleQueue.Count == 0;

    public float Progress => currDownload?.Progress ?? 0;

    public string ProgressPercent => (Progress * 100).ToString(CultureInfo.CurrentCulture);

    public void Add(string assetBundleName) => Add(new BundleDownloadParameters(assetBundleName, ""));

    public void Add(BundleDownloadParameters bundle) => Add(bundle, []);

    public void StartDownload()
    {
        if (!IsDownloading)
            StartNext();
    }

    public void TriggerComplete()
    {
        var subscribers = OnComplete;
        OnComplete = null;
        subscribers?.Invoke();
    }

    private void Add(BundleDownloadParameters bundle, HashSet<string> dependants)
    {
        Count++;
        dependants.Add(bundle.BundleName);
        foreach (var dependency in AssetBundles.Sources.GetAssetBundleDependencies(bundle.SourceName, bundle.BundleName))
        {
            if (!dependants.Contains(dependency) && !bundleQueue.Exists(queued => queued.BundleName == dependency))
                Add(bundle.Copy(dependency), dependants);
        }

        bundleQueue.Add(bundle);
    }

    private void StartNext()
    {
        while (bundleQueue.Count > 0)
        {
            var next = bundleQueue[0];
            bundleQueue.RemoveAt(0);
            currDownload = AssetBundles.LoadAssetBundle(next);
            if (currDownload is { IsDone: false })
            {
                currDownload.OnComplete += OnDownloaded;
                return;
            }

            // The bundle is in memory already, or there is nowhere to load it from.
            DownloadedCount++;
        }

        TriggerComplete();
    }

    private void OnDownloaded()
    {
        DownloadedCount++;
        StartNext();
    }
}
