using Engine;

namespace Desktop;

/// <summary>Decides what the player sees first.</summary>
internal static class Start
{
    public static void Run(Options options, Stage stage, string content, Func<string> server)
    {
        if (!options.Gallery)
            return;
        var canvas = Workbench.Open(content);
        Bundle.Find<SceneObject>("Gallery")!.Copy(canvas);
    }
}
