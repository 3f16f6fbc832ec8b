namespace Brannock.Network.WebSocket;

public enum WebSocketServerStatus
{
    None,
    Connecting,
    Connected,
    Error,
}
