/*
 * Runs WebSocketClient against a server inside the test process. Host answers the upgrade request
 * by hand on a RawHost, then hands the server's end of the socket to the test's own script, which
 * talks through Hear and Say. Connect wires the client's events to Note, which records them as
 * short strings in one blocking queue, and the test thread takes them out in order with Next. A
 * test therefore reads as the sequence of events it expects, and a missing event shows up as the
 * word "nothing".
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using Xunit;

namespace Engine.Tests;

public sealed class WebSocketClientTests
{
    private readonly BlockingCollection<string> heard = [];
    private readonly HashSet<int> threads = [];

    public WebSocketClientTests() => _ = new Stage();

    [Fact]
    public void TextsGoAndComeInOrderOnOneThread()
    {
        // Three characters of three bytes each, 9000 times, make 81,000 bytes, which Say sends
        // below as 81 frames of 1000. As 1000 is no multiple of 3, frames end in the middle of a
        // character, so the text comes out right only if it is decoded as a whole.
        var big = string.Concat(Enumerable.Repeat("長い文", 9000));
        using var host = Host(async socket =>
        {
            for (var text = ""; text != "last";)
                await Say(socket, text = await Hear(socket));
            await Say(socket, big, 1000);
            await socket.CloseOutputAsync((WebSocketCloseStatus)4001, "さようなら", default);
        });
        var client = Connect(host.Url);
        var sent = 0;
        // Nothing waits for "open" here, so texts may be handed over while the connection is still
        // being made. "last" has no callback, which keeps the count at 500.
        for (var i = 0; i < 500; i++)
            client.Send($"{i}", hasLeft => sent += hasLeft ? 1 : 0);
        client.Send("last");

        Assert.Equal("open", Next());
        for (var i = 0; i < 500; i++)
            Assert.Equal($"{i}", Next());
        Assert.Equal("last", Next());
        Assert.Equal(big, Next());
        Assert.Equal("closed 4001 さようなら", Next());
        Assert.Equal(500, sent);
        Assert.Single(threads);
        Assert.DoesNotContain(Environment.CurrentManagedThreadId, threads);

        // Starts as null, so that a callback that never ran differs from one that said false. The
        // check follows without a wait: the answer has to come before Send returns.
        bool? late = null;
        client.Send("late", hasLeft => late = hasLeft);
        Assert.False(late);
    }

    [Fact]
    public void ClosingLetsEarlierTextsLeaveFirst()
    {
        var arrived = new BlockingCollection<string>();
        using var host = Host(async socket =>
        {
            // A close frame carries no text, so Hear returns an empty string and the loop ends.
            // The socket's close status is known from then on.
            while (await Hear(socket) is { Length: > 0 } text)
                arrived.Add(text);
            arrived.Add($"{socket.CloseStatus} {socket.CloseStatusDescription}");
            await socket.CloseOutputAsync(socket.CloseStatus!.Value, socket.CloseStatusDescription, default);
        });
        var client = Connect(host.Url);
        Assert.Equal("open", Next());
        client.Send("a");
        client.Send("b");
        client.Close(3000, "done");
        Assert.Equal("closed 3000 done", Next());
        Assert.Equal(["a", "b", "3000 done"], arrived);
    }

    [Fact]
    public void TheOpeningIsWorkUnderWayAndTextsAreCountedWhileTheConnectionLasts()
    {
        using var host = Host(async socket =>
        {
            await Say(socket, await Hear(socket));
            await Hear(socket);
        });
        var traffic = Stage.Current.Service<SocketTraffic>();
        var client = Connect(host.Url);
        client.Send("answered");
        // Read straight after Connect: the opening counts as background work, and the text as sent
        // though no answer is in yet.
        Assert.Equal((1, 1, 0), (Background.Count, traffic.Sent, traffic.Received));
        Assert.Equal("open", Next());
        Assert.Equal("answered", Next());
        Assert.True(SpinWait.SpinUntil(() => (Background.Count, traffic.Sent, traffic.Received) == (0, 1, 1), 5000));
        // This releases the host's second Hear. Its script then ends without a close frame, so
        // just the start of the event is compared, and both counts must fall back to 0.
        client.Send("last");
        Assert.StartsWith("closed", Next());
        Assert.True(SpinWait.SpinUntil(() => (traffic.Sent, traffic.Received) == (0, 0), 5000));
    }

    [Theory]
    [InlineData("HTTP/1.1 403 Forbidden\r\nContent-Length: 0\r\n\r\n", null, false)]
    [InlineData("", null, false)]
    [InlineData("", "ws://127.0.0.1:1/", false)]
    [InlineData("", "ws://192.0.2.1/", true)]
    [InlineData("", "http://127.0.0.1/", true)]
    [InlineData("", "", true)]
    public void AConnectionThatFailsClosesOnce(string reply, string? url, bool isHopeless)
    {
        using var host = new RawHost(async (_, stream) => await stream.WriteAsync(Encoding.ASCII.GetBytes(reply)));
        // The text is handed over before Connect is called. Its callback writes to the same queue
        // as the events, which proves that the text is given up before the close is told.
        Connect(url ?? host.Url.Replace("http", "ws"), client => client.Send("never", hasLeft => heard.Add($"sent {hasLeft}")));
        if (isHopeless)
            Assert.Equal("failed", Next());
        Assert.Equal("sent False", Next());
        Assert.StartsWith("closed 1006 ", Next());
        Assert.True(SpinWait.SpinUntil(() => Background.Count == 0, 5000));
        Assert.Empty(heard);
    }

    [Fact]
    public void ACloseThatCannotBeSaidStillCloses()
    {
        using var host = Host(async socket => await Hear(socket));
        var client = Connect(host.Url);
        Assert.Equal("open", Next());
        // The WebSocket standard reserves 1006 for connections that end without a close frame, so
        // it may not be sent in one. The client must still report its end.
        client.Close(1006, "no code to send");
        Assert.StartsWith("closed 1006 ", Next());
    }

    [Fact]
    public void ACutConnectionIsClosedAsBroken()
    {
        using var host = Host(socket =>
        {
            socket.Abort();
            return Task.CompletedTask;
        });
        Connect(host.Url);
        Assert.Equal("open", Next());
        Assert.StartsWith("closed 1006 ", Next());
    }

    private static RawHost Host(Func<WebSocket, Task> talk)
    {
        // Declared ahead of its value because the handler reads the request from the very host it
        // is passed to.
        RawHost? host = null;
        host = new RawHost(async (_, stream) =>
        {
            var key = host!.Requests.Last().Split("\r\n").First(line => line.StartsWith("Sec-WebSocket-Key: ", StringComparison.Ordinal))[19..];
            // The WebSocket handshake asks for this proof: the client's key joined to a fixed
            // text, hashed with SHA-1 and written as Base64.
            var accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
            await stream.WriteAsync(Encoding.ASCII.GetBytes(
                $"HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {accept}\r\n\r\n"));
            using var socket = WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
            await talk(socket);
        });
        return host;
    }

    private static async Task<string> Hear(WebSocket socket)
    {
        // One receive takes at most 4096 bytes and does not wait for the end of a message, so
        // texts sent to the host have to be short.
        var buffer = new byte[1 << 12];
        var part = await socket.ReceiveAsync(buffer, default);
        return Encoding.UTF8.GetString(buffer, 0, part.Count);
    }

    private static async Task Say(WebSocket socket, string text, int piece = 1 << 12)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        // Pieces are counted in bytes, and the last one alone is marked as the end of the message.
        // An empty text sends nothing.
        for (var start = 0; start < bytes.Length; start += piece)
        {
            var length = Math.Min(piece, bytes.Length - start);
            await socket.SendAsync(bytes.AsMemory(start, length), WebSocketMessageType.Text, start + length == bytes.Length, default);
        }
    }

    private WebSocketClient Connect(string url, Action<WebSocketClient>? before = null)
    {
        var client = new WebSocketClient(url.Replace("http://127.0.0.1:", "ws://127.0.0.1:"));
        client.Opened += from => Note(from, "open");
        client.MessageReceived += (from, text) => Note(from, text);
        client.Closed += (from, code, reason) => Note(from, $"closed {code} {reason}");
        client.Failed += (from, _) => Note(from, "failed");
        before?.Invoke(client);
        client.Connect();
        // The second call must change nothing: a second "open" in the queue would upset the tests
        // that read on after it.
        client.Connect();
        return client;

        void Note(WebSocketClient from, string what)
        {
            // Noted before the text is queued, so whoever has taken an event finds its thread
            // already in the set.
            threads.Add(Environment.CurrentManagedThreadId);
            heard.Add(from == client ? what : "another connection");
        }
    }

    private string Next() => heard.TryTake(out var next, 10_000) ? next : "nothing";
}
