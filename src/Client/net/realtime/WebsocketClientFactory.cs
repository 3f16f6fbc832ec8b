using Brannock.Relay;
using Engine;

namespace Brannock.Network.WebSocket.Wrappers;

public sealed class WebsocketClientFactory : IWebsocketFactory
{
    public IWebsocket Build(WebsocketConfiguration config) => new WebsocketClientAdapter(new WebSocketClient(config.uri.AbsoluteUri), config);
}
