using Brannock.AssetBundles;
using Brannock.Resource;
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

    private static readonly string[] content = [.. GameTemplates.Names.Except(builtIn).Except(["Game", nameof(ResourceDatabase)])];

    private static readonly Lazy<MadeBundle[]> program = new(() =>
    [
        .. scenes.Select(scene => new MadeBundle($"sce_{scene.ToLowerInvariant()}", "") { File = GameTemplates.ToBundle(scene) }),
        new MadeBundle("pref_app", "") { File = GameTemplates.ToBundle([.. content], AddPictures) },
        new MadeBundle("res_resourcedatabase", "") { File = MakeDatabase() },
        GameTexts.Bundle,
    ]);

    private static readonly MadeBundle[] fewCards =
    [
        StartedGame.Table("card", """{"card_id":1,"base_id":1,"is_beginner":true}"""),
        StartedGame.Table("shield", """{"shield_id":1,"base_id":1,"number":1,"shield_name":"","shield_name_en":"","life":1}"""),
        StartedGame.Table("skill", """{"skill_id":1}"""),
    ];

    private readonly LogLines log = new();
    private readonly NewDevice device = new();
    private readonly GameScreen screen = new();
    private readonly MadeBundle[] tables;

    /// <param name="missing">A bundle that the program should have come with.</param>
    /// <param name="catalogue">Further tables and pictures; they take the place of those of the same name.</param>
    public WholeGame(string missing = "", MadeBundle[]? catalogue = null)
    {
        tables = [.. (catalogue ?? []).UnionBy(fewCards, bundle => bundle.Name)];
        GameEngineRestarter.CurrentRestartType = EngineRestartType.Default;
        GameTexts.Ship();
        Publisher.Ship(Files.Shipped, program.Value.Where(bundle => bundle.Name != missing).ToArray());
        var server = screen.StartServer();
        foreach (var table in tables.Where(bundle => bundle.Source == "master"))
            Files.Write(Path.Combine(server.ContentFolder, "tables", table.Name + ".json"), table.Text);
        Publish(1, program.Value);

        UrlConst.ApiUrl = server.Game.ApiAddress.AbsoluteUri;
        Bundle.FromMemory("start", GameTemplates.ToBundle(builtIn));
        _ = new SceneLoad("BootScene", false);
    }

    public GameServer Server => screen.Server!.Game;

    public string SocketAddress => screen.Server!.SocketAddress;

    /// <summary>The names of the screen and of the dialogs over it, from back to front.</summary>
    public string Shown => string.Join(' ', new[] { ScreenManager.Main, ScreenManager.Main?.DialogScreenManager, UIManager.Instance?.FrontDialogManager }
        .Select(manager => manager?.ActiveScreen).Where(screen => screen is { IsUsable: true }).Select(screen => screen!.Name));

    /// <summary>Has the server offer newer content, in which the bundle of the engine object is another one.</summary>
    public void PublishUpdate()
    {
        var changed = GameTemplates.ToBundle([.. content], bundle =>
        {
            AddPictures(bundle);
            bundle.AddText("news", "news");
        });
        Publish(2, [.. program.Value.Where(bundle => bundle.Name != "pref_app"), new MadeBundle("pref_app", "") { File = changed }]);
    }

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

    /// <summary>Whether a screen is there, whatever lies over it.</summary>
    public static bool IsOpen(string name) => ScreenManager.Main?.ActiveScreen is { IsUsable: true } screen && screen.Name == name;

    /// <summary>From the first picture to the title, where a new player gets an account and needs no lessons.</summary>
    public void GoToTitle()
    {
        Await(() => IsOpen("StartScreenTop"), "There is no title");
        if (ClientIdHelper.HasClientId)
            return;
        GameEngine.Instance!.UserDataManager!.RegisterUser("Mika", "ja", null);
        Await(() => ClientIdHelper.HasClientId, "There is no account");
        screen.Server!.GiveBeginnerCards();
        GameDatabase.PlayerSettings.FinishTutorial = true;
    }

    public void GoHome()
    {
        GoToTitle();
        FindTheWayHome("a good server");
    }

    /// <summary>Does what a player would: presses whatever leads on, until the home screen is there. Never may there be two dialogs at once.</summary>
    public void FindTheWayHome(string trouble) => FindTheWay(() => IsOpen("HomeScreen"), trouble);

    /// <param name="isThere">Whether it was the way.</param>
    /// <param name="trouble">What makes it hard.</param>
    /// <param name="ways">The controls that lead on, the best first.</param>
    public void FindTheWay(Func<bool> isThere, string trouble, params string[] ways)
    {
        string[] all = [.. ways, "YesButton", "OkButton", "ScreenButton"];
        var touched = new List<string>();
        while (touched.Count < 20)
        {
            SceneObject? way = null;
            Await(
                () =>
                {
                    var dialogs = UIManager.Instance?.FrontDialogManager?.SceneObject.Children ?? [];
                    Assert.True(dialogs.Count < 2, $"{trouble}: two dialogs, {string.Join(" and ", dialogs.Select(dialog => dialog.Name))}");
                    way = Array.Find(all, name => Find(name) is { IsActive: true } button && screen.IsInReach(button)) is { } found ? Find(found) : null;
                    return isThere() || (way is not null && Stage.Current.Service<PointerSystem>().IsEnabled);
                },
                $"{trouble}: there is no way on");
            if (isThere())
                return;
            touched.Add($"{Shown}.{way!.Name}");
            screen.Click(way);
            Run(0.5);
        }

        Assert.Fail($"{trouble}: the player goes in circles: {string.Join(", ", touched)}\n{Last(TakeLog())}");
    }

    public void Dispose()
    {
        GameResourceManager.Instance?.Shutdown();
        screen.Dispose();
        device.Dispose();
        log.Dispose();
    }

    /// <summary>Touches something that is on no screen.</summary>
    public void Click(SceneObject target) => screen.Click(target);

    private void Publish(int version, MadeBundle[] bundles) =>
        Publisher.Publish(screen.Server!.ContentFolder, version, [.. bundles, new MadeBundle("pref_game", "") { File = GameTemplates.ToBundle("Game") }, .. tables]);

    /// <summary>A control of what lies on top.</summary>
    private static SceneObject? Find(string name) =>
        (UIManager.Instance?.FrontDialogManager?.ActiveScreen ?? ScreenManager.Main?.DialogScreenManager?.ActiveScreen ?? ScreenManager.Main?.ActiveScreen)?.SceneObject.Find(name);

    private static string Last(string lines) => lines[Math.Max(0, lines.Length - 4000)..];

    /// <summary>Says that every template is in the one bundle.</summary>
    private static byte[] MakeDatabase()
    {
        var folder = Directory.CreateTempSubdirectory("database");
        var assets = content.Select(name => $"""<item in="Assets" assetName="{name}" assetBundleId="1" hash="{ResourceRef.HashOf(name)}"/>""");
        File.WriteAllText(Path.Combine(folder.FullName, "ResourceDatabase.xml"), $"""
            <data name="ResourceDatabase" type="ResourceDatabase"><item in="AssetBundles" assetBundleName="pref_app" id="1"/>{string.Concat(assets)}</data>
            """);
        var bundle = new BundleWriter();
        bundle.Add(new TemplateCompiler([typeof(ResourceDatabase).Assembly]).CompileFolder(folder.FullName).Templates.Single());
        folder.Delete(true);
        return bundle.ToArray();
    }

    private static void AddPictures(BundleWriter bundle)
    {
        foreach (var name in GameTemplates.Assets)
            bundle.AddPicture(name, Publisher.Dot);
    }
}
