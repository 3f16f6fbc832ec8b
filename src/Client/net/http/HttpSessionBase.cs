using Engine;

namespace Brannock.Network.Http;

public delegate void SessionValidEventHandler();

/// <summary>
/// Makes the player known to the server, and then marks each request as theirs. The cookie goes to the API's own host alone.
/// </summary>
public abstract class HttpSessionBase(string sessionRegisterUrl, string sessionStartUrl)
{
    private const string CookieStart = "SESSIONID=";

    private IHttpServer? server;

    /// <summary>Raised when the server has accepted the player.</summary>
    public event SessionValidEventHandler? OnSessionBecomeValid;

    /// <summary>Empty until the server has accepted the player.</summary>
    public string SessionId { get; private set; } = "";

    public bool IsValid => SessionId.Length > 0;

    /// <summary>Whether the server has turned one client away and there is another to ask for.</summary>
    public bool MustAskAgain { get; protected set; }

    /// <summary>The server's time when it accepted the player.</summary>
    public DateTime StartTime { get; set; }

    public TimeSpan ActiveTime => Stage.Current.Clock.Provider.GetUtcNow() - ServerTime.Instant(StartTime);

    /// <summary>Starts a session for a known client, or registers a new one. Answers the request, or null when none could be made.</summary>
    public HttpRequestBase? Initialize(SessionArgsBase sessionArgs)
    {
        server = sessionArgs.Server;
        MustAskAgain = false;
        return string.IsNullOrEmpty(sessionArgs.ClientId)
            ? Ask(sessionRegisterUrl, CreateSessionRegisterMessage(sessionArgs), OnSessionRegisterResponse)
            : Ask(sessionStartUrl, CreateSessionStartMessage(sessionArgs), OnSessionStartResponse);
    }

    /// <summary>Sends a request as the player's. Without a session it isn't sent, and null is answered.</summary>
    public HttpRequestBase? Send(HttpRequestBase request)
    {
        if (!IsValid)
        {
            Log.Error("[HttpSessionBase]:　セッションはまだ初期化されていない。Initializeを呼出してください");
            return null;
        }

        request.SetSession(SessionId);
        request.Send();
        return request;
    }

    public void SetSessionId(string? sessionId) => SessionId = sessionId ?? "";

    /// <summary>Takes the session from the headers of an answer.</summary>
    public void setSessionId(IReadOnlyDictionary<string, string> headers)
    {
        if (!headers.TryGetValue("Set-Cookie", out var cookie))
            Log.Error("[HttpServer:registerSession]: セッションを登録出来ない：必要なヘッダーが見つけられません");
        else if (!cookie.StartsWith(CookieStart, StringComparison.Ordinal))
            Log.Error("[HttpServer:registerSession]: セッションを登録出来ない：ヘッダー形式が読めません");
        else
            SetSessionId(cookie[CookieStart.Length..].Split(';')[0]);
    }

    /// <summary>Whether a failed request has been taken care of.</summary>
    protected virtual bool HandleRequestError(HttpRequestBase request) => false;

    protected abstract string CreateSessionRegisterMessage(SessionArgsBase sessionArgs);

    protected abstract string CreateSessionStartMessage(SessionArgsBase sessionArgs);

    /// <summary>Takes the session from the answer. False when the server has refused.</summary>
    protected abstract bool OnSessionStartResponse(HttpRequestBase request);

    /// <inheritdoc cref="OnSessionStartResponse"/>
    protected abstract bool OnSessionRegisterResponse(HttpRequestBase request);

    private HttpRequestBase? Ask(string url, string message, Func<HttpRequestBase, bool> accept)
    {
        var request = server!.PostJson(url, message, RequestSettings.DefaultJson.NoSession());
        if (request is null)
            return null;
        request.OnCompleted += done =>
        {
            if (!HandleRequestError(done) && accept(done))
                OnSessionBecomeValid?.Invoke();
        };
        return request;
    }
}
