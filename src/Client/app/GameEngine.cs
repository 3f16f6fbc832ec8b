using System.Collections;
using Brannock.AssetBundles;
using Brannock.Network;
using Brannock.Resource;
using Brannock.SceneManagement;
using Brannock.ScreenManagement;
using Brannock.Settings;
using Brannock.StateManagement;
using Brannock.Transitions;
using Brannock.Utility;
using Engine;
using Game.Instruction;
using Game.Master;
using Game.States;

/// <summary>
/// The object that lives as long as the game runs. It holds the managers, begins the flow of states, makes ready what they ask for, and tells what the
/// player does with the whole program.
/// </summary>
public sealed partial class GameEngine : Component, IApplicationEvents
{
    private static GameEngine? instance;

    private State _state;
    private Routine? initializeTask;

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
        EngineSystemsInitializing = 3,
        Ready = 4,
    }

    public static GameEngine? Instance => instance.Exists() ? instance : null;

    /// <summary>Whether the managers of the start are ready.</summary>
    public static bool IsStartInitialized => Instance is { _state: >= State.StartupInitialized };

    /// <summary>Whether all is there that the last state has asked for.</summary>
    public static bool IsLateInitialized => Instance is { _state: State.Ready };

    /// <summary>The server's clock.</summary>
    public static TimestampTimer TimestampTimer { get; } = new();

    /// <summary>The state that the game begins with.</summary>
    [Fill]
    public string GameStartupState { get; set; } = "StartState";

    [Fill]
    public GameStateMachine? StateManager { get; set; }

    [Fill]
    public TransitionManager? TransitionManager { get; set; }

    [Fill]
    public UserDataManager? UserDataManager { get; set; }

    [Fill]
    public MasterDataManager? MasterDataManager { get; set; }

    [Fill]
    public UIManager? UIManager { get; set; }

    [Fill]
    public BadWordFilterManager? BadWordFilterManager { get; set; }

    [Fill]
    public InstructionManager? InstructionManager { get; set; }

    /// <summary>Shows what has gone wrong.</summary>
    [Fill]
    public ScreenManager? DefaultErrorDialogManager { get; set; }

    /// <summary>Whether the steps of the start are told to the log.</summary>
    [Fill]
    public bool Logging { get; set; }

    public NetworkManager? NetworkManager { get; internal set; }

    public LanguageManager? LanguageManager { get; internal set; }

    public AssetBundleServiceManager? AssetBundleServiceManager { get; internal set; }

    public GameSceneManager? SceneManager { get; internal set; }

    public FontManager? FontManager { get; internal set; }

    public GameResourceManager? ResourceManager { get; internal set; }

    /// <summary>Whether the game has started without its content; the title then starts it anew.</summary>
    public bool IsBootError { get; private set; }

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

    /// <summary>Makes the managers of the start ready, one after the other.</summary>
    public GameEngineInitializeRequest Initialize()
    {
        _state = State.StartupInitializing;
        var request = new GameEngineInitializeRequest();
        initializeTask = StartTask(InitializeSteps(request));
        return request;
    }

    /// <summary>Takes the managers of the start as they are.</summary>
    public void AbortInitializeProcess()
    {
        _state = State.StartupInitialized;
        initializeTask?.Stop();
    }

    /// <summary>A task that ends the game with all its managers, the screens first.</summary>
    public IEnumerator CoShutdown()
    {
        Stage.Current.FindByTag("MainCanvas")?.Destroy();
        foreach (var child in SceneObject.Children)
        {
            if (child.Name == "UIManager")
                child.Destroy();
        }

        yield return null;
        Shutdown();
    }

    public void Shutdown()
    {
        AssetBundleServiceManager?.Shutdown();
        ResourceManager?.Shutdown();
        SceneObject.Destroy();
    }

    protected override void OnCreated()
    {
        // The managers of the start belong to the engine that is there already.
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        instance = this;
        GameLog.Silencer = this;
        if (SceneObject.Parent is null)
            Stage.Current.Scenes.Keep(SceneObject);
        if (GameEngineBooter.Instance is { } booter)
        {
            IsBootError = booter.IsBootError;
            booter.MergeGameEngineAndDestroy(this);
        }

        ErrorDialog.Initialize(DefaultErrorDialogManager, "OkDialog");
        SettingsManager.Initialize(this);
        SceneManager?.SetAllowSimulateMode(AssetBundleServiceManager is { IsSimulateMode: true });
        StateManager?.Initialize(SceneManager);
    }

    protected override void OnStarted() => StateManager?.SetStartState(new StateTransition(GameStartupState, new StartupStateData(), true));

    protected override void OnApplicationFocus(bool hasFocus) => OnApplicationFocusEvent?.Invoke(hasFocus);

    protected override void OnApplicationPause(bool isPaused) => OnApplicationPauseEvent?.Invoke(isPaused);

    protected override void OnApplicationQuit() => OnApplicationQuitEvent?.Invoke();

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    private IEnumerator InitializeSteps(GameEngineInitializeRequest request)
    {
        yield return null;
        foreach (var manager in new IEngineInitializable?[] { TransitionManager, UserDataManager })
        {
            if (manager is null or { IsInitialized: true })
                continue;
            DebugLog($"初期化： {manager.GetType().Name}");
            var managerRequest = manager.Initialize();
            yield return Wait.Until(() => managerRequest.IsDone);
            if (!managerRequest.IsError)
                continue;

            // The manager has told the player, who decides how to go on.
            _state = State.None;
            NetworkManager.HttpServer?.AbortAllRequests();
            yield break;
        }

        _state = State.StartupInitialized;
        request.IsDone = true;
        OnInitialized?.Invoke();
    }

    private void DebugLog(string line)
    {
        if (Logging)
            Log.Info($"[GameStartupManager]: {line}");
    }
}
