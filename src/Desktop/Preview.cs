using System.Collections;
using Brannock.Gallery;
using Brannock.ScreenManagement;
using Engine;

namespace Desktop;

/// <summary>Shows one template alone, so that whoever works on it sees it at once.</summary>
internal sealed class Preview : Component
{
    /// <summary>Enough for pictures to arrive and for what opens softly to be open.</summary>
    private const float SecondsToSettle = 1;

    /// <summary>Whether an error was logged, so that the picture may show less than the template.</summary>
    public static bool HasFailed { get; private set; }

    /// <param name="content">The content folder, with the template's bundle.</param>
    /// <param name="name">The template.</param>
    /// <param name="picture">The file for a picture of it; none to keep it open.</param>
    /// <param name="quit">Called when the picture is taken.</param>
    public static void Show(string content, string name, string? picture, Action quit) => Workbench.Open(content, canvas =>
    {
        WatchLog(name);
        if (Bundle.Find<SceneTemplate>(name) is { } scene)
            OpenScene(scene);
        else if (Bundle.Find<SceneObject>(name) is not { } template)
            Log.Error($"There is no template {name}.");
        else if (template.GetComponent<ScreenBase>() is null)
            template.Copy(canvas);
        else
            OpenScreen(name, content, canvas);
        if (picture is not null)
            canvas.AddComponent<Preview>().StartTask(TakePicture(picture, quit));
    });

    private static void WatchLog(string name)
    {
        var sink = Log.Sink;
        Log.Sink = (level, line) =>
        {
            sink(level, line);
            if (level != LogLevel.Error || HasFailed)
                return;
            HasFailed = true;
            if (Bundle.Find<SceneObject>(name) is not null)
                Terminal.Say($"A preview has no server. The whole game shows {name} by the journey step \"open {name}\".");
        };
    }

    private static void OpenScene(SceneTemplate scene)
    {
        BareEngine.Make();
        Stage.Current.Scenes.Add(scene.Name, scene.Roots, true);
    }

    private static void OpenScreen(string name, string content, SceneObject canvas)
    {
        BareEngine.Make();
        canvas.Tag = "MainCanvas";
        canvas.AddComponent<ScreenManager>();
        if (new SampleScreens(content).Open(name) is { } problem)
            Log.Error(problem);
    }

    private static IEnumerator TakePicture(string file, Action quit)
    {
        yield return Wait.Seconds(SecondsToSettle);
        if (Display.Current.TakePicture() is { } picture)
            Files.Write(file, picture);
        quit();
    }
}
