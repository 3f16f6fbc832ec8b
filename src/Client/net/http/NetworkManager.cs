using System.Collections;
using System.Globalization;
using Brannock.Network.Http;
using Brannock.Network.WebSocket;
using Brannock.ScreenManagement;
using Engine;
using Newtonsoft.Json.Linq;
using WebRequest = Brannock.Network.Http.WebRequest;

namespace Brannock.Network;

/// <summary>
/// The one way of the game to its servers. Whoever gives a callback gets it once, on the main thread, with the answer or with what went wrong;
/// an aborted request calls nobody. With a mask, the player can touch nothing until then.
/// </summary>
public sealed class NetworkManager : Component
{
    private static NetworkManager? instance;

    private IHttpServer? httpServer;
    private WebSocketServer? webSocketServer;
    private NetworkConfigFactoryBase? networkConfigFactory;

    public static IHttpServer? HttpServer => Instance?.httpServer;

    /// <summary>The realtime server of the battles.</summary>
    public static IWebSocketServer? WebSocketServer => Instance?.webSocketServer;

    public static IWebSocketEventHandler? WebSocketServerEvents => Instance?.webSocketServer;

    /// <summary>An error as soon as one server has failed; initialized when both are.</summary>
    public static ServerInitializeStatus InitializeStatus => (HttpServer?.InitializeStatus, WebSocketServer?.InitializeStatus) switch
    {
        (ServerInitializeStatus.Error, _) or (_, ServerInitializeStatus.Error) => ServerInitializeStatus.Error,
        (ServerInitializeStatus.Initialized, ServerInitializeStatus.Initialized) => ServerInitializeStatus.Initialized,
        _ => ServerInitializeStatus.None,
    };

    public static bool IsInitialized => InitializeStatus == ServerInitializeStatus.Initialized;

    public static NetworkConfigFactoryBase? NetworkConfigFactory => Instance?.networkConfigFactory;

    /// <summary>Holds the modules of the HTTP server, in the order in which they are called.</summary>
    [Fill]
    public SceneObject? HttpModulesObject { get; set; }

    private static NetworkManager? Instance => instance.Exists() ? instance : null;

    private static IHttpServer Server => HttpServer ?? throw new InvalidOperationException("Http Server is null");

    public static IHttpServer? GetNetworkHttpServer() => HttpServer;

    public static HttpRequestBase? HttpGet(string url) => Server.Get(url);

    public static HttpRequestBase? HttpPost(string url, string postData, RequestSettings settings) => Server.Post(url, postData, settings);

    public static HttpRequestBase? HttpPostJson(string url, JObject jsonData, RequestSettings? settings) => Server.PostJson(url, jsonData, settings);

    public static HttpRequestBase? HttpPostJson(string url, string jsonData) => Server.PostJson(url, jsonData);

    public static WebRequest HttpGetTexture(string url, Action<HttpResponseBase>? onCompleteCallback, RequestSettings? settings = null, bool isMask = false) =>
        Begin(Server.GetTexture(url, settings), onCompleteCallback, isMask ? url : null);

    public static WebRequest HttpGet(string url, Action<HttpResponseBase>? onCompleteCallback, RequestSettings? settings = null) =>
        Begin(Server.Get(url, settings), onCompleteCallback);

    public static WebRequest HttpPost(string url, string postData, RequestSettings settings, Action<HttpResponseBase>? onCompleteCallback) =>
        Begin(Server.Post(url, postData, settings), onCompleteCallback);

    /// <summary>Posts to the API; features use <see cref="Requests.Http.ApiCall"/>, which also judges the answer.</summary>
    /// <param name="url">A path of <see cref="GameUrlBuilder"/>.</param>
    /// <param name="jsonData">See <see cref="Requests.Http.HttpSendData{T}.ToJson"/>.</param>
    /// <param name="onCompleteCallback">Judges the answer.</param>
    /// <param name="settings">Only calls without a session need their own.</param>
    /// <param name="isMask">Whether the player has to wait for the answer.</param>
    public static WebRequest HttpPostJson(string url, JObject jsonData, Action<HttpResponseBase>? onCompleteCallback, RequestSettings? settings = null, bool isMask = false) =>
        Begin(Server.PostJson(url, jsonData, settings), onCompleteCallback, isMask ? url : null);

    public static WebRequest HttpPostJson(string url, string jsonData, Action<HttpResponseBase>? onCompleteCallback, RequestSettings? settings = null) =>
        Begin(Server.PostJson(url, jsonData, settings), onCompleteCallback);

    /// <summary>A task that finds the servers and, for a known client, starts the session. It always comes to its end; see <see cref="InitializeStatus"/>.</summary>
    /// <param name="clientId">Empty on the first run: the player registers later.</param>
    /// <param name="configFactory">Knows how the servers are reached.</param>
    public IEnumerator Initialize(string? clientId, NetworkConfigFactoryBase configFactory)
    {
        Shutdown();
        networkConfigFactory = configFactory;
        configFactory.SetNetworkManager(this);
        httpServer = new HttpServer(configFactory);
        foreach (var component in HttpModulesObject?.Components.ToArray() ?? [])
        {
            if (component is HttpServerModuleBase module)
                httpServer.RegisterModule(module);
        }

        yield return httpServer.Initialize();
        if (httpServer.InitializeStatus == ServerInitializeStatus.Error)
            yield break;
        if (!string.IsNullOrEmpty(clientId))
            yield return InitializeSession(new StartSessionArgs(httpServer, clientId));
        webSocketServer = new WebSocketServer(configFactory);
        yield return webSocketServer.Initialize(configFactory.DefaultWebSocketSettingsName ?? "");
    }

    /// <summary>A task that makes the player known to the server.</summary>
    public IEnumerator InitializeSession(SessionArgsBase sessionArgs)
    {
        do
            yield return httpServer?.Session?.Initialize(sessionArgs);
        while (httpServer?.Session is { MustAskAgain: true });
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
            Log.Error("[ServerController]: Multiple instances detected!");
        instance = this;
    }

    protected override void OnUpdated()
    {
        webSocketServer?.Update();
        httpServer?.Update();
    }

    protected override void OnDestroyed() => Shutdown();

    private void Shutdown()
    {
        webSocketServer?.Shutdown();
        webSocketServer = null;
        httpServer?.Shutdown();
    }

    private static WebRequest Begin(HttpRequestBase? request, Action<HttpResponseBase>? callback, string? maskedPath = null)
    {
        var mask = maskedPath is null ? null : UIManager.ShowScreenMask(string.Create(CultureInfo.InvariantCulture, $"{maskedPath}_{Stage.Current.Clock.RealTime}"));
        return new WebRequest(request, instance!.StartTask(Complete(request, callback, mask)));
    }

    /// <summary>However the task ends, the player gets their input back.</summary>
    private static IEnumerator Complete(HttpRequestBase? request, Action<HttpResponseBase>? callback, IMaskLock? mask)
    {
        try
        {
            if (request is null)
                yield return null;
            else
                yield return Wait.While(() => request is { IsDone: false, IsAborted: false });
            if (request is null or { IsDone: true })
                callback?.Invoke(request?.Response ?? HttpResponse.ErrorResponse());
        }
        finally
        {
            UIManager.HideScreenMask(mask);
        }
    }
}
