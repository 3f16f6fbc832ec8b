using Brannock.Relay;

namespace Brannock.Network.Http;

/// <summary>The settings of a realtime server as <see cref="NetworkConfigFactoryBase"/> knows them; <see cref="WebSocketConfig"/> explains each.</summary>
public class WebSocketSettingsBase
{
    public string Name = "";
    public bool IsDefault;
    public string Url = "";
    public string Path = "";
    public float Timeout;
    public TimeSpan? ReJoinInterval;
    public IWebsocketFactory? SocketFactory;
    public LoggingTarget Logging;
}
