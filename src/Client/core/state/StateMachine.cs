using Brannock.Transitions;
using Brannock.Utility;
using Engine;

namespace Brannock.StateManagement;

/// <summary>
/// Runs one state at a time, chosen by name. Each frame the current state says whether it wants to move on; the machine then changes places,
/// behind a loading screen and with another scene where that is wanted.
/// </summary>
/// <param name="stateHandler">Makes and ends the states.</param>
/// <param name="sceneManager">Loads the scenes of states; without it all states live in the scene that is there.</param>
/// <param name="useTransitions">Whether changes happen behind a loading screen.</param>
public class StateMachine<T>(IStateHandler<T> stateHandler, ISceneManager? sceneManager = null, bool useTransitions = false)
    where T : class, IStateBase
{
    private T? currentState;
    private StateTransition? activeTransition;
    private StateTransition? forcedTransition;
    private StateTransition? refusedTransition;
    private ISceneLoadRequest? awaitedScene;
    private bool isSceneEntering;
    private Cover? cover;

    public delegate void StateChangedEventHandler(string oldStateName, T newState);

    public event StateChangedEventHandler? OnStateChanged;

    public bool IsStarted => currentState is not null;

    public T? CurrentState => currentState;

    public string CurrentStateName => currentState?.Name ?? "";

    /// <summary>The change that is under way.</summary>
    public StateTransition? CurrentTransition => forcedTransition ?? activeTransition;

    /// <summary>Enters the first state; does nothing when there is a state already.</summary>
    public void SetStartState(StateTransition transition)
    {
        if (!IsStarted)
            ExecuteStateTransition(transition);
    }

    /// <summary>Changes the state at the next update, whatever the current one wants and whatever change is under way.</summary>
    public void ForceChangeState(string stateName, StateData? stateData) => forcedTransition = new StateTransition(stateName, stateData);

    public virtual void ReceiveEvent(StateEventData eventData) => currentState?.OnEvent(eventData);

    /// <summary>To be called once a frame.</summary>
    public virtual void Update()
    {
        if (awaitedScene is { IsError: true })
        {
            awaitedScene = null;
            isSceneEntering = false;
            Refuse(activeTransition!);
        }

        if (forcedTransition is not null)
        {
            TryForce(forcedTransition);
            return;
        }

        if (currentState?.NextState() is not { } next || activeTransition is not null || next == refusedTransition)
            return;
        if (!stateHandler.HasState(next.NewStateName))
            Refuse(next);
        else if (next.NoTransition || TransitionManager.Instance is not { IsTransitioning: true })
            ExecuteStateTransition(next);
    }

    /// <summary>
    /// A loading screen of this machine's own serves the forced change too. One that is on its way out, or another's, must have gone first:
    /// there can be only one.
    /// </summary>
    private void TryForce(StateTransition forced)
    {
        var isCovered = cover?.Transition is { IsTriggered: false };
        if (isSceneEntering || (useTransitions && !isCovered && TransitionManager.Instance is { IsTransitioning: true }))
            return;
        forcedTransition = null;
        if (!isCovered)
        {
            ExecuteStateTransition(forced);
            return;
        }

        activeTransition = forced;
        cover!.State.LoadableObject = null;
        cover.Transition!.SetLoadableObject(cover.State);
        if (cover.HidesAll)
            LoadSceneOrSetState();
    }

    private void ExecuteStateTransition(StateTransition transition)
    {
        activeTransition = transition;
        if (!useTransitions || transition.NoTransition || !TryCover(transition.CustomTransitionSettings ?? new TransitionSettings()))
            LoadSceneOrSetState();
    }

    /// <summary>Puts up the loading screen; the change goes on once that hides everything.</summary>
    private bool TryCover(TransitionSettings settings)
    {
        if (TransitionManager.Instance is not { IsTransitioning: false } manager)
            return false;
        var made = new Cover(settings.ProgressQueue ?? new LoadingProgress());
        if (!settings.IsTriggerTransition)
            settings.WaitForLoading(made.State);
        settings.DisplayProgress(made.Progress)
            .OnEnterComplete(() =>
            {
                made.HidesAll = true;
                LoadSceneOrSetState();
            })
            .OnExitComplete(() =>
            {
                if (cover == made)
                    cover = null;
            });
        made.Transition = manager.CreateLoadingScreenTransition(settings);
        cover = made.Transition is null ? null : made;
        return cover is not null;
    }

    private void LoadSceneOrSetState()
    {
        awaitedScene = null;
        var scene = stateHandler.GetDefaultScene(activeTransition!.NewStateName);
        if (sceneManager is null || string.IsNullOrEmpty(scene) || scene == sceneManager.ActiveScene)
        {
            SetState(activeTransition);
            return;
        }

        awaitedScene = sceneManager.LoadScene(scene, OnSceneLoadingComplete, OnSceneActivationRequired);
        if (awaitedScene is null)
            Refuse(activeTransition);
        else
            cover?.Progress.Set(awaitedScene, Localization.Get("Loading/Loading_Generic"));
    }

    /// <summary>A scene that a forced change has made needless is never let in.</summary>
    private void OnSceneActivationRequired(ISceneLoadRequest request)
    {
        if (request != awaitedScene)
            return;
        isSceneEntering = true;
        request.TriggerSceneChange();
    }

    private void OnSceneLoadingComplete(ISceneLoadRequest request)
    {
        if (request != awaitedScene)
            return;
        isSceneEntering = false;
        awaitedScene = null;
        SetState(activeTransition!);
    }

    private void SetState(StateTransition transition)
    {
        if (string.IsNullOrEmpty(transition.NewStateName))
        {
            Log.Error("[StateMachine]: Tried to change to invalid state");
            Refuse(transition);
            return;
        }

        var oldName = CurrentStateName;
        if (currentState is not null)
        {
            currentState.OnExit();
            stateHandler.DestroyState(currentState);
        }

        currentState = stateHandler.CreateState(transition.NewStateName);
        if (currentState is null)
        {
            Refuse(transition);
            return;
        }

        currentState.Initialize(transition.StateData);
        if (cover is { State.IsDone: false })
            cover.State.LoadableObject = currentState;
        OnStateChanged?.Invoke(oldName, currentState);
        activeTransition = null;
    }

    /// <summary>Lets the player go on where there is no way to the new state, instead of leaving the loading screen up for good.</summary>
    private void Refuse(StateTransition transition)
    {
        refusedTransition = transition;
        activeTransition = null;
        cover?.Transition?.Trigger();
    }

    /// <summary>The loading screen that this machine has put up.</summary>
    private sealed class Cover(LoadingProgress progress)
    {
        public LoadingProgress Progress => progress;

        /// <summary>Stands for the new state, which does not exist when the loading screen comes.</summary>
        public LoadableProxy State { get; } = new();

        public Transition? Transition { get; set; }

        public bool HidesAll { get; set; }
    }
}
