/*
 * Checks saved manifests against the bundle cache in one background task that works through a
 * queue. The Run overloads end in the one for a single source, which queues a request and starts
 * ValidateAll if no task is at work. ValidateAll adds one result per request, and Status sums up
 * the results and the queue. Results stay until ClearResults, which must come before the same
 * source and version can be checked again.
 */
using System.Collections;
using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Utility;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>Finds out whether the device still has every bundle that its saved manifests name, source after source.</summary>
/// <param name="coroutineHandler">Runs the task.</param>
/// <param name="bundleCache">The downloaded bundles.</param>
public sealed class AssetBundleSourceValidator(Component coroutineHandler, IAssetBundleCache bundleCache)
{
    private readonly Queue<ValidationRequest> validationRequests = new();
    private readonly List<ValidationResultData> validationResults = [];
    private ValidationRequest? currentRequest;
    private Action<ValidationResult>? onValidationComplete;

    /// <summary>Invalid as soon as one source is.</summary>
    public ValidationResult Status
    {
        get
        {
            // Comes before the running check, so one bad source shows as Invalid even while others
            // are still queued.
            if (validationResults.Exists(data => data.Result == ValidationResult.Invalid))
                return ValidationResult.Invalid;
            if (IsRunning)
                return ValidationResult.Processing;
            return validationResults.Count > 0 ? ValidationResult.Valid : ValidationResult.None;
        }
    }

    /// <summary>
    /// Both parts are needed: a request leaves the queue when its check begins, and the last one is
    /// then held only by currentRequest.
    /// </summary>
    private bool IsRunning => currentRequest is not null || validationRequests.Count > 0;

    /// <summary>Forgets all results, for the next run. Refused while one is under way.</summary>
    public bool ClearResults()
    {
        if (IsRunning)
        {
            Log.Error("[AssetBundleSourceValidator]:　実行中でClearResults()を呼び出せません");
            return false;
        }

        onValidationComplete = null;
        validationResults.Clear();
        return true;
    }

    public void Run(int version, Action<ValidationResult>? onComplete, IReadOnlyList<AssetBundleSourceParams> sourceParams)
    {
        onValidationComplete = onComplete;
        Run(version, sourceParams);
        // An empty list queues nothing and so starts no task that could report; the callback is
        // therefore called here, with None if there are no earlier results.
        if (sourceParams.Count == 0)
            onComplete?.Invoke(Status);
    }

    public void Run(int version, IReadOnlyList<AssetBundleSourceParams> sourceParams)
    {
        foreach (var source in sourceParams)
            Run(source, version);
    }

    public void Run(AssetBundleSourceParams sourceParams, int version)
    {
        var request = new ValidationRequest(sourceParams.RuntimeName, version);
        // Records compare by value, so Contains finds a waiting request with the same folder name
        // and version.
        if (validationRequests.Contains(request) || validationResults.Exists(data => data.SourceName == request.SourceName && data.Version == version))
        {
            Log.Error($"[AssetBundleSourceValidator]: ソーズがすでに追加されました：{request.SourceName} V:{version}");
            return;
        }

        validationRequests.Enqueue(request);
        // Only the first request starts the task; with three sources, the second and third just
        // join the queue that it is emptying.
        if (currentRequest is null && validationRequests.Count == 1)
            coroutineHandler.StartTask(ValidateAll());
    }

    /// <param name="sourceName">The name of the source's folder.</param>
    /// <param name="version">-1 for any.</param>
    public ValidationResult GetSourceStatus(string sourceName, int version) =>
        validationResults.Find(data => data.SourceName == sourceName && (version == -1 || data.Version == version))?.Result ?? ValidationResult.None;

    public List<string> GetAllErrorMessages() =>
        validationResults.FindAll(data => data.Result == ValidationResult.Invalid).ConvertAll(data => data.ErrorMessage);

    private IEnumerator ValidateAll()
    {
        // On an empty queue TryDequeue sets currentRequest to null, which ends the running state
        // before the callback below reads Status.
        while (validationRequests.TryDequeue(out currentRequest))
        {
            var saved = new SavedManifest(currentRequest.SourceName, currentRequest.Version);
            yield return saved;
            var error = saved.Manifest is null ? $"Manifest Not Found: {currentRequest.SourceName}" : "";
            foreach (var entry in saved.Manifest?.GetEntries() ?? [])
            {
                // The first missing bundle settles the source, so the message names that one
                // alone; the sources after it are still checked.
                if (!bundleCache.IsVersionCached(entry.Name, entry.Hash))
                {
                    error = $"Bundle Not Cached: {entry.Name}";
                    break;
                }

                // Spreads a long manifest over several frames.
                if (GameTimeUtils.IsAboveFrameTimeBudget())
                    yield return null;
            }

            var result = error.Length == 0 ? ValidationResult.Valid : ValidationResult.Invalid;
            validationResults.Add(new ValidationResultData(currentRequest.SourceName, result, error, currentRequest.Version));
        }

        onValidationComplete?.Invoke(Status);
    }

    private sealed record ValidationRequest(string SourceName, int Version);

    private sealed record ValidationResultData(string SourceName, ValidationResult Result, string ErrorMessage, int Version);
}
