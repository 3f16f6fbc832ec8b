using System.Collections;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Game.BkEvent;

namespace Brannock.Transitions;

/// <summary>Runs the loading screens between two places of the game; one at a time.</summary>
public sealed class TransitionManager : Component, IEngineInitializable
{
    private static readonly SoleInstance<TransitionManager> instance = new("[TransitionManager]: 複数TransitionManagerを見つけました");

    private readonly List<LoadingScreenSettings> loadingScreenSettings = [];
    private readonly List<Action<Transition>> onTransitionCompleteCallbacks = [];
    private List<Action<Transition>> onTransitionCompleteOnceCallbacks = [];

    public static TransitionManager? Instance => instance.Current;

    /// <summary>Opens the loading screen.</summary>
    [Fill]
    public ScreenManager TransitionScreenManager { get; set; }

    /// <summary>The pages of the loading screen, unless an event has its own.</summary>
    [Fill]
    public List<LoadingScreenSettings> TempLoadingScreenSettings { get; set; } = [];

    public Transition? CurrentTransition { get; private set; }

    public bool IsTransitioning => CurrentTransition is not null;

    public bool IsInitialized { get; private set; }

    public SceneObject TransitionParent => TransitionScreenManager.SceneObject;

    public IGameEngineInitRequest Initialize(LoadingProgress? progressQueue = null)
    {
        var request = new TransitionManagerInitialzieRequest();
        StartTask(InitializeSteps(request));
        return request;
    }

    /// <summary>Covers the screen, and uncovers it when all is done that the settings name. Null while another transition runs, which then goes on as it was.</summary>
    public Transition? CreateLoadingScreenTransition(TransitionSettings settings)
    {
        if (IsTransitioning)
        {
            Log.Error("[TransitionManager]: トランジションは既に再生中");
            return null;
        }

        UIManager.Instance?.ScreenMask?.ClearAllLocks();
        if (settings.ProgressQueue is null)
            settings.DisplayProgress(new LoadingProgress());
        var data = ScreenData.Of(("loading_screens", loadingScreenSettings), ("progress_queue", settings.ProgressQueue));
        if (TransitionScreenManager.ChangeScreen<ScreenBase>("LoadingScreen", data, ScreenOption.None) is not ITransitionObject loadingScreen)
            return null;
        loadingScreen.OnTransitionComplete(OnExitComplete);
        CurrentTransition = new Transition(loadingScreen, settings);
        CurrentTransition.Initiailze();
        return CurrentTransition;
    }

    /// <summary>Lets the loading screen go, whatever it waits for.</summary>
    public void ForceEndTransition() => CurrentTransition?.Trigger();

    /// <summary>Calls back once, when the current or next transition has ended.</summary>
    public void RegisterOnTransitionCompleteOnce(Action<Transition> callback) => onTransitionCompleteOnceCallbacks.Add(callback);

    /// <summary>Calls back whenever a transition has ended.</summary>
    public void RegisterOnTransitionComplete(Action<Transition> callback) => onTransitionCompleteCallbacks.Add(callback);

    public void Shutdown()
    {
        onTransitionCompleteOnceCallbacks.Clear();
        onTransitionCompleteCallbacks.Clear();
        loadingScreenSettings.Clear();
        StopTasks();
    }

    protected override void OnCreated()
    {
        if (!instance.TryBecome(this))
            return;
        foreach (var component in SceneObject.Components)
        {
            if (component is not GameBkEventOverrideLoadingScreen { IsActive: true } current)
                continue;
            TempLoadingScreenSettings = current.TempLoadingScreenSettings;
            return;
        }
    }

    protected override void OnUpdated() => CurrentTransition?.Update();

    /// <summary>A listener may begin the next transition already.</summary>
    private void OnExitComplete()
    {
        var ended = CurrentTransition!;
        CurrentTransition = null;
        var once = onTransitionCompleteOnceCallbacks;
        onTransitionCompleteOnceCallbacks = [];
        once.ForEach(callback => callback(ended));
        onTransitionCompleteCallbacks.ToList().ForEach(callback => callback(ended));
    }

    private IEnumerator InitializeSteps(TransitionManagerInitialzieRequest request)
    {
        loadingScreenSettings.AddRange(TempLoadingScreenSettings);
        CurrentTransition?.UpdateLoadingScreenSettings(loadingScreenSettings);
        request._SetDone(true);
        IsInitialized = true;
        yield return null;
    }
}
