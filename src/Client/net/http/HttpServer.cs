/*
 * Builds, sends and follows HTTP requests. Initialize loads the base address, session and error
 * handler, which relative addresses and session requests depend on. The request methods resolve
 * the address, let the modules change it in their order of registration, and hand a transfer to
 * Send, which sets the headers, starts it and puts it on the active list. Update then polls that
 * list once a frame and tells the modules of each request that has finished.
 */
using System.Collections;
using Brannock.Serialization;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json.Linq;
using Requests.Http;
using Transfer = Engine.WebRequest;

namespace Brannock.Network.Http;

public sealed class HttpServer : IHttpServer
{
    /// <summary>
    /// Holds requests that were started and not yet seen to finish: Send adds them, Update and
    /// AbortAllRequests take them out.
    /// </summary>
    private readonly List<HttpRequestBase> activeRequests = [];
    private readonly List<HttpServerModuleBase> modules = [];
    private NetworkConfigFactoryBase? configFactory;
    private string defaultServerAddress = "";
    private ApiErrorHandler? errorHandler;
    private LogBase? serverLog;

    public HttpServer(NetworkConfigFactoryBase configFactory)
    {
        this.configFactory = configFactory;
        SetLogging(LoggingTarget.File);
    }

    public HttpSessionBase? Session { get; private set; }

    public ServerInitializeStatus InitializeStatus { get; private set; }

    public bool IsSessionValid => Session is { IsValid: true };

    /// <summary>
    /// Keeps one logger and only changes its target. None drops it, so requests made afterwards
    /// carry no logger, while earlier ones hold on to theirs.
    /// </summary>
    public void SetLogging(LoggingTarget logging)
    {
        if (logging == LoggingTarget.None)
            serverLog = null;
        else if (serverLog is null)
            serverLog = new LogBase("logs_standalone", "http", logging, 20, false);
        else
            serverLog.SetLoggingTarget(logging);
    }

    /// <summary>
    /// Runs as a coroutine that waits for the settings to load. After an error only the status
    /// changes. Otherwise the modules are initialized once address, session and error handler are
    /// in place, and the status turns to Initialized last, so whoever sees it finds the modules
    /// ready.
    /// </summary>
    public IEnumerator Initialize()
    {
        var operation = configFactory!.LoadHttpSettings();
        yield return operation;
        if (operation.IsError)
        {
            InitializeStatus = ServerInitializeStatus.Error;
            yield break;
        }

        var config = operation.LoadedSettings!;
        Session = config.Session;
        defaultServerAddress = config.Url;
        errorHandler = config.DefaultErrorHandler;
        SetLogging(config.Logging);
        foreach (var module in modules)
            module.Initialize(this);
        InitializeStatus = ServerInitializeStatus.Initialized;
    }

    /// <summary>
    /// Only adds to the list, so a module has to be registered before Initialize reaches its loop
    /// to have its own Initialize called there.
    /// </summary>
    public void RegisterModule(HttpServerModuleBase httpModule) => modules.Add(httpModule);

    public T? GetServerModule<T>(string moduleName)
        where T : HttpServerModuleBase
        => modules.Find(module => module.ModuleName == moduleName) as T;

    public HttpRequestBase? PostJson(string url, JObject jsonData, RequestSettings? settings = null)
    {
        var address = GetAbsoulteAddress(url);
        // Without a usable address the call ends here, before a module sees it.
        if (address.Length == 0)
            return null;
        foreach (var module in modules)
            module.OnBeforePostJson(ref address, jsonData, settings);
        // The JSON becomes text only after the modules have run, so what they change in the object
        // is sent too. They were given the caller's own settings, possibly null; the defaults come
        // in only here.
        return Send(Transfer.Post(address, JsonMapper.ToText(jsonData)), settings ?? RequestSettings.DefaultJson);
    }

    public HttpRequestBase? PostJson(string url, string jsonData, RequestSettings? settings = null) => PostJson(url, JsonMapper.Parse(jsonData), settings);

    public HttpRequestBase? GetTexture(string url, RequestSettings? settings = null) =>
        Send(Transfer.GetAsset<Texture>(AddressToGet(url, settings)), settings ?? RequestSettings.DefaultAsset(RequestDataType.Texture));

    public HttpRequestBase? GetAudioClip(string url, RequestSettings? settings = null) =>
        Send(Transfer.GetAsset<SoundClip>(AddressToGet(url, settings)), settings ?? RequestSettings.DefaultAsset(RequestDataType.AudioClip));

    public HttpRequestBase? GetAssetBundle(string? url, Hash128? hash, uint crc, RequestSettings settings)
    {
        var name = settings.BundleName ?? throw new ArgumentException("The store knows bundles by their names.", nameof(settings));
        // A null url goes on as null and passes by both address resolution and the modules. A
        // missing hash becomes the default value.
        return Send(Transfer.GetBundle(url is null ? null : AddressToGet(url, settings), name, hash ?? default, crc, settings.BundleLength, settings.OnlyRepairsBundle), settings);
    }

    public HttpRequestBase? GetFile(string url, string filePath, RequestSettings? settings = null)
    {
        var transfer = Transfer.Get(AddressToGet(url, settings));
        transfer.SaveTo = filePath;
        return Send(transfer, settings ?? RequestSettings.DefaultFile);
    }

    public HttpRequestBase? Post(string url, string postData, RequestSettings settings)
    {
        var address = GetAbsoulteAddress(url);
        foreach (var module in modules)
            module.OnBeforePost(ref address, postData, settings);
        return Send(Transfer.Post(address, postData), settings);
    }

    public HttpRequestBase? Post(string url, HttpContent form, RequestSettings settings)
    {
        var address = GetAbsoulteAddress(url);
        foreach (var module in modules)
            module.OnBeforePost(ref address, form, settings);
        return Send(Transfer.Post(address, form), settings);
    }

    public HttpRequestBase? Get(string url, RequestSettings? settings = null) =>
        Send(Transfer.Get(AddressToGet(url, settings)), settings ?? RequestSettings.DefaultGet);

    public HttpRequestBase? Put(string url, byte[] data, RequestSettings settings)
    {
        var address = GetAbsoulteAddress(url);
        foreach (var module in modules)
            module.OnBeforePut(ref address, data, settings);
        return Send(Transfer.Put(address, data), settings);
    }

    public HttpRequestBase? Head(string url, RequestSettings? settings = null)
    {
        var address = GetAbsoulteAddress(url);
        foreach (var module in modules)
            module.OnBeforeHead(ref address, settings);
        return Send(Transfer.Head(address), settings ?? RequestSettings.DefaultHead);
    }

    public HttpRequestBase? Delete(string url, RequestSettings? settings = null)
    {
        var address = GetAbsoulteAddress(url);
        foreach (var module in modules)
            module.OnBeforeDelete(ref address, settings);
        return Send(Transfer.Delete(address), settings ?? RequestSettings.DefaultDelete);
    }

    public void Update()
    {
        // The index moves on only past a request that is still running, since a removal shifts the
        // next one into its place: if B of A, B, C ends at index 1, C is looked at next, again at
        // 1. Count is read anew each round, so a request started by a callback is polled in the
        // same pass.
        for (var i = 0; i < activeRequests.Count;)
        {
            var request = activeRequests[i];
            if (!request.IsAborted && request.Update())
            {
                i++;
                continue;
            }

            activeRequests.Remove(request);
            // An aborted request was not polled above, so it leaves the list without the modules
            // hearing of it.
            if (request.IsAborted)
                continue;
            foreach (var module in modules)
                module.OnRequestDone(request);
        }
    }

    public void AbortAllRequests()
    {
        foreach (var request in activeRequests)
            request.Abort();
        activeRequests.Clear();
    }

    /// <summary>
    /// With the factory gone Initialize can't run again, so this is the last call in the server's
    /// life.
    /// </summary>
    public void Shutdown()
    {
        AbortAllRequests();
        modules.Clear();
        configFactory = null;
    }

    /// <summary>The full address of a path of the API, or of an address that is full already. Empty when there is none.</summary>
    public string GetAbsoulteAddress(string relativeApiPath)
    {
        if (ParseAddress(relativeApiPath) is { } given)
            return given.AbsoluteUri;
        // The check after joining compares whole parts between slashes: "a/../b" is refused
        // because one part is exactly "..", while "v1.2/b" passes. Refused paths are logged and
        // give the empty string.
        var joined = StringUtil.Combine(defaultServerAddress, relativeApiPath, "/");
        // A typed name of dots would lead to another call.
        if (ParseAddress(joined) is { } address && !relativeApiPath.Split('/').Any(part => part is "." or ".."))
            return address.AbsoluteUri;
        Log.Warning($"[HttpServer]: 無効なURL：{joined}");
        return "";
    }

    /// <summary>A path that begins with a slash would pass as the address of a file.</summary>
    private static Uri? ParseAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && text.StartsWith(address.Scheme, StringComparison.OrdinalIgnoreCase) ? address : null;

    /// <summary>
    /// Shared by all the methods that fetch with GET, so that modules meet files, textures, sounds
    /// and bundles in OnBeforeGet as well.
    /// </summary>
    private string AddressToGet(string url, RequestSettings? settings)
    {
        var address = GetAbsoulteAddress(url);
        foreach (var module in modules)
            module.OnBeforeGet(ref address, settings);
        return address;
    }

    /// <summary>
    /// Headers are set before the start, and only a started request joins the active list. One that
    /// the session turns down gives null and is never polled.
    /// </summary>
    private HttpRequest? Send(Transfer transfer, RequestSettings settings)
    {
        if (settings.ContentType.Length > 0)
            transfer.SetHeader("Content-Type", settings.ContentType);
        if (settings.IdempotencyKey is { } key)
            transfer.SetHeader("Idempotency-Key", key);
        transfer.SetHeader("Accept-Language", Localization.CurrentLanguageCode);
        var request = new HttpRequest(transfer, settings.DataType, settings.LogResponse ? serverLog : null, errorHandler);
        // Looks at the transfer's address as the modules have left it. If scheme, host or port
        // differ from the API's, the request still goes out, but without the cookie.
        if (!settings.UseSession || !IsOwnHost(transfer.Url))
            request.Send();
        else if (!SendAsPlayer(request))
            return null;
        activeRequests.Add(request);
        return request;
    }

    /// <summary>
    /// False when there is no session object, and also when the session isn't valid yet, in which
    /// case Session.Send logs the error itself. Otherwise that call sets the cookie and starts the
    /// transfer.
    /// </summary>
    private bool SendAsPlayer(HttpRequest request)
    {
        if (Session is not null)
            return Session.Send(request) is not null;
        Log.Error($"[HttpServer]: セッションを利用する設定がありますが、セッションのクラスがNull. リクエスト：{request.Url}");
        return false;
    }

    /// <summary>Whoever holds the session's cookie is the player, so no other host may see it.</summary>
    private bool IsOwnHost(string url) =>
        ParseAddress(defaultServerAddress) is not { } own || ParseAddress(url)?.GetLeftPart(UriPartial.Authority) == own.GetLeftPart(UriPartial.Authority);
}
