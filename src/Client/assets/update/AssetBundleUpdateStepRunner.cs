/*
 * Runs the steps of an update one after another. Run gets them from the factory and starts the
 * first; Update then polls the current step and moves on when it has finished. Finish reports the
 * outcome through the callback handler of the factory's context.
 */
using Brannock.AssetBundles.Interfaces;
using Engine;

namespace Brannock.AssetBundles.Update;

/// <summary>Takes an update from step to step and tells its host how it has ended.</summary>
public sealed class AssetBundleUpdateStepRunner(IAssetBundleUpdateStepFactory stepFactory)
{
    private BundleUpdateStepBase[] updateSteps = [];
    /// <summary>
    /// Index of the current step; -1 means that nothing runs.
    /// </summary>
    private int stepIdx = -1;

    public bool IsRunning => stepIdx >= 0;

    public void Run(bool isForceUpdate)
    {
        stepIdx = -1;
        updateSteps = stepFactory.CreateSteps(isForceUpdate);
        if (updateSteps.Length == 0)
            Finish(UpdateStepStatus.Error);
        else
            StartNextStep();
    }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        if (!IsRunning)
            return;
        var status = updateSteps[stepIdx].Run();
        if (status == UpdateStepStatus.Finished)
            StartNextStep();
        else if (status is not (UpdateStepStatus.None or UpdateStepStatus.Running))
            Finish(status);
    }

    private void StartNextStep()
    {
        // Steps that finish at once are passed in the same call: if steps 0 and 1 answer Finished
        // and step 2 Running, stepIdx stays at 2.
        while (++stepIdx < updateSteps.Length)
        {
            Log.Info($"[AssetBundleUpdateStepRunner]: Starting Step: {updateSteps[stepIdx].GetType().Name}");
            var status = updateSteps[stepIdx].StartStep();
            if (status == UpdateStepStatus.Running)
                return;
            if (status != UpdateStepStatus.Finished)
            {
                Finish(status);
                return;
            }
        }

        Finish(UpdateStepStatus.Finished);
    }

    private void Finish(UpdateStepStatus status)
    {
        // Reset before the host is told, so a Run called from its callback is not overwritten.
        stepIdx = -1;
        var context = stepFactory.GetContext();
        context?.CallbackHandler?.OnUpdateComplete(new GameUpdateResult(status, context.NeedsRestart));
    }
}
