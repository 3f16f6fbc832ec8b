/*
 * Supplies the settings that the client's connections are made from. The two websocket entries are
 * registered in the constructor and later handed out as operations that are filled at once, while
 * the HTTP settings come from a POST to the distributor that runs as a coroutine. Its caller gets
 * the operation immediately, and the coroutine ends it later with a config or an error. A good
 * answer also fills the address settings in GameDatabase. The latest HTTP operation is kept in a
 * field, and a retry replaces it instead of reviving it.
 */
using System.Collections;
using Brannock.Network.WebSocket.Wrappers;
using Engine;
using Game.Const;
using Requests.Http;

namespace Brannock.Network.Http;

/// <summary>Asks the built-in address where everything else is. The realtime servers are named in the answers that lead to them.</summary>
public sealed class GameNetworkConfigFactory : NetworkConfigFactoryBase
{
    /// <summary>
    /// Null until the first load, then the latest attempt, whatever became of it. A failed
    /// operation is therefore handed out again by LoadHttpSettings until RetryLoadHttpSettings puts
    /// a new one here.
    /// </summary>
    private HttpSettingsLoadOperation? httpLoadOperation;

    public GameNetworkConfigFactory()
    {
        RegisterWebSocketSettings(new WebSocketSettings
        {
            Name = NetworkConst.WebSocket.BATTLE_SERVER,
            IsDefault = true,
            Path = "socket",
            Timeout = 10,
            SocketFactory = new WebsocketClientFactory(),
            Logging = LoggingTarget.File,
        });
        RegisterWebSocketSettings(new WebSocketSettings
        {
            Name = NetworkConst.WebSocket.CHAT_SERVER,
            Path = "chat",
            Timeout = 30,
            ReJoinInterval = TimeSpan.FromSeconds(2),
            SocketFactory = new WebsocketClientFactory(),
            Logging = LoggingTarget.File,
        });
    }

    /// <summary>Asks once, however often it is called.</summary>
    public override HttpSettingsLoadOperation LoadHttpSettings() => httpLoadOperation ?? RetryLoadHttpSettings();

    /// <summary>Asks again. A server that has given up no longer hears the answer, but the next start of the game can count on it.</summary>
    public HttpSettingsLoadOperation RetryLoadHttpSettings()
    {
        httpLoadOperation = new HttpSettingsLoadOperation();
        // The field is set before the coroutine starts, so a LoadHttpSettings call made meanwhile
        // gets this operation and sends no second request.
        NetworkManager!.StartTask(AskDistributor(httpLoadOperation));
        return httpLoadOperation;
    }

    public override WebSocketSettingsLoadOperation? LoadWebSocketSettings(string settingName) =>
        GetWebSocketSetting<WebSocketSettings>(settingName) is { } settings ? Loaded(settings) : null;

    public override WebSocketSettingsLoadOperation LoadAllWebSocketSettings() => Loaded(AllWebSocketSettings<WebSocketSettings>()!);

    private static WebSocketSettingsLoadOperation Loaded(params WebSocketSettings[] settings)
    {
        // The operation is told the count first and then given that many configs, one for a single
        // name or two for both entries of the constructor, so nothing is outstanding when it is
        // returned.
        var operation = new WebSocketSettingsLoadOperation(settings.Length);
        foreach (var one in settings)
        {
            operation.SetLoadedSettings(new WebSocketConfig(
                one.Name, one.IsDefault, one.Url, one.Path, one.Timeout, one.ReJoinInterval, one.SocketFactory, one.Logging));
        }

        return operation;
    }

    private IEnumerator AskDistributor(HttpSettingsLoadOperation operation)
    {
        var payload = new ClientDistributorSendData { Platform = PlatformUtility.GetPlatformId(), ClientVersion = AppVersion.BundleVersion() };
        // Sent without a session, because the session object is only made from the answer to this
        // very call.
        var request = NetworkManager.HttpPostJson(
            GameUrlBuilder.CreateAbsoluteUrl(UrlConst.ApiUrl, GameUrlBuilder.Client.Distributor()),
            new HttpSendData<ClientDistributorSendData>(0, payload).ToJson(),
            RequestSettings.DefaultJson.NoSession());
        yield return request;
        // A missing request or response is replaced by an error response, so the checks below have
        // something to judge and the waiting operation is ended.
        onCientDistributorResponse(request?.Response ?? HttpResponse.ErrorResponse(), operation);
    }

    /// <summary>
    /// Checks from the outside in: HTTP status, JSON shape, result code, payload. Where the handler
    /// answers true, the failure has been dealt with and only the operation is left to be marked.
    /// </summary>
    private void onCientDistributorResponse(HttpResponseBase response, HttpSettingsLoadOperation operation)
    {
        if (ApiCommonErrorHandler.Call(response.StatusCode, Retry))
        {
            Fail(operation, $"[HttpServer:cientDistributor]: エラー：　{response.ErrorString}");
        }
        else if (!response.TryDeserializeJson<HttpReceiveData<ClientDistributorReceiveData>>(out var data))
        {
            Fail(operation, "[HttpServer]: サーバーのURLを取得できません。JSONの形式が一致しない");
        }
        else if (ApiCommonErrorHandler.Call(data, Retry))
        {
            Fail(operation, $"[HttpServer:cientDistributor]: エラー：　{response.ErrorString}");
        }
        else if (data.Payload is not { } addresses)
        {
            Fail(operation, "[HttpServer]: サーバーのURLを取得できません。JSONの形式が一致しない");
        }
        else
        {
            // The addresses are stored before the operation gets its config, so whoever waits for
            // the operation finds them in place.
            GameDatabase.WebViewConfig.SetURL(addresses.WebviewUrl);
            GameDatabase.WebViewConfig.SetInquiryURL(addresses.InquiryUrlDetail);
            GameDatabase.ResourceConfig.SetURL(addresses.ResourceUrl);
            GameDatabase.OfficialConfig.SetURL(addresses.OfficialUrl);
            GameDatabase.SetExamination(addresses.IsExamination);
            var session = new HttpGameSession(GameUrlBuilder.Client.SessionRegister(), GameUrlBuilder.Client.SessionStart());
            operation.SetLoadedSettings(new HttpConfig(addresses.Url, NetworkConst.HttpDefaultTimeout, session, LoggingTarget.File, ApiCommonErrorHandler.GetHandler()));
        }
    }

    /// <summary>
    /// Gives the error handlers a callback without a result; the new operation is reached through
    /// LoadHttpSettings.
    /// </summary>
    private void Retry() => RetryLoadHttpSettings();

    private static void Fail(HttpSettingsLoadOperation operation, string line)
    {
        operation.SetError(true);
        Log.Error(line);
    }

    private sealed class WebSocketSettings : WebSocketSettingsBase;
}
