using System.Diagnostics;
using System.Reflection;
using Brannock.ScreenManagement;
using Engine;
using Game.Const;
using Game.Events;
using Server;

/// <summary>
/// While nothing happens on the home screen, a frame leaves no garbage and takes at most one and a half times the processor time of the same picture drawn by
/// bare calls of the graphics library. Needs a screen, be it a virtual one, and the content to be built.
/// </summary>
internal static class HomeBenchmark
{
    private const double Allowed = 1.5;
    private const int Frames = 30;
    private const int Rounds = 10;

    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    public static bool Run()
    {
        var isMet = false;
        var data = Directory.CreateTempSubdirectory("home").FullName;
        try
        {
            StartBenchmark.KnowPlayer(data);
            Window.Run("Home", 720, 1280, window => isMet = Run(window, data));
        }
        catch (InvalidOperationException error)
        {
            Console.WriteLine($"home: not measured. {error.Message}");
        }
        finally
        {
            Directory.Delete(data, true);
        }

        return isMet;
    }

    private static bool Run(Window window, string data)
    {
        window.VSync = false;
        window.KeepsPace = false;
        Log.Sink = (_, _) => { };
        var time = new SteppedTime();
        var stage = new Stage(time);
        var server = StartGame(data, time);
        GoHome();
        for (var i = 0; i < 300; i++)
            AwaitStep();

        var renderer = stage.Service<Renderer>();
        var bare = new BarePicture(window, renderer.List);
        var (drawOwn, drawBare) = ((Action)Step, (Action)bare.Draw);
        var (own, least, allocated) = (double.MaxValue, double.MaxValue, long.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            own = Math.Min(own, Measure(drawOwn));
            allocated = Math.Min(allocated, GC.GetAllocatedBytesForCurrentThread() - before);
            least = Math.Min(least, Measure(drawBare));
            bare.GiveBack();
        }

        stage.RaiseQuit();
        server.DisposeAsync().AsTask().Wait();
        var isMet = own <= Allowed * least && allocated == 0;
        Console.WriteLine($"home of {renderer.List.QuadCount} quads in {renderer.List.BatchCount} runs: {own:0.00} ms, bare calls {least:0.00} ms, {own / least:0.00} of {Allowed}, {allocated} bytes in {Frames} frames: {(isMet ? "met" : "MISSED")}");
        return isMet;

        void GoHome()
        {
            Await(() => stage.FindComponent<StartScreenTop>() is { IsUsable: true });
            GameEngine.Instance!.StateManager!.ReceiveEvent(new RequestStateChange(StateConst.LOADING_STATE, null, true));
            Await(() => stage.FindComponent<HomeScreen>() is { IsUsable: true });
        }

        void Await(Func<bool> condition)
        {
            var start = Stopwatch.GetTimestamp();
            while (!condition())
            {
                AwaitStep();
                if (Stopwatch.GetElapsedTime(start) > patience)
                    throw new InvalidOperationException("The game does not come home.");
            }
        }

        void AwaitStep()
        {
            while (Background.Count > 0)
            {
                Thread.Sleep(1);
                stage.Frame(false);
            }

            Step();
        }

        void Step()
        {
            time.Advance(TimeSpan.FromSeconds(1 / 60.0));
            stage.Frame();
        }
    }

    private static GameServer StartGame(string data, SteppedTime time)
    {
        var content = typeof(HomeBenchmark).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(item => item.Key == "Content").Value!;
        Files.Persistent = data;
        Files.Cache = Path.Combine(data, "cache");
        Files.Shipped = Path.Combine(content, "shipped");
        var server = GameServer.StartAsync(new GameServerOptions { DataFolder = Path.Combine(data, "server"), ContentFolder = content, Time = time }).GetAwaiter().GetResult();
        UrlConst.ApiUrl = server.ApiAddress.ToString();
        foreach (var name in new[] { "pref_start", "sce_bootscene" })
            Bundle.FromFile($"start/{name}", Path.Combine(Files.Shipped, PlatformUtility.GetPlatformName(), name));
        _ = new SceneLoad("BootScene", false);
        return server;
    }

    private static double Measure(Action draw)
    {
        var start = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
            draw();
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Frames;
    }
}
