using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>Why there is no game to play. The terminal has it, and a window for whoever started the game without one.</summary>
internal static class StartProblem
{
    /// <returns>The exit code.</returns>
    public static int Tell(Exception problem, Options options)
    {
        Console.Error.WriteLine(problem.Message);
        try
        {
            // Windows may have opened the terminal for the game alone, and closes it with the game.
            if ((Console.IsErrorRedirected || OperatingSystem.IsWindows()) && !options.Headless && !options.Driven)
                GameWindow.Run(window => Show(window, problem.Message));
        }
        catch (InvalidOperationException)
        {
            // There is no screen either.
        }

        return 3;
    }

    private static void Show(Window window, string text)
    {
        var isClosed = false;
        using var signals = new EndSignals(() => isClosed = true);
        var stage = new Stage();
        GameWindow.Connect(window, stage);
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        window.CloseRequested += () => isClosed = true;
        Start.OpenBuiltIn();
        var notice = Bundle.Find<SceneObject>("StartProblem")!.Copy();
        notice.GetComponentBelow<Label>()!.Text = text;
        notice.GetComponentBelow<Button>()!.Clicked.Add(() => isClosed = true);
        var pace = window.PaceOf(stage);
        while (!isClosed)
            stage.Frame(pace.DrawsNext());
    }
}
