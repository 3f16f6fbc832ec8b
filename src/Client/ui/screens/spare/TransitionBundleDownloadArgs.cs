namespace Brannock.Transitions;

/// <summary>Hands the downloads of a transition to whoever runs them.</summary>
public sealed class TransitionBundleDownloadArgs(AssetBundleDownloadQueue downloadQueue) : TransitionArgsBase
{
    public AssetBundleDownloadQueue DownloadQueue { get; set; } = downloadQueue;
}
