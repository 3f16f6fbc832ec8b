/*
 * Builds a scene of plates, lets it run for ten frames on a stepped clock, then times the engine's
 * own frame against BarePicture, which gets the renderer's draw list from the same stage. The two
 * are measured in turn within each round, and the least value over the rounds is kept for both.
 * The verdict needs the time ratio and zero allocation together, and a run that can't be measured
 * counts as not met.
 */
using System.Numerics;
using Engine;

/// <summary>
/// A frame with 1,000 sprites, 200 texts and 40 moving objects takes at most one and a half times the processor time of the same picture drawn by bare
/// calls of the graphics library, and allocates nothing. Needs a screen, be it a virtual one.
/// </summary>
internal static class FrameBenchmark
{
    private const double Allowed = 1.5;
    private const int Cells = 200;
    private const int SpritesPerCell = 5;
    private const int Moving = 40;
    private const int Frames = 60;
    private const int Rounds = 10;

    public static bool Run()
    {
        var isMet = false;
        try
        {
            Window.Run("Frames", 720, 1280, window => isMet = Run(window));
        }
        catch (InvalidOperationException error)
        {
            // The result stays false here, so a machine without a screen reports a miss. The same
            // catch takes an InvalidOperationException thrown by the measuring itself.
            Console.WriteLine($"frame: not measured. {error.Message}");
        }

        return isMet;
    }

    private static bool Run(Window window)
    {
        window.VSync = false;
        window.KeepsPace = false;
        var time = new SteppedTime();
        var stage = new Stage(time);
        MakePicture();
        // These frames come before the list is read and before any counting, so first-time work
        // stays out of the rounds and the list has been drawn from at least once.
        for (var i = 0; i < 10; i++)
            Step();

        var list = stage.Service<Renderer>().List;
        var bare = new BarePicture(window, list);
        // Both delegates are made once, outside the rounds: making one between the two readings of
        // the allocation counter would itself count as garbage.
        var (drawOwn, drawBare) = ((Action)Step, (Action)bare.Draw);
        var (own, least, allocated) = (double.MaxValue, double.MaxValue, long.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            own = Math.Min(own, Measure(drawOwn));
            // The counter covers this thread alone and sums all 60 frames. As the least round is
            // kept, one round without garbage is enough for zero.
            allocated = Math.Min(allocated, GC.GetAllocatedBytesForCurrentThread() - before);
            least = Math.Min(least, Measure(drawBare));
            bare.GiveBack();
        }

        var isMet = own <= Allowed * least && allocated == 0;
        Console.WriteLine($"frame of {list.QuadCount} quads in {list.BatchCount} runs: {own:0.00} ms, bare calls {least:0.00} ms, {own / least:0.00} of {Allowed}, {allocated} bytes in {Frames} frames: {(isMet ? "met" : "MISSED")}");
        return isMet;

        void Step()
        {
            time.Advance(TimeSpan.FromSeconds(1 / 60.0));
            stage.Frame();
        }
    }

    private static double Measure(Action draw)
    {
        // Processor time of the whole process, so work on other threads counts and idle waiting
        // doesn't.
        var start = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
            draw();
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Frames;
    }

    /// <summary>Rows and columns of small plates, each with signs and a name.</summary>
    private static void MakePicture()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        var signs = MakeSprites();
        for (var cell = 0; cell < Cells; cell++)
        {
            // Ten columns by twenty rows around the middle: cell 37 is column 7, row 3, at x = 180
            // and y = -416.
            var plate = Place(new SceneObject("Cell", canvas), new Vector2(70, 62), new Vector2(cell % 10 * 72 - 324, cell / 10 * 64 - 608));
            for (var i = 0; i < SpritesPerCell; i++)
            {
                var sign = Place(new SceneObject("Sign", plate), new Vector2(13, 13), new Vector2(i * 14 - 28, 12));
                sign.AddComponent<Picture>().Sprite = signs[(cell + i) % signs.Length];
                // 200 / 40 = 5, so the first sign of cells 0, 5, 10 and so on moves, 40 in all.
                if (i == 0 && cell % (Cells / Moving) == 0)
                    sign.Transform.MoveAnchoredYTo(24, 0.5f).BackAndForth();
            }

            var label = Place(new SceneObject("Name", plate), new Vector2(70, 24), new Vector2(0, -12)).AddComponent<Label>();
            label.Size = 14;
            label.Text = $"竜の {cell}";
        }
    }

    private static SceneObject Place(SceneObject made, Vector2 size, Vector2 place)
    {
        made.Transform.IsRect = true;
        made.Transform.SizeDelta = size;
        made.Transform.AnchoredPosition = place;
        return made;
    }

    private static Sprite[] MakeSprites()
    {
        const int Size = 64;
        var pixels = new byte[Size * Size * 4];
        new Random(9).NextBytes(pixels);
        // Every fourth byte is the alpha, set to full so that the random pixels are opaque.
        for (var i = 3; i < pixels.Length; i += 4)
            pixels[i] = 255;
        var texture = new Texture("Signs", Size, Size, pixels);
        // A grid of four by four in one shared texture: sprite 6 starts at x = 32, y = 16.
        return [.. Enumerable.Range(0, 16).Select(i => new Sprite($"{i}", texture, new Rect(i % 4 * 16, i / 4 * 16, 16, 16)))];
    }
}
