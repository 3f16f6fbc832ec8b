using Brannock.Utility;

namespace Brannock.AssetBundles;

/// <summary>Packs the files of bundles anew, as the first rule says that concerns them.</summary>
public sealed class AssetBundleCompressionHandler
{
    private readonly List<CompressionRuleBase> compressionRules = [];
    private readonly List<AssetBundleCompressionRequest> recompressOperations = [];

    public void AddCompressionRule(CompressionRuleBase rule) => compressionRules.Add(rule);

    /// <param name="assetBundleFileInfo">Stays as it is.</param>
    /// <param name="onComplete">Called at once when no rule concerns the file.</param>
    public void RecompressIfNeeded(FileInfo assetBundleFileInfo, Action<CompressionResult>? onComplete)
    {
        if (compressionRules.Find(rule => rule.Check(assetBundleFileInfo)) is not { } rule)
        {
            onComplete?.Invoke(CompressionResult.CompressionNotNeededResult(assetBundleFileInfo));
            return;
        }

        var output = FileUtils.CombinePath(assetBundleFileInfo.DirectoryName!, $"{assetBundleFileInfo.Name}_{Guid.NewGuid():N}.tmp");
        recompressOperations.Add(new AssetBundleCompressionRequest(assetBundleFileInfo.FullName, output, rule.Compression, onComplete));
    }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        for (var i = 0; i < recompressOperations.Count;)
        {
            if (!recompressOperations[i].IsDone)
            {
                i++;
                continue;
            }

            var done = recompressOperations[i];
            recompressOperations.RemoveAt(i);
            done.OnComplete();
        }
    }
}
