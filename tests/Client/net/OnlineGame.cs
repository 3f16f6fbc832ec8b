using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Manager;
using Brannock.Network;
using Brannock.Network.Http;
using Brannock.ScreenManagement;
using Engine;
using Requests.Http;
using Server;

namespace Client.Tests;

/// <summary>The game's way to its server and the dialogs about it, with a player who can only touch what they see.</summary>
internal sealed class OnlineGame : IDisposable
{
    private readonly LogLines log = new();
    private readonly PlayerFolder folder = new();
    private readonly GameScreen screen = new();

    public OnlineGame()
    {
        GameDatabase.LoadLocalSettings();
        AssetBundles.SetService(new AssetBundleManager());
        Bundle.FromMemory("start", GameTemplates.ToBundle("BootScene", "GameEngineCreator", "StartFailure", AssetBundleSettings.DEFAULT_SETTINGS_NAME));
        UrlConst.ApiUrl = screen.StartServer().Game.ApiAddress.AbsoluteUri;
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new(0, 0, -10);
        MakeUI();
        Network = MakeNetwork();
        Stage.Await(() => UIManager.Instance!.FrontDialogManager!.IsLoadingDone);
    }

    public SteppedStage Stage => screen.Stepped;

    public GameServer Server => screen.Server!.Game;

    /// <summary>What the server has to say, about calls that break the contract above all.</summary>
    public IEnumerable<string> ServerLog => screen.Server!.Log;

    /// <summary>Where battles are held.</summary>
    public string SocketAddress => screen.Server!.SocketAddress;

    public NetworkManager Network { get; private set; }

    /// <summary>The dialogs on the screen.</summary>
    public IEnumerable<string> Dialogs => Front.Children.Select(dialog => dialog.Name);

    /// <summary>All texts on them.</summary>
    public string Words => string.Join('\n', Front.GetComponentsBelow<Label>().Select(label => label.Text));

    public bool IsMasked => UIManager.Instance!.ScreenMask!.SceneObject.IsActive;

    private static SceneObject Front => UIManager.Instance!.FrontDialogManager!.SceneObject;

    /// <summary>Starts as a player does, who gets an account unless they have one.</summary>
    public void Start()
    {
        Connect();
        if (NetworkManager.IsInitialized && !ClientIdHelper.HasClientId)
            Run(Network.InitializeSession(new RegisterSessionArgs(NetworkManager.HttpServer!, "", 2, "", "Mika", "ja")));
    }

    /// <summary>Finds the server, and lets the player in if they have an account.</summary>
    public void Connect()
    {
        Server.Requests.Take();
        Run(Network.Initialize(ClientIdHelper.ClientId, new GameNetworkConfigFactory()));
    }

    /// <summary>Begins anew with what the device has saved; the connection to the server has still to be made.</summary>
    public void Restart()
    {
        Network.SceneObject.Destroy();
        screen.Run();
        Network = MakeNetwork();
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.LoadClientId();
    }

    public void MakeUI() => screen.Make("UIManager");

    /// <inheritdoc cref="GameScreen.Make"/>
    public SceneObject Make(string template) => screen.Make(template);

    /// <inheritdoc cref="GameScreen.Run"/>
    public void Run(double seconds = 0) => screen.Run(seconds);

    /// <summary>Makes a call and waits until its answer was taken.</summary>
    public void Call(string path)
    {
        var isDone = false;
        NetworkManager.HttpPostJson(path, new HttpSendData<EmptyPayload>(0, new EmptyPayload()).ToJson(), _ => isDone = true);
        Stage.Await(() => isDone);
    }

    /// <summary>Shows a dialog, with all that it leads to.</summary>
    public void Open(string dialog, params string[] next)
    {
        foreach (var name in next.Prepend(dialog))
            UIManager.Instance!.FrontDialogManager!.AddExternalScreenTemplate(screen.Templates.Get<SceneObject>(name));
        UIManager.Instance!.FrontDialogManager!.DisplayDialog(dialog, null, ScreenOption.OnScreen);
    }

    /// <summary>A part of the dialog that lies on top.</summary>
    public T Find<T>(string name)
        where T : Component
        => Front.Children[^1].Find(name)!.GetComponent<T>()!;

    /// <summary>Presses a control of the dialog that lies on top. False when the touch does not reach it.</summary>
    public bool Tap(string name)
    {
        var wasPressed = false;
        var button = Find<Button>(name).SceneObject;
        button.GetComponent<Button>()!.Clicked.Add(() => wasPressed = true);
        screen.Click(button);
        return wasPressed;
    }

    /// <summary>Everything that was written to the log since the last call.</summary>
    public string TakeLog() => log.Take();

    /// <inheritdoc cref="GameScreen.Click(SceneObject)"/>
    public void Click(SceneObject target) => screen.Click(target);

    public void Press(Key key) => screen.Press(key);

    public void Dispose()
    {
        screen.Dispose();
        folder.Dispose();
        log.Dispose();
    }

    private NetworkManager MakeNetwork() => screen.Make("Network").GetComponent<NetworkManager>()!;

    private void Run(IEnumerator steps)
    {
        var task = Network.StartTask(steps);
        Stage.Await(() => task.IsDone);
    }
}
