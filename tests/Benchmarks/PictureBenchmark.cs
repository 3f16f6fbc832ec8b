/*
 * Plays one game through three screens, home, collection and battle, and judges each once it has
 * settled. Judge times the game's own step, the same draw list through BarePicture, and a single
 * picture over the whole window, in turn within each round. The verdict rests on the comparison
 * with the layers and on zero allocation, while the single picture is only printed for scale. The
 * screens share one game, so their order matters: the battle is reached by pressing buttons from
 * home.
 */
using System.Numerics;
using Brannock.ScreenManagement;
using Desktop;
using Engine;
using Server;

/// <summary>
/// What a frame of home, the collection and a battle costs the processor where there is no graphics card: against one picture that fills the window,
/// and against all of its own layers drawn by bare calls of the graphics library. Home takes at most half of that, and leaves no garbage.
/// Needs a screen, be it a virtual one, and the content to be built.
/// </summary>
internal static class PictureBenchmark
{
    private const double AllowedAtHome = 0.5;
    private const double AllowedElsewhere = 1.5;
    private const int Width = 720;
    private const int Height = 1280;
    private const int Frames = 20;
    private const int Rounds = 6;

    public static bool Run()
    {
        var isMet = false;
        var data = Directory.CreateTempSubdirectory("picture").FullName;
        try
        {
            Window.Run("Picture", Width, Height, window => isMet = Run(window, data));
        }
        catch (InvalidOperationException error)
        {
            Console.WriteLine($"picture: not measured. {error.Message}");
        }
        finally
        {
            // The inner Run disposes its game on return, so the folder is deleted only after that.
            Directory.Delete(data, true);
        }

        return isMet;
    }

    private static bool Run(Window window, string data)
    {
        window.VSync = false;
        window.KeepsPace = false;
        using var game = new RunningGame(data, RunningGame.BuiltContent);
        PreparedDevice.Fill(null, PreparedPlayer.Veteran, "en", () => game.Server);
        game.GoHome();
        var isMet = Judge("home", AllowedAtHome, window, game);
        ScreenManager.Main!.ChangeScreen("SearchScreen", ScreenOption.None);
        // This operator and the one before the last Judge don't short-circuit, so later screens
        // are measured and printed even after a miss.
        isMet &= Judge("collection", AllowedElsewhere, window, game);
        ScreenManager.Main.ChangeScreen("HomeScreen", ScreenOption.None);
        // The order is the path from home into a battle. Each button is looked up only after 60
        // more steps, as it must be in the scene by the time Find is called.
        foreach (var button in new[] { "SingleButton", "npcButton", "ItemButton", "YesButton" })
        {
            game.Settle(60);
            game.Stage.Find(button)!.GetComponent<Button>()!.Clicked.Raise();
        }

        game.Settle(600);
        return isMet & Judge("battle", AllowedElsewhere, window, game);
    }

    private static bool Judge(string name, double allowed, Window window, RunningGame game)
    {
        game.Settle(180);
        var list = game.Stage.Service<Renderer>().List;
        // Both are made anew for each screen, after it has settled, and outside the measured
        // rounds.
        var (bare, plain) = (new BarePicture(window, list), OnePicture());
        var (drawOwn, drawBare, drawOne) = ((Action)game.Step, (Action)bare.Draw, (Action)(() => Display.Current.Draw(plain)));
        var (own, layers, one, allocated) = (double.MaxValue, double.MaxValue, double.MaxValue, long.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            own = Math.Min(own, Measure(drawOwn));
            // Read before the two comparison drawings, so only the game's own 20 steps are
            // counted.
            allocated = Math.Min(allocated, GC.GetAllocatedBytesForCurrentThread() - before);
            layers = Math.Min(layers, Measure(drawBare));
            bare.GiveBack();
            one = Math.Min(one, Measure(drawOne));
        }

        // With layers at 8 ms, home may take 4 ms and the other screens 12 ms.
        var isMet = own <= allowed * layers && allocated == 0;
        Console.WriteLine(
            $"{name} of {list.QuadCount} quads in {list.BatchCount} runs: {own:0.0} ms, {own / one:0.0} times one picture ({one:0.0} ms), "
            + $"{own / layers:0.00} of {allowed} times all layers ({layers:0.0} ms), {allocated} bytes in {Frames} frames: {(isMet ? "met" : "MISSED")}");
        return isMet;
    }

    private static DrawList OnePicture()
    {
        var (list, pixels) = (new DrawList(), new byte[Width * Height * 4]);
        // A fixed seed gives the same noise, alpha included, in each run.
        new Random(1).NextBytes(pixels);
        list.BeginView(new DrawView(Matrix4x4.Identity, new Rect(0, 0, Display.Current.Width, Display.Current.Height), null, false));
        // Under the identity matrix the view spans -1 to 1 on both axes, so a corner at (-1, -1)
        // with sides of length 2 covers it exactly.
        list.AddSprite(new Sprite(new Texture("picture", Width, Height, pixels)), new Vector3(-1, -1, 0), 2 * Vector3.UnitX, 2 * Vector3.UnitY, Color.White);
        return list;
    }

    private static double Measure(Action draw)
    {
        // Counts all threads of the process, which matters where drawing is done by the processor.
        var start = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
            draw();
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Frames;
    }
}
