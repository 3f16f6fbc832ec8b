/*
 * Starts the engine and then goes on to the opening. OnInitialize registers OnEngineInitialized
 * and calls Initialize unless the start is already initialized; the callback sets the transition
 * and hands on the OpeningStateData that came in.
 */
using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;

namespace Game.States;

/// <summary>Makes the managers of the start ready. The loading screen stays on the whole way to the menu.</summary>
public sealed class LoadingState : GameStateBase
{
    private OpeningStateData? openingData;

    public override void OnEvent(StateEventData eventData) => HandleRequestStateChange(eventData, out nextStateTransition, false);

    protected override void OnInitialize(StateData? stateData)
    {
        if (!IsTransitioning)
        {
            var progress = new LoadingProgress();
            progress.SetText(Localization.Get("Loading/Loading_Initialize"));
            TransitionManager.Instance?.CreateLoadingScreenTransition(new TransitionSettings().DisplayProgress(progress).WaitForTrigger());
        }

        // Read before the callback is registered, because OnEngineInitialized passes it on.
        openingData = (stateData as LoadingStateData)?.OpeningStateData;
        GameEngine.RegisterEngineInitializedEvent(OnEngineInitialized);
        if (!GameEngine.IsStartInitialized)
            GameEngine.Instance!.Initialize();
    }

    /// <summary>
    /// The event belongs to the class GameEngine, not to an instance, so it would otherwise keep
    /// calling a state that is gone.
    /// </summary>
    protected override void OnDestroyed() => GameEngine.UnregisterEngineInitializedEvent(OnEngineInitialized);

    private void OnEngineInitialized() => nextStateTransition = new StateTransition(Const.StateConst.OPENING_STATE, openingData, true);
}
