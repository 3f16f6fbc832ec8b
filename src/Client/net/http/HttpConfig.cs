using Brannock.Network.Http;
using Requests.Http;

namespace Brannock.Network;

/// <summary>What the HTTP server is set up with.</summary>
public sealed class HttpConfig(string url, int timeout, HttpSessionBase? session, LoggingTarget logging, ApiErrorHandler? defaultErrorHandler)
{
    public static HttpConfig Empty { get; } = new("", 0, null, LoggingTarget.None, null);

    /// <summary>The API's absolute address.</summary>
    public string Url { get; } = url;

    /// <summary>In seconds. Requests end by the host's silence alone, however long they take.</summary>
    public int Timeout { get; } = timeout;

    public HttpSessionBase? Session { get; } = session;

    public LoggingTarget Logging { get; } = logging;

    public ApiErrorHandler? DefaultErrorHandler { get; } = defaultErrorHandler;
}
