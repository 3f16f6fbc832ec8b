/*
 * Runs the whole client against a local server inside one test process and leads its player into
 * battles that follow a script. The constructor takes the game from the boot scene to the home
 * screen; from there Enter, Connect and Watch each leave a running battle, make a ticket on the
 * server and connect with it. Time passes only through Run and the methods that call it, so a test
 * has to go on running frames for anything to happen. Errors of client and server are gathered
 * until TakeErrors hands them over.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Brannock.Resource;
using Brannock.ScreenManagement;
using Brannock.Transitions;
using Engine;
using Game.Battle;
using Game.Const;
using Game.Events;
using Requests;
using Server;
using Server.Battle;
using Server.State;
using Xunit;

namespace Client.Tests;

/// <summary>The game with the content that was built for it, at home with a player who is led into scripted battles.</summary>
internal sealed class BattleGame : IDisposable
{
    /// <summary>The folder that the content builder has filled.</summary>
    public static readonly string Content = typeof(BattleGame).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(item => item.Key == "Content").Value!;

    private readonly LogLines log = new();
    private readonly NewDevice device = new();
    private readonly GameScreen screen = new();
    private readonly LocalServer server;
    private readonly List<string> errors = [];
    /// <summary>
    /// Set when a ticket for a new battle is made. Watch uses it again, so a battle must have been
    /// connected before.
    /// </summary>
    private Room? room;

    public BattleGame()
    {
        Log.Sink = (level, line) =>
        {
            if (level == LogLevel.Error)
                errors.Add(line);
        };
        // This setting is static and outlives a single BattleGame, so it is put back before the
        // game boots.
        GameEngineRestarter.CurrentRestartType = EngineRestartType.Default;
        Files.Shipped = Path.Combine(Content, "shipped");
        server = screen.StartServer(Content);
        UrlConst.ApiUrl = server.Game.ApiAddress.AbsoluteUri;
        var account = server.Game.Prepare(PreparedPlayer.Known, "Mika", "en");
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.SaveClientId(account.ClientId, account.OpenId, false);
        GameDatabase.PlayerSettings.FinishTutorial = true;
        GameDatabase.Save();
        foreach (var name in new[] { "pref_start", "sce_bootscene" })
            Bundle.FromFile($"start/{name}", Path.Combine(Files.Shipped, PlatformUtility.GetPlatformName(), name));
        _ = new SceneLoad("BootScene", false);
        Await(() => WholeGame.IsOpen("StartScreenTop"));
        GameEngine.Instance!.StateManager!.ReceiveEvent(new RequestStateChange(StateConst.LOADING_STATE, null, true));
        Tap(() => UIManager.Instance?.FrontDialogManager?.ActiveScreen?.SceneObject.Find("YesButton"));
        AwaitHome();
    }

    public static BattleManager Battle => BattleManager.Instance!;

    public static BattleUI Hud => BattleUI.Instance!;

    public GameServer Server => server.Game;

    /// <summary>Ends with the field on the screen and the first step begun.</summary>
    public void Enter(ScriptedBattle script, BattleType type = BattleType.Free)
    {
        Connect(script, type);
        Await(() => BattleManager.Instance is { IsLoaded: true });
    }

    /// <summary>
    /// Returns without waiting for the battle to load, which suits scripts whose first step does
    /// not come; Enter adds the wait.
    /// </summary>
    public void Connect(ScriptedBattle script, BattleType type = BattleType.Free)
    {
        Leave();
        BattleConnectManager.Connect(MakeTicket(type, player => room = ScriptedLobby.Open(Server.World, player, script)), null, true);
    }

    /// <summary>Sees the last battle from its beginning.</summary>
    public void Watch()
    {
        Leave();
        // No new room is opened here. The last one is put back among the server's rooms and the
        // player is admitted to it as a spectator.
        var ticket = MakeTicket(BattleType.Free, player =>
        {
            Server.World.Rooms.Add(room!);
            Server.World.Rooms.Spectators.TryAdmit(player.Id, room!.Match.Id, 0);
        });
        (BattleConnectManager.Watching.IsWatching, BattleConnectManager.Watching.TargetOpenId) = (true, GameDatabase.Player.OpenID);
        // The first request goes out only when the channel reports that watching is connected, and
        // the request builder must be set before, because RequestBuilder.Battle is used right
        // after it.
        BattleConnectManager.Connect(ticket with { TopicId = BattleConnectData.WatcherTopic }, () => BattleConnectManager.Channel!.OnWatchingConnected += () =>
        {
            RequestBuilder.SetBattleRequestBuilder(new BattleRequests(BattleConnectManager.Channel, 1, ticket.RoomId));
            RequestBuilder.Battle!.SimpleMessage(ActionCode.WatchingInitialResponse, false, false);
        }, true);
        Await(() => BattleManager.Instance is { IsLoaded: true });
    }

    public void Run(double seconds) => screen.Run(seconds);

    public void Await(Func<bool> condition, double seconds = 100, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var frame = 0; !condition(); frame++)
        {
            // Sixty frames count as a second, so the default of 100 seconds allows 6000 frames.
            // The failure names the condition by its source text and lists the errors gathered so
            // far.
            if (frame > seconds * 60)
                Assert.Fail($"It does not come about: {what}\n{string.Join('\n', TakeErrors())}");
            screen.Run();
        }
    }

    /// <summary>Presses a control of the HUD or of a dialog as soon as it can be reached.</summary>
    public void Tap(Func<SceneObject?> find)
    {
        // The control is looked up anew in every frame, since its dialog may not exist yet. One
        // without a screen above it passes; one whose screen is not usable has to wait.
        Await(() => find() is { IsActive: true } target && target.GetComponentAbove<ScreenBase>() is not { IsUsable: false } && screen.IsInReach(target));
        screen.Click(find()!);
        screen.Run();
    }

    public void Tap(Component control) => Tap(() => control.SceneObject);

    /// <summary>Clicks on and on where a control stands or stood, as an impatient player does.</summary>
    public void ClickOn(Component control, int times)
    {
        // Unlike Tap, this does not wait for the control to be active or in reach, so the clicks
        // also hit what has taken its place.
        for (var i = 0; i < times; i++)
        {
            screen.Click(control.SceneObject);
            Run(0.5);
        }
    }

    public void Press(Key key) => screen.Press(key);

    /// <summary>What the game and the server have complained of since the last call.</summary>
    public string[] TakeErrors()
    {
        string[] all = [.. errors, .. server.Log];
        errors.Clear();
        server.Log.Clear();
        return all;
    }

    public void Dispose()
    {
        GameResourceManager.Instance?.Shutdown();
        screen.Dispose();
        device.Dispose();
        log.Dispose();
    }

    private void Leave()
    {
        if (BattleManager.Instance is null)
            return;
        BattleManager.DebugLeave();
        AwaitHome();
    }

    /// <summary>
    /// The callback has to run before the room is read: for a new battle it is what sets the room.
    /// </summary>
    private BattleConnectData MakeTicket(BattleType type, Action<Player> enter) => Server.World.Database.Run(() =>
    {
        var player = Server.World.Players.FindByOpenId(GameDatabase.Player.OpenID)!;
        enter(player);
        return new BattleConnectData(room!.Match.Id, Server.World.Channels.IssueToken(player.Id), type, server.SocketAddress, 1);
    });

    private void AwaitHome() => Await(() => WholeGame.IsOpen("HomeScreen") && TransitionManager.Instance is { IsTransitioning: false });
}
