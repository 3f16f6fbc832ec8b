/*
 * Starts a version request on the service and polls it until it is done. A failed request ends the
 * update with Error.
 */
using Engine;

namespace Brannock.AssetBundles.Update;

/// <summary>Asks for the newest version; the update ends here when the device has it.</summary>
public sealed class CheckBundleVersionStep(SourceUpdateContext context) : BundleUpdateStepBase(context)
{
    private BundleVersionInitializeRequest? versionInitRequest;

    public override UpdateStepStatus StartStep()
    {
        versionInitRequest = Service.InitializeVersionAndUrl();
        return UpdateStepStatus.Running;
    }

    public override UpdateStepStatus Run()
    {
        if (versionInitRequest is not { IsDone: true })
            return UpdateStepStatus.Running;
        if (versionInitRequest.IsError)
            return UpdateStepStatus.Error;
        Log.Info($"[CheckBundleVersionStep]:　バンドルのバージョンチェック：サーバー：{Service.ServerVersion}　クライアント：{Service.CurrentClientVersion}");
        // Any difference counts, not just a higher number: server 7 and client 9 give Finished, so
        // the update goes on. Equal versions go on only when the update is forced.
        return Context.IsForceUpdate || Service.ServerVersion != Service.CurrentClientVersion ? UpdateStepStatus.Finished : UpdateStepStatus.UpdateNotNeeded;
    }
}
