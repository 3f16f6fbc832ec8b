using System.Diagnostics;
using System.Reflection;
using Brannock.ScreenManagement;
using Engine;
using Game.Const;
using Game.Events;
using Server;

/// <summary>The whole game with its server in this process, on a clock that moves a frame at a time.</summary>
internal sealed class RunningGame : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private readonly SteppedTime time = new();

    public RunningGame(string data, string content)
    {
        Log.Sink = (_, _) => { };
        Stage = new Stage(time);
        Files.Persistent = data;
        Files.Cache = Path.Combine(data, "cache");
        Files.Shipped = Path.Combine(BuiltContent, "shipped");
        Server = GameServer.StartAsync(new GameServerOptions { DataFolder = Path.Combine(data, "server"), ContentFolder = content, Time = time }).GetAwaiter().GetResult();
        UrlConst.ApiUrl = Server.ApiAddress.ToString();
    }

    public static string BuiltContent { get; } = typeof(RunningGame).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(item => item.Key == "Content").Value!;

    public Stage Stage { get; }

    public GameServer Server { get; }

    /// <summary>Starts the game for the player whom the data folder knows, and agrees to any download on the way.</summary>
    public void GoHome()
    {
        foreach (var name in new[] { "pref_start", "sce_bootscene" })
            Bundle.FromFile($"start/{name}", Path.Combine(Files.Shipped, PlatformUtility.GetPlatformName(), name));
        _ = new SceneLoad("BootScene", false);
        Await<StartScreenTop>();
        GameEngine.Instance!.StateManager!.ReceiveEvent(new RequestStateChange(StateConst.LOADING_STATE, null, true));
        Await<HomeScreen>(() =>
        {
            if (UIManager.Instance?.FrontDialogManager?.ActiveScreen is { IsUsable: true } question)
                question.SceneObject.Find("YesButton")?.GetComponent<Button>()!.Clicked.Raise();
        });
    }

    /// <summary>Plays on until the player can use a screen.</summary>
    public T Await<T>(Action? meanwhile = null)
        where T : ScreenBase
    {
        var start = Stopwatch.GetTimestamp();
        while (Stage.FindComponent<T>() is not { IsUsable: true })
        {
            meanwhile?.Invoke();
            Settle(1);
            if (Stopwatch.GetElapsedTime(start) > patience)
                throw new InvalidOperationException($"There is no {typeof(T).Name}.");
        }

        return Stage.FindComponent<T>()!;
    }

    /// <summary>Plays some frames, each only when nothing is on its way.</summary>
    public void Settle(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            while (Background.Count > 0)
            {
                Thread.Sleep(1);
                Stage.Frame(false);
            }

            Step();
        }
    }

    public void Step()
    {
        time.Advance(TimeSpan.FromSeconds(1 / 60.0));
        Stage.Frame();
    }

    /// <summary>Another game may run in this process, and would find the managers of this one in its way.</summary>
    public void Dispose()
    {
        Stage.RaiseQuit();
        foreach (var root in Stage.Scenes.Open.Append(Stage.Scenes.Kept).SelectMany(scene => scene.Roots))
            root.Destroy();
        Stage.Frame(false);
        Server.DisposeAsync().AsTask().Wait();
    }
}
