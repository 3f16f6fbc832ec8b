using Brannock.AssetBundles;
using Brannock.ScreenManagement;
using Engine;
using Server;
using Xunit;

namespace Client.Tests;

/// <summary>The game as a player starts it, with its real scenes and few cards. Its server knows the same cards.</summary>
internal sealed class WholeGame : IDisposable
{
    private static readonly string[] scenes = ["StartScene", "TitleScene", "MenuScene"];
    private static readonly string[] builtIn = ["BootScene", "GameEngineBooter", "GameEngineCreator", "StartFailure", AssetBundleSettings.DEFAULT_SETTINGS_NAME];

    private static readonly Lazy<MadeBundle[]> program = new(() =>
    [
        .. scenes.Select(scene => new MadeBundle($"sce_{scene.ToLowerInvariant()}", "") { File = GameTemplates.ToBundle(scene) }),
        new MadeBundle("pref_app", "") { File = GameTemplates.ToBundle([.. GameTemplates.Names.Except(builtIn).Where(name => name != "Game")], AddPictures) },
        GameTexts.Bundle,
    ]);

    private readonly LogLines log = new();
    private readonly NewDevice device = new();
    private readonly GameScreen screen = new();

    public WholeGame()
    {
        GameTexts.Ship();
        Publisher.Ship(Files.Shipped, program.Value);
        MadeBundle[] tables =
        [
            StartedGame.Table("card", """{"card_id":1,"base_id":1,"is_beginner":true}"""),
            StartedGame.Table("shield", """{"shield_id":1,"base_id":1,"life":1}"""),
            StartedGame.Table("skill", """{"skill_id":1}"""),
        ];
        var server = screen.StartServer();
        foreach (var table in tables)
            Files.Write(Path.Combine(server.ContentFolder, "tables", table.Name + ".json"), table.Text);
        Publisher.Publish(server.ContentFolder, 1, [.. program.Value, new MadeBundle("pref_game", "") { File = GameTemplates.ToBundle("Game") }, .. tables]);

        UrlConst.ApiUrl = server.Game.ApiAddress.AbsoluteUri;
        Bundle.FromMemory("start", GameTemplates.ToBundle(builtIn));
        _ = new SceneLoad("BootScene", false);
    }

    public GameServer Server => screen.Server!.Game;

    /// <summary>The names of the screen and of the dialogs over it, from back to front.</summary>
    public string Shown => string.Join(' ', new[] { ScreenManager.Main, ScreenManager.Main?.DialogScreenManager, UIManager.Instance?.FrontDialogManager }
        .Select(manager => manager?.ActiveScreen).Where(screen => screen is { IsUsable: true }).Select(screen => screen!.Name));

    /// <summary>Everything that was written to the log since the last call.</summary>
    public string TakeLog() => log.Take();

    public void Run(double seconds) => screen.Run(seconds);

    /// <summary>Plays on until something has come about, or fails after half a minute of the game.</summary>
    public void Await(Func<bool> condition, string what)
    {
        for (var i = 0; i < 1800; i++)
        {
            if (condition())
                return;
            screen.Run();
        }

        throw new TimeoutException($"{what}; there is: {Shown}\n{Last(TakeLog())}\n{string.Join('\n', screen.Server!.Log)}\n{string.Join('\n', Server.Requests.Take())}");
    }

    public void Await(string shown) => Await(() => Shown == shown, $"{shown} has not come");

    /// <summary>Touches a control as soon as nothing lies over it any more.</summary>
    public void Tap(string name)
    {
        SceneObject? target = null;
        Await(() => (target = Find(name)) is not null && screen.IsInReach(target) && Stage.Current.Service<PointerSystem>().IsEnabled, $"{name} cannot be touched");
        screen.Click(target!);
    }

    /// <summary>From the first picture to the home screen.</summary>
    public void GoHome()
    {
        Await("StartScreenCaution");
        Tap("ScreenButton");
        EnterFromTitle();
    }

    public void EnterFromTitle()
    {
        Await("StartScreenTop");
        Tap("ScreenButton");
        Await(() => Shown is "YesNoDialog" or "HomeScreen", "The title leads nowhere");
        if (Shown != "HomeScreen")
            Tap("YesButton");
        Await("HomeScreen");
    }

    /// <summary>A control of what lies on top.</summary>
    private static SceneObject? Find(string name) =>
        (UIManager.Instance?.FrontDialogManager?.ActiveScreen ?? ScreenManager.Main?.DialogScreenManager?.ActiveScreen ?? ScreenManager.Main?.ActiveScreen)?.SceneObject.Find(name);

    private static string Last(string lines) => lines[Math.Max(0, lines.Length - 4000)..];

    private static void AddPictures(BundleWriter bundle)
    {
        foreach (var name in GameTemplates.Assets)
            bundle.AddPicture(name, Publisher.Dot);
    }

    /// <summary>Does what a player would: presses whatever leads on, until the home screen is there. Never may there be two dialogs at once.</summary>
    public void FindTheWayHome(string trouble)
    {
        for (var touches = 0; touches < 30; touches++)
        {
            SceneObject? way = null;
            Await(
                () =>
                {
                    Assert.True(UIManager.Instance?.FrontDialogManager?.SceneObject.Children.Count is null or < 2, $"{trouble}: two dialogs");
                    way = Array.Find(["YesButton", "OkButton", "ScreenButton"], name => Find(name) is { IsActive: true } button && screen.IsInReach(button)) is { } found ? Find(found) : null;
                    return Shown == "HomeScreen" || (way is not null && Stage.Current.Service<PointerSystem>().IsEnabled);
                },
                $"{trouble}: there is no way on");
            if (Shown == "HomeScreen")
                return;
            screen.Click(way!);
            Run(0.5);
        }

        Assert.Fail($"{trouble}: the player goes in circles; there is {Shown}");
    }

    public void Dispose()
    {
        screen.Dispose();
        device.Dispose();
        log.Dispose();
    }
}
