namespace Brannock.Relay;

/// <summary>
/// Where a connection leads and who hears of it. Each callback gets the connection itself, so that events of one that was given up can be told apart.
/// </summary>
public readonly record struct WebsocketConfiguration(
    Uri uri,
    Action<IWebsocket> onOpenCallback,
    Action<IWebsocket, ushort, string?> onCloseCallback,
    Action<IWebsocket, string?> onErrorCallback,
    Action<IWebsocket, string> onMessageCallback);
