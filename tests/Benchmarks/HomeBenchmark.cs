using Engine;

/// <summary>
/// While nothing happens on the home screen, a frame leaves no garbage and takes at most one and a half times the processor time of the same picture drawn by
/// bare calls of the graphics library. Needs a screen, be it a virtual one, and the content to be built.
/// </summary>
internal static class HomeBenchmark
{
    private const double Allowed = 1.5;
    private const int Frames = 30;
    private const int Rounds = 10;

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
        using var game = new RunningGame(data, RunningGame.BuiltContent);
        game.GoHome();
        game.Settle(300);

        var renderer = game.Stage.Service<Renderer>();
        var bare = new BarePicture(window, renderer.List);
        var (drawOwn, drawBare) = ((Action)game.Step, (Action)bare.Draw);
        var (own, least, allocated) = (double.MaxValue, double.MaxValue, long.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            own = Math.Min(own, Measure(drawOwn));
            allocated = Math.Min(allocated, GC.GetAllocatedBytesForCurrentThread() - before);
            least = Math.Min(least, Measure(drawBare));
            bare.GiveBack();
        }

        var isMet = own <= Allowed * least && allocated == 0;
        Console.WriteLine($"home of {renderer.List.QuadCount} quads in {renderer.List.BatchCount} runs: {own:0.00} ms, bare calls {least:0.00} ms, {own / least:0.00} of {Allowed}, {allocated} bytes in {Frames} frames: {(isMet ? "met" : "MISSED")}");
        return isMet;
    }

    private static double Measure(Action draw)
    {
        var start = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
            draw();
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Frames;
    }
}
