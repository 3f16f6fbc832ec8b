using Engine;

namespace Desktop;

/// <summary>Decides what the player sees first.</summary>
internal static class Start
{
    public static void Run(Options options, Stage stage, string content, Func<string> server)
    {
        if (options.Gallery)
            Workbench.Open(content, canvas => Bundle.Find<SceneObject>("Gallery")!.Copy(canvas));
    }
}
