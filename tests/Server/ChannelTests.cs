/*
 * Speaks the channel protocol with a test server over plain web sockets and compares the frames it
 * sends back. StartAsync adds an echo topic to the game, which the tests join, write to and leave.
 * SendAsync wraps topic, event, reference and payload into one JSON text frame, and ReceiveAsync
 * takes the next frame, so a test must read frames in the order they come, including replies it
 * cares little about. The helpers for connecting, sending and receiving also serve the lobby
 * tests.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using Xunit;

namespace Server.Tests;

public sealed class ChannelTests
{
    [Fact]
    public async Task Joins_messages_and_heartbeats_are_answered_as_the_protocol_says()
    {
        await using var server = await StartAsync();
        using var socket = await ConnectAsync(server);

        await SendAsync(socket, "phoenix", "heartbeat", null);
        Assert.Equal("""{"topic":"phoenix","event":"phx_reply","ref":null,"payload":{"status":"ok","response":{}}}""", await ReceiveAsync(socket));
        await SendAsync(socket, "echo:a", "send_message", "1", new { text = "early" });
        Assert.Equal("""{"topic":"echo:a","event":"phx_reply","ref":"1","payload":{"status":"error","response":{}}}""", await ReceiveAsync(socket));
        await SendAsync(socket, "nowhere:a", "phx_join", "2");
        Assert.Contains("\"error\"", await ReceiveAsync(socket));

        await SendAsync(socket, "echo:a", "phx_join", "3");
        Assert.Equal("""{"topic":"echo:a","event":"phx_reply","ref":"3","payload":{"status":"ok","response":{}}}""", await ReceiveAsync(socket));
        await SendAsync(socket, "echo:a", "send_message", "4", new { text = "hé", is_last = true });
        Assert.Equal("""{"topic":"echo:a","event":"receive_message","ref":null,"payload":{"text":"hé","number":1}}""", await ReceiveAsync(socket));
        // The last message closes the topic: the close carries the reference of the join, 3, and
        // comes before the reply to message 4.
        Assert.Equal("""{"topic":"echo:a","event":"phx_close","ref":"3","payload":{}}""", await ReceiveAsync(socket));
        Assert.Contains("phx_reply", await ReceiveAsync(socket));

        // A closed topic can be joined again, even with the same reference. Leaving gets no reply
        // of its own: the next frame is already the refusal of message 6.
        await SendAsync(socket, "echo:a", "phx_join", "3");
        Assert.Contains("\"ok\"", await ReceiveAsync(socket));
        await SendAsync(socket, "echo:a", "phx_leave", "5");
        await SendAsync(socket, "echo:a", "send_message", "6", new { });
        Assert.Contains("\"ref\":\"6\",\"payload\":{\"status\":\"error\"", await ReceiveAsync(socket));
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task Everybody_on_a_topic_gets_all_its_messages_in_order()
    {
        await using var server = await StartAsync();
        using var mira = await ConnectAsync(server);
        using var jon = await ConnectAsync(server, "chat");
        foreach (var socket in new[] { mira, jon })
        {
            await SendAsync(socket, "echo:crowd", "phx_join", "1");
            await ReceiveAsync(socket);
        }

        const int Count = 5000;
        await SendAsync(mira, "echo:crowd", "send_message", "2", new { count = Count });
        foreach (var socket in new[] { jon, mira })
        {
            for (var number = 1; number <= Count; number++)
                Assert.Equal(number, (int)JsonNode.Parse(await ReceiveAsync(socket))!["payload"]!["number"]!);
        }

        Assert.Contains("phx_reply", await ReceiveAsync(mira));
        // Handled are two joins and one message. Sent are 5000 messages to each of two sockets and
        // one reply to each of those three, so 10003.
        Assert.Equal((3, 2 * Count + 3), (server.Game.Traffic.Handled, server.Game.Traffic.Sent));
    }

    [Fact]
    public async Task Connections_can_fall_silent_break_and_refuse_joins()
    {
        await using var server = await StartAsync();
        using var socket = await ConnectAsync(server);
        server.Faults.TryAdd("echo:* refuse once", out _);
        await SendAsync(socket, "echo:a", "phx_join", "1");
        Assert.Contains("\"error\"", await ReceiveAsync(socket));

        server.Faults.TryAdd("socket/websocket silent", out _);
        await SendAsync(socket, "echo:a", "phx_join", "2");
        // The silence may end only after join 2 has been handled; otherwise its reply could still
        // go out and arrive in place of that to join 3.
        await FaultTests.WaitForAsync(() => server.Game.Traffic.Handled == 2);
        server.Faults.Clear();
        await SendAsync(socket, "echo:a", "phx_join", "3");
        Assert.Contains("\"ref\":\"3\"", await ReceiveAsync(socket));

        server.Faults.TryAdd("socket/websocket cut once", out _);
        await Assert.ThrowsAsync<WebSocketException>(() => ReceiveAsync(socket));
        using var next = await ConnectAsync(server);
        await Assert.ThrowsAsync<WebSocketException>(() => ConnectAsync(server, token: "guessed"));
        // The second connection is still open, and stopping the game must not hang on it.
        await server.Game.DisposeAsync().AsTask().WaitAsync(TimeSpan.FromSeconds(5));
    }

    private static async Task<TestServer> StartAsync()
    {
        var server = await TestServer.StartAsync();
        EchoTopic.AddTo(server.Game);
        return server;
    }

    /// <summary>
    /// The kind is the first part of the path, "socket" or "chat". Without a token one is issued
    /// for player 0; a token the server refuses makes the connection attempt throw.
    /// </summary>
    internal static async Task<ClientWebSocket> ConnectAsync(TestServer server, string kind = "socket", string? token = null)
    {
        var socket = new ClientWebSocket();
        var address = new UriBuilder(new Uri(server.Game.Address, $"{kind}/websocket")) { Scheme = "ws", Query = $"token={token ?? server.Game.World.Channels.IssueToken(0)}" };
        await socket.ConnectAsync(address.Uri, default);
        return socket;
    }

    internal static ValueTask SendAsync(ClientWebSocket socket, string topic, string name, string? reference, object? payload = null)
    {
        var frame = System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(new { topic, @event = name, @ref = reference, payload = payload ?? new { } });
        return socket.SendAsync(frame.AsMemory(), WebSocketMessageType.Text, true, default);
    }

    /// <summary>
    /// One read of up to 4096 bytes is taken as the whole message, so it suits only short ones. If
    /// nothing comes within ten seconds it throws instead of hanging the test run.
    /// </summary>
    internal static async Task<string> ReceiveAsync(ClientWebSocket socket)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(10));
        var buffer = new byte[4096];
        var part = await socket.ReceiveAsync(buffer, patience.Token);
        return Encoding.UTF8.GetString(buffer, 0, part.Count);
    }
}
