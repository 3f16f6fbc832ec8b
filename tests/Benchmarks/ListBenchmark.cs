using System.Numerics;
using Client.Tests;
using Engine;

/// <summary>The gallery's list of 1,500 rows is scrolled from end to end without any garbage and without a new row.</summary>
internal static class ListBenchmark
{
    /// <summary>In canvas units a second: as fast as a strong flick.</summary>
    private const float Speed = 6000;

    public static bool Run()
    {
        var time = new SteppedTime();
        var stage = new Stage(time);
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        var view = new GameTemplates().Get<SceneObject>("LongListPage").Copy(canvas).GetComponentBelow<ScrollView>()!;
        for (var i = 0; i < 10; i++)
            Step();

        // Until every letter is drawn and every row has had the longest name.
        for (var i = 0; i < 3; i++)
        {
            Scroll(Speed);
            Scroll(-Speed);
        }

        var rows = view.Content!.Children.ToArray();
        var before = GC.GetAllocatedBytesForCurrentThread();
        var frames = Scroll(Speed);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        var isSame = rows.ToHashSet().SetEquals(view.Content.Children);
        var isMet = allocated == 0 && isSame && view.VerticalPosition < 0.01f;
        Console.WriteLine($"1,500 rows scrolled in {frames} frames: {allocated} bytes, {(isSame ? "no" : "a")} new row beside the {rows.Length}: {(isMet ? "met" : "MISSED")}");
        return isMet;

        int Scroll(float speed)
        {
            var count = 0;
            for (; count < 10_000 && (speed > 0 ? view.VerticalPosition > 0 : view.VerticalPosition < 1); count++)
            {
                view.Velocity = new Vector2(0, speed);
                Step();
            }

            return count;
        }

        void Step()
        {
            time.Advance(TimeSpan.FromSeconds(1 / 60.0));
            stage.Frame();
        }
    }
}
