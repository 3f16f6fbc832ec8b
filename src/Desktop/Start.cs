using System.Collections;
using Engine;

namespace Desktop;

/// <summary>Decides what the player sees first. The game begins while its server is still starting.</summary>
internal sealed class Start : Component
{
    /// <summary>What comes with the program and is there before everything else; it stays open.</summary>
    private static readonly string[] builtIn = ["pref_start", "sce_bootscene"];

    /// <param name="options">What the command line asks for.</param>
    /// <param name="content">The content folder.</param>
    /// <param name="server">Answers the address of the game's API; null as long as there is none.</param>
    /// <param name="quit">Ends the program.</param>
    public static void Run(Options options, string content, Func<string?> server, Action quit)
    {
        if (options.Preview is { } name)
        {
            Preview.Show(content, name, options.Picture, quit);
        }
        else if (options.Gallery)
        {
            Workbench.Open(content, canvas => Bundle.Find<SceneObject>("Gallery")!.Copy(canvas));
        }
        else
        {
            UrlSchemeManager.LaunchLink = options.Link ?? "";
            LanguageManager.LaunchLanguage = options.Language;
            DevUtil.IsDeveloper = options.Developer;

            // The boot scene replaces all else, and may be there before the server is.
            var start = new SceneObject("Start").AddComponent<Start>();
            Stage.Current.Scenes.Keep(start.SceneObject);
            start.StartTask(start.StartGame(server));
        }
    }

    public static void OpenBuiltIn()
    {
        foreach (var name in builtIn)
            Bundle.FromFile($"start/{name}", Path.Combine(Files.Shipped, PlatformUtility.GetPlatformName(), name));
    }

    private IEnumerator StartGame(Func<string?> server)
    {
        GameEngineBooter.IsServerAwaited = true;
        OpenBuiltIn();
        _ = new SceneLoad("BootScene", false);
        yield return Wait.While(() => server() is null);
        UrlConst.ApiUrl = server()!;
        GameEngineBooter.IsServerAwaited = false;
        SceneObject.Destroy();
    }
}
