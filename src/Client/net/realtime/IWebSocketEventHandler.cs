/*
 * Declares how a realtime connection reports to its listeners; WebSocketServer implements it and
 * raises the events from its Update.
 */
using Newtonsoft.Json.Linq;

namespace Brannock.Network.WebSocket;

public delegate void ServerConnectedEventHandler();

public delegate void ServerDisconnectedEventHandler(ushort code, string message);

public delegate void ErrorReceivedEventHandler(string message);

public delegate void MessageReceivedEventHandler(JObject data);

/// <summary>What happens to a connection, told on the main thread.</summary>
public interface IWebSocketEventHandler
{
    event ServerConnectedEventHandler? OnConnected;

    event ServerDisconnectedEventHandler? OnDisconnected;

    event ErrorReceivedEventHandler? OnErrorReceived;

    event MessageReceivedEventHandler? OnMessageReceived;

    /// <summary>
    /// Drops the listeners of all four events; WebSocketServer.Shutdown calls it, so they must
    /// subscribe again afterwards.
    /// </summary>
    void AllRemoveEventListener();
}
