using System.Diagnostics;
using Engine;

namespace Client.Tests;

/// <summary>A stage whose time goes on only when a test says so. With it ends all that was on it, the game's single instances too.</summary>
internal sealed class SteppedStage : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly Stage stage;

    public SteppedStage()
    {
        stage = new Stage(Time);
    }

    public SteppedTime Time { get; } = new();

    /// <summary>What the game's own objects would do in each frame.</summary>
    public Action? EachFrame { get; set; }

    /// <summary>Runs frames, without any time passing in the game, until something has come about.</summary>
    public void Await(Func<bool> condition, string what = "It did not come about")
    {
        var start = Stopwatch.GetTimestamp();
        for (Frame(); !condition(); Frame())
        {
            if (Stopwatch.GetElapsedTime(start) > patience)
                throw new TimeoutException(what);
            Thread.Sleep(1);
        }
    }

    /// <summary>Lets game time pass, as fast as all that is under way allows.</summary>
    public void Pass(int seconds)
    {
        AwaitWork();
        for (var second = 0; second < seconds; second++)
        {
            Time.Advance(TimeSpan.FromSeconds(1));
            Frame();
            AwaitWork();
        }
    }

    /// <summary>Lets game time pass in one frame, whatever is under way.</summary>
    public void Jump(double seconds)
    {
        Time.Advance(TimeSpan.FromSeconds(seconds));
        Frame();
    }

    public void Dispose()
    {
        // What had just been loaded enters in the last frame, and has to go as well.
        for (var roots = Roots(); roots.Length > 0; roots = Roots())
        {
            Array.ForEach(roots, root => root.Destroy());
            stage.Frame();
        }

        // A test without a stage of its own would find this one's language and all else that it holds.
        _ = new Stage();

        SceneObject[] Roots() => [.. stage.Scenes.Open.Append(stage.Scenes.Kept).SelectMany(scene => scene.Roots)];
    }

    private void AwaitWork() => Await(() => Background.Count == 0);

    private void Frame()
    {
        stage.Frame();
        EachFrame?.Invoke();
    }
}
