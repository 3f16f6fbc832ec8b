/*
 * Lets a task wait until SetUpdateComplete delivers a diff or an error; a null diff with no error
 * leaves the request waiting.
 */
using Engine;

namespace Brannock.AssetBundles;

/// <summary>Manifests that are being replaced by newer ones.</summary>
public sealed class AssetBundleSourceHandlerUpdateRequest : IWait
{
    public bool IsDone => IsError || UpdateResult is not null;

    public bool IsError { get; private set; }

    public ManifestDiffResult? UpdateResult { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void SetUpdateComplete(ManifestDiffResult? updateResult, bool isError)
    {
        UpdateResult = updateResult;
        IsError = isError;
    }
}
