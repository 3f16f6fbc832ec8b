using Brannock.Relay;

namespace Brannock.Network;

/// <summary>What one realtime server is set up with.</summary>
/// <param name="serverName">The name by which it is asked for.</param>
/// <param name="isDefault">Whether it is the one that the network manager runs.</param>
/// <param name="url">Where it connects when nobody says otherwise; may be empty.</param>
/// <param name="path">Goes between the address and the protocol's own part.</param>
/// <param name="timeout">How many seconds a message waits for its reply.</param>
/// <param name="reJoinInterval">How soon a lost channel tries again by itself; null for never.</param>
/// <param name="webSocketFactory">Makes the connections.</param>
/// <param name="logging">Where its logger writes.</param>
public sealed class WebSocketConfig(
    string serverName,
    bool isDefault,
    string url,
    string path,
    float timeout,
    TimeSpan? reJoinInterval,
    IWebsocketFactory? webSocketFactory,
    LoggingTarget logging)
{
    public static WebSocketConfig Empty { get; } = new("", false, "", "", 0, null, null, LoggingTarget.None);

    public string ServerName { get; } = serverName;

    public bool IsDefault { get; } = isDefault;

    public string Url { get; } = url;

    public string Path { get; } = path;

    public float Timeout { get; } = timeout;

    public TimeSpan? ReJoinInterval { get; } = reJoinInterval;

    public IWebsocketFactory? WebSocketFactory { get; } = webSocketFactory;

    public LoggingTarget Logging { get; } = logging;
}
