namespace Brannock.AssetBundles.Update;

/// <param name="updateResult">How the update has ended.</param>
/// <param name="needsRestart">See <see cref="Interfaces.IAssetBundleUpdateContext.NeedsRestart"/>.</param>
public sealed class GameUpdateResult(UpdateStepStatus updateResult, bool needsRestart)
{
    public UpdateStepStatus UpdateResult { get; } = updateResult;

    public bool NeedsRestart { get; } = needsRestart;
}
