using System.Buffers;
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Engine;

/// <summary>
/// One WebSocket connection for texts, made and begun on the main thread. All other calls may come from any thread, and none ever blocks. All events are
/// raised in the order in which things happened, on one thread of the connection's own; they name the connection, so that late ones can be told apart.
/// </summary>
/// <param name="url">wss, or ws for this machine.</param>
public sealed class WebSocketClient(string url)
{
    private const ushort NoCode = 1005;
    private const ushort Broken = 1006;

    private static readonly TimeSpan connectLimit = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan closeLimit = TimeSpan.FromSeconds(5);

    private readonly ClientWebSocket socket = new();
    private readonly CancellationTokenSource end = new(Timeout.InfiniteTimeSpan, Stage.Current.Clock.Provider);
    private readonly BlockingCollection<Action> events = [];
    private readonly Channel<Outgoing> outgoing = Channel.CreateUnbounded<Outgoing>(new UnboundedChannelOptions { SingleReader = true });
    private readonly SocketTraffic traffic = Stage.Current.Service<SocketTraffic>();
    private IDisposable? opening;
    private Uri? address;
    private int sentCount;
    private int receivedCount;

    public event Action<WebSocketClient>? Opened;

    public event Action<WebSocketClient, string>? MessageReceived;

    /// <summary>Raised once for every connection that was begun, also when it never opened: with the host's code and reason, or 1006 and the error.</summary>
    public event Action<WebSocketClient, ushort, string>? Closed;

    /// <summary>The address can never work, so trying again is no use. The close follows.</summary>
    public event Action<WebSocketClient, string>? Failed;

    public string Url { get; } = url;

    /// <summary>Begins to connect; once for each client.</summary>
    public void Connect()
    {
        if (opening is not null)
            return;
        opening = Background.Begin();
        new Thread(RaiseEvents) { IsBackground = true, Name = "WebSocket events" }.Start();
        Task.Run(Run);
    }

    /// <summary>Sends a text after all earlier ones. What is sent before the connection is open waits for it.</summary>
    /// <param name="text">The message.</param>
    /// <param name="sent">Hears whether the text has left.</param>
    public void Send(string text, Action<bool>? sent = null)
    {
        Count(1, 0);
        if (outgoing.Writer.TryWrite(new Outgoing(text, sent)))
            return;
        Count(-1, 0);
        sent?.Invoke(false);
    }

    /// <summary>Closes the connection once all that was sent has left.</summary>
    /// <param name="code">1000, or a number from 3000 to 4999.</param>
    /// <param name="reason">At most 123 bytes.</param>
    public void Close(ushort code = (ushort)WebSocketCloseStatus.NormalClosure, string reason = "")
    {
        outgoing.Writer.TryWrite(new Outgoing(reason, null, code));
        outgoing.Writer.TryComplete();
        if (socket.State is WebSocketState.None or WebSocketState.Connecting)
            end.Cancel();
    }

    private async Task Run()
    {
        var (code, reason) = (Broken, "");
        Task? sending = null;
        try
        {
            await Open();
            sending = SendAll();
            (code, reason) = await ReceiveAll();
        }
        catch (Exception error)
        {
            reason = error.Message;
        }

        outgoing.Writer.TryComplete();
        await (sending ?? SendAll());
        events.Add(() => Closed?.Invoke(this, code, reason));
        events.CompleteAdding();
        socket.Dispose();
    }

    private async Task Open()
    {
        if (!Uri.TryCreate(Url, UriKind.Absolute, out address) || !(address.Scheme == Uri.UriSchemeWss || (address.Scheme == Uri.UriSchemeWs && address.IsLoopback)))
        {
            events.Add(() => Failed?.Invoke(this, "This is no safe address for a WebSocket."));
            throw new WebSocketException("The address cannot be used.");
        }

        end.CancelAfter(connectLimit);
        socket.Options.Proxy = null;
        await socket.ConnectAsync(address, end.Token);
        end.CancelAfter(Timeout.InfiniteTimeSpan);
        events.Add(() =>
        {
            Opened?.Invoke(this);
            opening!.Dispose();
        });
    }

    /// <summary>Empties the queue also when nothing can leave any more, so that every sender hears of it.</summary>
    private async Task SendAll()
    {
        await foreach (var next in outgoing.Reader.ReadAllAsync())
        {
            var hasLeft = await TrySend(next);
            if (next.Sent is { } sent)
                events.Add(() => sent(hasLeft));
        }
    }

    private async Task<bool> TrySend(Outgoing next)
    {
        try
        {
            if (next.CloseCode is { } code)
            {
                await socket.CloseOutputAsync((WebSocketCloseStatus)code, next.Text, end.Token);
                end.CancelAfter(closeLimit);
            }
            else
            {
                await socket.SendAsync(Encoding.UTF8.GetBytes(next.Text), WebSocketMessageType.Text, true, end.Token);
            }

            return true;
        }
        catch (Exception error)
        {
            Log.Info($"A message to {address?.Authority} has not left: {error.Message}");
            if (next.CloseCode is not null)
                end.Cancel();
            return false;
        }
    }

    private async Task<(ushort Code, string Reason)> ReceiveAll()
    {
        var message = new ArrayBufferWriter<byte>(1 << 12);
        while (true)
        {
            var part = await socket.ReceiveAsync(message.GetMemory(1 << 12), end.Token);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                // The host may have gone already, when both have closed at the same time.
                if (socket.State == WebSocketState.CloseReceived)
                    await TrySend(new Outgoing("", null, (ushort)WebSocketCloseStatus.NormalClosure));
                return ((ushort?)socket.CloseStatus ?? NoCode, socket.CloseStatusDescription ?? "");
            }

            message.Advance(part.Count);
            if (!part.EndOfMessage)
                continue;
            var text = Encoding.UTF8.GetString(message.WrittenSpan);
            message.ResetWrittenCount();
            events.Add(() =>
            {
                MessageReceived?.Invoke(this, text);
                Count(0, 1);
            });
        }
    }

    private void RaiseEvents()
    {
        foreach (var raise in events.GetConsumingEnumerable())
        {
            try
            {
                raise();
            }
            catch (Exception error)
            {
                Log.Failure("WebSocket event", error);
            }
        }

        traffic.Add(-Interlocked.Exchange(ref sentCount, 0), -receivedCount);
        opening!.Dispose();
    }

    private void Count(int sent, int received)
    {
        Interlocked.Add(ref sentCount, sent);
        Interlocked.Add(ref receivedCount, received);
        traffic.Add(sent, received);
    }

    private readonly record struct Outgoing(string Text, Action<bool>? Sent, ushort? CloseCode = null);
}
