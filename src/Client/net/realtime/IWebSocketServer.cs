using System.Collections;

namespace Brannock.Network.WebSocket;

/// <summary>A realtime server of the game: one connection and the channels on it.</summary>
public interface IWebSocketServer
{
    bool IsInitialized { get; }

    bool IsConnected { get; }

    ServerInitializeStatus InitializeStatus { get; }

    WebSocketServerStatus ConnectedStatus { get; }

    /// <summary>A task that sets the server up; <see cref="InitializeStatus"/> tells its outcome.</summary>
    IEnumerator Initialize(string serverSettingsName);

    /// <summary>Begins to connect. What comes of it is told by the events of <see cref="IWebSocketEventHandler"/>; channels can be made from the first of them on.</summary>
    /// <param name="token">Lets the player in.</param>
    /// <param name="url">The address; empty for that of the settings.</param>
    void Connect(string token, string url);

    /// <summary>Raises the events of the connection; its owner calls this each frame.</summary>
    void Update();

    /// <summary>Leaves all channels, forgets who listens, and disconnects. The server can connect again.</summary>
    void Shutdown();

    void CloseChannel(string channelId);

    /// <summary>The latest lines of the log, oldest first.</summary>
    IReadOnlyList<string> GetLogMessage();

    /// <summary>The channel of an id, which is made and joined unless it exists; nothing if it exists as another type.</summary>
    T? CreateAndJoinChannel<T>(string channelId, string channelTopic, Dictionary<string, object>? parameters = null)
        where T : WebSocketChannelBase, new();

    T? GetChannel<T>(string channelId)
        where T : WebSocketChannelBase;
}
