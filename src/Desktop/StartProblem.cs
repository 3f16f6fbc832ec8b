using System.Numerics;
using Engine;
using Server;

namespace Desktop;

/// <summary>Why there is no game to play. The terminal has it, and a window for whoever started the game without one.</summary>
internal static class StartProblem
{
    /// <returns>The exit code.</returns>
    public static int Tell(Exception problem, Options options)
    {
        Terminal.Say(problem.Message);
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

    /// <summary>Has the player choose between a new save and the end of the game, in front of all else.</summary>
    public static void Ask(DamagedSaveException damage, Action beginAnew, Action quit)
    {
        Terminal.Say(damage.Message);
        var notice = Bundle.Find<SceneObject>("DamagedSave")!.Copy();
        Stage.Current.Scenes.Keep(notice);
        notice.GetComponentBelow<Label>()!.Text = damage.Message;
        notice.Find("BeginAnew")!.GetComponent<Button>()!.Clicked.Add(() =>
        {
            notice.Destroy();
            beginAnew();
        });
        notice.Find("Quit")!.GetComponent<Button>()!.Clicked.Add(quit);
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
