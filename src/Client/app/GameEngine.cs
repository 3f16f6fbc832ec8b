using System.Collections;
using Brannock.Network;
using Brannock.Settings;
using Brannock.StateManagement;
using Brannock.Transitions;
using Brannock.Utility;
using Engine;

/// <summary>The object that lives as long as the game runs. It makes the managers ready and tells what the player does with the whole program.</summary>
public sealed class GameEngine : Component, IApplicationEvents
{
    private static GameEngine? instance;

    private State state;

    public delegate void EngineInitializedEventHandler();

    /// <summary>Raised once the managers of the start are ready.</summary>
    public static event EngineInitializedEventHandler? OnInitialized;

    public event Action<bool>? OnApplicationFocusEvent;

    public event Action<bool>? OnApplicationPauseEvent;

    public event Action? OnApplicationQuitEvent;

    private enum State
    {
        None = 0,
        StartupInitializing = 1,
        StartupInitialized = 2,
    }

    public static GameEngine? Instance => instance.Exists() ? instance : null;

    /// <summary>Whether the managers of the start are ready.</summary>
    public static bool IsStartInitialized => Instance is { state: >= State.StartupInitialized };

    /// <summary>The server's clock.</summary>
    public static TimestampTimer TimestampTimer { get; } = new();

    [Fill]
    public TransitionManager? TransitionManager { get; set; }

    [Fill]
    public UserDataManager? UserDataManager { get; set; }

    /// <summary>Hears of what may move the game to another state.</summary>
    public IServerMessageListener? StateManager { get; set; }

    /// <summary>Calls back once the managers of the start are ready, which may be at once.</summary>
    public static void RegisterEngineInitializedEvent(EngineInitializedEventHandler callback)
    {
        if (IsStartInitialized)
        {
            callback();
            return;
        }

        OnInitialized -= callback;
        OnInitialized += callback;
    }

    public static void UnregisterEngineInitializedEvent(EngineInitializedEventHandler callback) => OnInitialized -= callback;

    /// <summary>Makes the managers of the start ready, one after the other. A start that has failed can be taken up again.</summary>
    public void Initialize()
    {
        state = State.StartupInitializing;
        StartTask(InitializeSteps());
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        instance = this;
        if (SceneObject.Parent is null)
            Stage.Current.Scenes.Keep(SceneObject);
        SettingsManager.Initialize(this);
    }

    protected override void OnApplicationFocus(bool hasFocus) => OnApplicationFocusEvent?.Invoke(hasFocus);

    protected override void OnApplicationPause(bool isPaused) => OnApplicationPauseEvent?.Invoke(isPaused);

    protected override void OnApplicationQuit() => OnApplicationQuitEvent?.Invoke();

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    private IEnumerator InitializeSteps()
    {
        yield return null;
        foreach (var manager in new IEngineInitializable?[] { TransitionManager, UserDataManager })
        {
            if (manager is null or { IsInitialized: true })
                continue;
            var request = manager.Initialize();
            yield return Wait.Until(() => request.IsDone);
            if (!request.IsError)
                continue;

            // The manager has told the player, who decides how to go on.
            state = State.None;
            NetworkManager.HttpServer?.AbortAllRequests();
            yield break;
        }

        state = State.StartupInitialized;
        OnInitialized?.Invoke();
    }
}
