using Brannock.Relay;

namespace Client.Tests;

/// <summary>A connection whose other end is the test.</summary>
internal sealed class FakeWire(WebsocketConfiguration config) : IWebsocket
{
    private readonly Queue<string> sent = new();

    public WebsocketConfiguration Config => config;

    public bool IsClosed { get; private set; }

    /// <summary>The next frame that the game has sent, perhaps only of one event; empty when there is none.</summary>
    public string Next(string name = "")
    {
        while (sent.TryDequeue(out var frame))
        {
            if (frame.Contains(name))
                return frame;
        }

        return "";
    }

    public void Clear() => sent.Clear();

    public void Say(string frame) => config.onMessageCallback(this, frame);

    public void Reply(string topic, string reference, string status) =>
        Say($$$"""{"topic":"{{{topic}}}","event":"phx_reply","ref":"{{{reference}}}","payload":{"status":"{{{status}}}"}}""");

    public void Close() => config.onCloseCallback(this, 1006, "gone");

    public void Connect()
    {
    }

    public void ConnectAsync()
    {
    }

    public void Send(string data) => sent.Enqueue(data);

    public void SendAsync(string data, Action<bool>? onComplete) => sent.Enqueue(data);

    public void Close(ushort? code, string? reason) => IsClosed = true;

    public void CloseAsync(ushort? code, string? reason) => IsClosed = true;
}
