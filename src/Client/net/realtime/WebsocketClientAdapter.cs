using Brannock.Relay;
using Engine;

namespace Brannock.Network.WebSocket.Wrappers;

/// <summary>Lets the channel protocol run over the engine's connection.</summary>
public sealed class WebsocketClientAdapter : IWebsocket
{
    private readonly WebSocketClient ws;

    public WebsocketClientAdapter(WebSocketClient ws, WebsocketConfiguration config)
    {
        this.ws = ws;
        ws.Opened += _ => config.onOpenCallback(this);
        ws.Closed += (_, code, reason) => config.onCloseCallback(this, code, reason);
        ws.Failed += (_, message) => config.onErrorCallback(this, message);
        ws.MessageReceived += (_, text) => config.onMessageCallback(this, text);
    }

    public void Connect() => ws.Connect();

    public void ConnectAsync() => ws.Connect();

    public void Send(string data) => ws.Send(data);

    public void SendAsync(string data, Action<bool>? onComplete) => ws.Send(data, onComplete);

    public void Close(ushort? code = null, string? reason = null)
    {
        if (code is { } given)
            ws.Close(given, reason ?? "");
        else
            ws.Close();
    }

    public void CloseAsync(ushort? code = null, string? reason = null) => Close(code, reason);
}
