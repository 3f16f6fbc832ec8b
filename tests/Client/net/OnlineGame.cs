using System.Numerics;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Manager;
using Brannock.Network;
using Brannock.Network.Http;
using Engine;
using Server;
using Server.Faults;

namespace Client.Tests;

/// <summary>The game's way to its server and the dialogs about it, with a player who can only touch what he sees.</summary>
internal sealed class OnlineGame : IDisposable
{
    private readonly PlayerFolder folder = new();
    private readonly SteppedStage stage = new();
    private readonly LocalServer server;
    private readonly Camera camera;

    public OnlineGame()
    {
        AssetBundles.SetService(new AssetBundleManager());
        server = new LocalServer(stage.Time);
        UrlConst.ApiUrl = server.Game.ApiAddress.AbsoluteUri;
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        var templates = new GameTemplates();
        Front = templates.Make("FrontCanvas");
        Network = templates.Make("Network").GetComponent<NetworkManager>()!;
        GameEngineRestarter.Restart(EngineRestartType.Default);
        stage.Await(() => UIManager.Instance!.FrontDialogManager!.IsLoadingDone);
    }

    public SteppedStage Stage => stage;

    public GameServer Server => server.Game;

    /// <summary>What the server has to say, about calls that break the contract above all.</summary>
    public IEnumerable<string> ServerLog => server.Log;

    /// <summary>Where battles are held.</summary>
    public string SocketAddress => server.SocketAddress;

    public SceneObject Front { get; }

    public NetworkManager Network { get; }

    /// <summary>The dialogs on the screen, the front one last.</summary>
    public IEnumerable<string> Dialogs => UIManager.Instance!.FrontDialogManager!.SceneObject.Children.Select(dialog => dialog.Name);

    /// <summary>All texts of the front dialog.</summary>
    public string Words => string.Join('\n', UIManager.Instance!.FrontDialogManager!.SceneObject.Children.Last().GetComponentsBelow<Label>().Select(label => label.Text));

    /// <summary>Starts as a player would, with an account unless there is one.</summary>
    public void Start()
    {
        Run(Network.Initialize(ClientIdHelper.ClientId, new GameNetworkConfigFactory()));
        if (ClientIdHelper.ClientId.Length == 0)
            Run(Network.InitializeSession(new RegisterSessionArgs(NetworkManager.HttpServer!, "", 2, "", "Mika", "ja")));
        Server.Requests.Take();
    }

    public bool IsMasked => Front.Find("ScreenMask")!.IsActive;

    public void Press(Key key)
    {
        Engine.Stage.Current.Service<InputQueue>().Post(new InputEvent(InputKind.KeyDown, Key: key));
        stage.Jump(0);
    }

    public void Run(System.Collections.IEnumerator steps)
    {
        var task = Network.StartTask(steps);
        stage.Await(() => task.IsDone);
    }

    /// <summary>Presses a control of the front dialog. False when the touch does not reach it.</summary>
    public bool Tap(string name)
    {
        var button = UIManager.Instance!.FrontDialogManager!.SceneObject.Children.Last().Find(name)!;
        var wasPressed = false;
        void Note() => wasPressed = true;
        button.GetComponent<Button>()!.Clicked.Add(Note);
        var screen = camera.WorldToScreen(button.Transform.Position);
        foreach (var kind in new[] { InputKind.PointerDown, InputKind.PointerUp })
        {
            Engine.Stage.Current.Service<InputQueue>().Post(new InputEvent(kind, new Vector2(screen.X, screen.Y)));
            stage.Jump(0);
        }

        return wasPressed;
    }

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
        folder.Dispose();
    }
}
