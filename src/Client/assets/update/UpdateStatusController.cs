namespace Brannock.AssetBundles.Update;

/// <summary>Takes the player's answer to the question whether to download. Only the first answer counts.</summary>
public sealed class UpdateStatusController(long totalDownloadSize, Action<bool>? onNext, Action? onError)
{
    /// <summary>In bytes.</summary>
    public long TotaDownloadlSize { get; } = totalDownloadSize;

    public void Abort() => onNext?.Invoke(false);

    public void Continue() => onNext?.Invoke(true);

    public void Error() => onError?.Invoke();
}
