/*
 * Shows the title until a requested change of state leads away, and closes it in OnExit. If its
 * data asks for a bundle update, UpdateBundles shuts the game down and sets a transition through
 * DownloadState to LoadingState.
 */
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;

namespace Game.States;

/// <summary>The title.</summary>
public sealed class TopScreenState : GameStateBase
{
    private ScreenBase? topScreen;

    protected override bool IsCustomLoadingDone => ScreenManager.Main is { IsLoadingDone: true };

    public override void OnEvent(StateEventData eventData) => HandleRequestStateChange(eventData, out nextStateTransition, false);

    public override void OnExit()
    {
        // The field is null if no ScreenManager was there to open the title.
        if (topScreen.Exists())
            ScreenManager.Main?.CloseScreen(topScreen);
    }

    protected override void OnCreated() => GameLog.Output("## Start State ##");

    protected override void OnInitialize(StateData? stateData)
    {
        if (stateData is not TopScreenStateData { IsBundleUpdate: true })
            return;
        // A transition that is still running is let finish first; the update then runs once at its
        // end.
        if (IsTransitioning)
            TransitionManager.Instance!.RegisterOnTransitionCompleteOnce(_ => UpdateBundles());
        else
            UpdateBundles();
    }

    protected override void OnInitializeComplete(StateData? stateData) =>
        topScreen = ScreenManager.Main?.ChangeScreen<ScreenBase>("StartScreenTop", null, ScreenOption.None);

    /// <summary>What the whole game uses is made anew from the new content.</summary>
    private void UpdateBundles()
    {
        Game.Instance?.Shutdown();
        // Only the bundles are brought up to date here; LoadingState comes next and takes care of
        // the engine.
        nextStateTransition = new StateTransition(Const.StateConst.DOWNLOAD_STATE, new DownloadStateData(Const.StateConst.LOADING_STATE, null, InitializeFlags.UpdateAllBundles), true);
    }
}
