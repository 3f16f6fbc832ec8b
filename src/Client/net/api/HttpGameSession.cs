/*
 * Writes the messages that register a player or start a session, and judges the answers to them;
 * HttpSessionBase provides the frame that these overrides fit into. Both answers pass through
 * Read, and a good one ends in Accept, which keeps the session id and the server's time.
 * Registering saves the client id through ClientIdHelper, and starting a session sends the one
 * found there.
 */
using Brannock.Network.Http;
using Brannock.Serialization;
using Brannock.Utility;
using Engine;
using Requests.Http;

/// <summary>The player's session with the game server.</summary>
public sealed class HttpGameSession(string sessionRegisterUrl, string sessionStartUrl) : HttpSessionBase(sessionRegisterUrl, sessionStartUrl)
{
    /// <summary>
    /// Judges the HTTP status alone. No retry callback is given, so an error handler has no call to
    /// repeat.
    /// </summary>
    protected override bool HandleRequestError(HttpRequestBase request) => ApiCommonErrorHandler.Call(request.Response!.StatusCode, null);

    protected override string CreateSessionRegisterMessage(SessionArgsBase sessionArgs)
    {
        // Registering needs RegisterSessionArgs; any other arguments make this cast throw.
        var player = (RegisterSessionArgs)sessionArgs;
        return Write(0, new SessionRegisterSendData
        {
            Os = PlatformUtility.GetPlatformId(),
            DeviceInfo = SystemUtils.DeviceModel,
            PlayerName = player.PlayerName,
            Language = player.Language,
        });
    }

    /// <summary>Names the client of the identity file, whoever the arguments speak of.</summary>
    protected override string CreateSessionStartMessage(SessionArgsBase sessionArgs) => Write(1, new SessionStartPayload { ClientId = ClientIdHelper.ClientId });

    protected override bool OnSessionStartResponse(HttpRequestBase request)
    {
        var answer = ApiCall.Read<SessionStartPayload>(request.Response!);
        // Set anew by each answer. One that cannot be read is null here, which does not equal
        // InvalidSession, so a garbled answer does not mark the client as unknown.
        ClientIdHelper.IsUnknown = answer?.GetResultCode() == HttpRequestResult.InvalidSession;
        ClientIdHelper.UnknownReason = answer?.ErrorMessages;
        // The backup is tried only for an unknown client. When that succeeds, the condition below
        // stops before Read, and no error handler is called for an answer that will be asked for
        // again.
        MustAskAgain = ClientIdHelper.IsUnknown && ClientIdHelper.TryBackup();
        if (MustAskAgain || Read<SessionStartPayload>(request, "開始") is not { } data)
            return false;
        Accept(data.Payload!.SessionId, data.ServerTime);
        try
        {
            // The session is already accepted at this point, so a file error is only logged and
            // the start still counts as a success.
            ClientIdHelper.Confirm(data.Payload.OpenId);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[HttpSession]: {error.Message}");
        }

        return true;
    }

    /// <summary>Makes this device the player's. One that belongs to somebody already keeps them, and their session.</summary>
    protected override bool OnSessionRegisterResponse(HttpRequestBase request)
    {
        if (Read<SessionRegisterPayload>(request, "登録") is not { } data)
            return false;
        try
        {
            // Who plays as an account that the device does not know has lost everything at the next start.
            ClientIdHelper.SaveClientId(data.Payload!.ClientId, data.Payload.OpenId, false);
            Accept(data.Payload.SessionId, data.ServerTime);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[HttpSession]: Jsonデコードが出来ません。エラー： {error.Message}");
            if (!ClientIdHelper.HasClientId)
                ApiCommonErrorHandler.ShowDialog(Localization.Get("Error/save_title"), Localization.Get("Error/save_main"), null, null);
            return false;
        }
    }

    private static string Write<T>(int connectId, T payload) => JsonMapper.ToText(new HttpSendData<T>(connectId, payload).ToJson());

    /// <param name="request">The finished request.</param>
    /// <param name="deed">What was asked for, for the log.</param>
    private static HttpReceiveData<T>? Read<T>(HttpRequestBase request, string deed)
    {
        if (!request.Response!.TryDeserializeJson<HttpReceiveData<T>>(out var data))
        {
            Log.Error($"[HttpSession]: セッションを{deed}出来ません。JSONの形式が一致しない");
            return null;
        }

        // A failing code is passed to the handlers, and a success without a payload is refused as
        // well. That is why callers may use the payload of a result that is not null.
        if (!ApiCommonErrorHandler.Call(data, null) && data.Payload is not null)
            return data;
        Log.Error($"[HttpSession]: セッションを{deed}出来ません。サーバはエラーを返しました： {data.Result}");
        return null;
    }

    private void Accept(string? sessionId, DateTime serverTime)
    {
        SetSessionId(sessionId);
        StartTime = serverTime;
    }
}
