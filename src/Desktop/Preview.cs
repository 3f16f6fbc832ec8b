using System.Collections;
using System.Globalization;
using System.Numerics;
using Brannock.ScreenManagement;
using Engine;

namespace Desktop;

/// <summary>Shows one template alone, so that whoever works on it sees it at once.</summary>
internal sealed class Preview : Component
{
    /// <summary>Enough for pictures to arrive and for what opens softly to be open.</summary>
    private const float SecondsToSettle = 1;

    /// <param name="stage">Empty so far.</param>
    /// <param name="content">The content folder, with the template's bundle.</param>
    /// <param name="name">The template.</param>
    /// <param name="picture">The file for a picture of it; none to keep it open.</param>
    /// <param name="quit">Called when the picture is taken.</param>
    public static void Show(Stage stage, string content, string name, string? picture, Action quit)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.ClearColor = Color.Black;
        OpenBundles(content);
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        if (Bundle.Find<SceneObject>(name) is not { } template)
            Log.Error($"There is no template {name}.");
        else if (template.GetComponent<ScreenBase>() is null)
            template.Copy(canvas);
        else
            OpenScreen(name, content, canvas);
        if (picture is not null)
            canvas.AddComponent<Preview>().StartTask(TakePicture(picture, quit));
    }

    /// <summary>Screens and dialogs expect what the game always has.</summary>
    private static void OpenScreen(string name, string content, SceneObject canvas)
    {
        var engine = new SceneObject("GameEngine");
        engine.AddComponent<GameEngine>();
        foreach (var part in (string[])["UIManager", "TransitionManager", "WebViewManager"])
            Bundle.Find<SceneObject>(part)?.Copy(engine);
        canvas.Tag = "MainCanvas";
        canvas.AddComponent<ScreenManager>();
        if (new SampleScreens(content).Open(name) is { } problem)
            Log.Error(problem);
    }

    private static void OpenBundles(string content)
    {
        var newest = Directory.GetDirectories(Path.Combine(content, "bundles"))
            .MaxBy(folder => int.TryParse(Path.GetFileName(folder), CultureInfo.InvariantCulture, out var number) ? number : 0)!;
        foreach (var file in Directory.GetFiles(Path.Combine(newest, "Android")).Where(file => !file.EndsWith("_manifest", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
            Bundle.FromFile(Path.GetFileName(file), file);
    }

    private static IEnumerator TakePicture(string file, Action quit)
    {
        yield return Wait.Seconds(SecondsToSettle);
        if (Display.Current.TakePicture() is { } picture)
            Files.Write(file, picture);
        quit();
    }
}
