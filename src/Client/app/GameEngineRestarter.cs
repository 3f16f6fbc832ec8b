using System.Collections;
using Brannock.Gesture;
using Brannock.ScreenManagement;
using Engine;

/// <summary>Ends all of the game and starts it anew inside the same program.</summary>
public sealed class GameEngineRestarter : Component
{
    private const string BootScene = "BootScene";
    private const double BlackSeconds = 1;

    /// <summary>Why the game was last started anew; the next start chooses its way by it.</summary>
    public static EngineRestartType CurrentRestartType { get; internal set; }

    /// <summary>What the last restart has handed over.</summary>
    public static RestartSharedData SheadData { get; private set; } = new();

    /// <summary>Starts the game anew. While that is under way, further wishes are dropped.</summary>
    /// <param name="restartType">The way of the next start.</param>
    /// <param name="_sheadData">What the next start is to know.</param>
    public static void Restart(EngineRestartType restartType, RestartSharedData? _sheadData = null)
    {
        Log.Info($"[GameEngineRestarter]: Restart:: restartType:{restartType}_sheadData:{_sheadData}");
        if (Stage.Current.FindComponent<GameEngineRestarter>() is not null)
            return;
        SheadData = _sheadData ?? new RestartSharedData();
        CurrentRestartType = restartType;
        var restarter = new SceneObject(nameof(GameEngineRestarter)).AddComponent<GameEngineRestarter>();
        restarter.StartTask(restarter.Steps());
    }

    protected override void OnCreated()
    {
        Log.Info("[GameEngineRestarter]: created");
        Stage.Current.Scenes.Keep(SceneObject);
    }

    protected override void OnDestroyed() => Log.Info("[GameEngineRestarter]: destroyed");

    private IEnumerator Steps()
    {
        BlackOut();
        if (GestureManager.Instance is { } gestures)
            gestures.Enabled = false;
        UIManager.Instance?.LockEventSystem();
        yield return Wait.Seconds(BlackSeconds);

        ScreenManager.Main?.CloseActiveScreen();
        ScreenManager.Main?.RemoveHeaderAndFooter();
        MenuManager.Instance?.ToggleBackgroundObject(false);
        MorvekScenra.Instance?.KillMySelf();
        ScreenManager.Main?.CloseActiveScreen();
        if (GameEngine.Instance is { } engine)
            yield return engine.CoShutdown();
        GameEngineBooter.Instance?.SceneObject.Destroy();
        Game.Game.Instance?.Shutdown();
        yield return null;

        Localization.Refresh();
        _ = new SceneLoad(BootScene, false);
        yield return Wait.Until(() => GameEngineBooter.Instance is not null);
        SceneObject.Destroy();
    }

    /// <summary>Nothing shows until the next start has cameras of its own.</summary>
    private static void BlackOut()
    {
        Log.Info("[GameEngineRestarter]: toggleCameras");
        foreach (var camera in Stage.Current.Service<Renderer>().Cameras.ToArray())
            camera.Enabled = false;
        var black = new SceneObject("RestartCamera").AddComponent<Camera>();
        black.ClearColor = Color.Black;
        black.Layers = ["Nothing"];
    }
}
