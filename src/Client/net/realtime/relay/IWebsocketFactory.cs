namespace Brannock.Relay;

public interface IWebsocketFactory
{
    IWebsocket Build(WebsocketConfiguration config);
}
