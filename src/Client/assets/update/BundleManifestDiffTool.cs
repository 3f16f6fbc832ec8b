using System.Collections;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>Finds out what has to be downloaded and what has to be deleted, source by source, when manifests are replaced by newer ones.</summary>
public sealed class BundleManifestDiffTool
{
    private readonly List<(string SourceName, ManifestDiffResult Result)> results = [];

    /// <summary>Compares two manifests of a source; false when the source has a result already.</summary>
    public bool Run(string sourceName, CustomBundleManifestV2 oldManifest, CustomBundleManifestV2 newManifest)
    {
        if (GetResult(sourceName) is not null)
        {
            Log.Error($"[BundleManifestDiffTool]: {sourceName}：このソーズは既に処理しました。ソーズを再度処理したい場合、ClearResult()を呼び出してください");
            return false;
        }

        var steps = RunInSteps(sourceName, oldManifest, newManifest);
        while (steps.MoveNext())
        {
        }

        return true;
    }

    /// <summary>Does the same as a task, which rests when the frame's time is up.</summary>
    public IEnumerator RunInSteps(string sourceName, CustomBundleManifestV2 oldManifest, CustomBundleManifestV2 newManifest)
    {
        var downloads = new BundleDownloadList();
        List<string> removed = [.. oldManifest.GetRemovedBundles(newManifest)];
        foreach (var entry in newManifest.GetEntries())
        {
            var isCached = AssetBundles.CacheHandler.IsVersionCached(entry.Name, entry.Hash);
            if (!isCached || entry.CheckSum != oldManifest.GetBundleCrc(entry.Name))
            {
                // It goes by the right version but may be another file.
                if (isCached)
                    removed.Add(entry.Name);

                // By its very name: the manifest names the variants of all languages, and each is wanted.
                downloads.Add(new BundleDownloadParameters(entry.Name, "", false, sourceName, null, true), entry.Hash);
            }

            if (GameTimeUtils.IsAboveFrameTimeBudget())
                yield return null;
        }

        results.Add((sourceName, new ManifestDiffResult(downloads, removed)));
    }

    /// <summary>All results as one, in the order of the sources.</summary>
    public ManifestDiffResult MergeResults()
    {
        var downloads = new BundleDownloadList();
        foreach (var (_, result) in results)
            downloads.MergeFrom(result.NewBundlesDownloadList);
        return new ManifestDiffResult(downloads, [.. results.SelectMany(item => item.Result.RemovedBundles)]);
    }

    public ManifestDiffResult? GetResult(string sourceName) => results.Find(item => item.SourceName == sourceName).Result;

    public bool ClearResult(string sourceName) => results.RemoveAll(item => item.SourceName == sourceName) > 0;

    public void ClearAllResults() => results.Clear();
}
