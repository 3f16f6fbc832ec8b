/*
 * Drives one player's connection to a battle so that tests can send messages and wait for what
 * comes back. JoinAsync must be used to make one, as it opens the socket and joins the topic.
 * Sending goes through ExchangeAsync, which reads until the reply arrives, while ReadAsync puts
 * other messages into the inbox. NextAsync and DrainAsync take them out again. Inbox and buffer
 * are shared without a lock, so one call has to finish before the next begins.
 */
using System.Net.WebSockets;
using System.Text.Json;
using System.Text.Json.Nodes;
using Server.Battle;
using Server.Battle.Wire;

namespace Server.Tests;

/// <summary>A player's socket on the topic of a battle, which answers the way the game does.</summary>
internal sealed class Fighter(TestServer server, TestClient client, long roomId, int number, string topic) : IDisposable
{
    private readonly ClientWebSocket socket = new();
    private readonly Queue<JsonNode> inbox = [];
    /// <summary>
    /// The parts of a message are laid one behind the other here, so a whole one must fit into 1
    /// &lt;&lt; 18 = 262,144 bytes.
    /// </summary>
    private readonly byte[] buffer = new byte[1 << 18];

    public bool IsAdmitted { get; private set; }

    public BattleView View => server.Game.Battles.Find(client.OpenId)!;

    public static int CodeOf(JsonNode message) => (int)message["_status"]!["action_code"]!;

    public static int AnswerTo(JsonNode step) => Moves.AnswerTo(CodeOf(step));

    public static int IdOf(JsonNode message) => (int)message["_status"]!["transaction_id"]!;

    /// <summary>
    /// A refused join does not throw; it leaves IsAdmitted false, and the caller has to look.
    /// </summary>
    public static async Task<Fighter> JoinAsync(TestServer server, TestClient client, long roomId, int number = 1, string? topic = null, object? parameters = null)
    {
        var fighter = new Fighter(server, client, roomId, number, topic ?? $"rooms:{roomId}");
        var token = server.Game.World.Channels.IssueToken(int.Parse(client.OpenId));
        await fighter.socket.ConnectAsync(new UriBuilder(new Uri(server.Game.Address, "socket/websocket")) { Scheme = "ws", Query = $"token={token}" }.Uri, default);
        fighter.IsAdmitted = await fighter.ExchangeAsync("phx_join", parameters ?? new { });
        return fighter;
    }

    public Task<bool> SendAsync(int code, object? body = null, int? transaction = null)
    {
        var payload = JsonSerializer.SerializeToNode(body ?? new { })!.AsObject();
        payload["action_code"] = code;
        // TryAdd leaves a value that the body already has, so a test can send a wrong user_id or
        // room_id. The action code, by contrast, is overwritten.
        payload.TryAdd("user_id", number);
        payload.TryAdd("room_id", roomId);
        payload.TryAdd("transaction_id", transaction);
        return SendAsIsAsync(payload);
    }

    public Task<bool> SendAsIsAsync(object payload) => ExchangeAsync("send_message", payload);

    /// <summary>Shows the step, and makes the greedy computer's choice if it asks for one.</summary>
    public Task AnswerAsync(JsonNode step) => SendAsync(AnswerTo(step), Moves.Choose(View, step), IdOf(step));

    public async Task<JsonNode> NextAsync()
    {
        while (inbox.Count == 0)
            await ReadAsync();
        return inbox.Dequeue();
    }

    /// <summary>The next message with this code; those before it are passed over.</summary>
    public async Task<JsonNode> NextAsync(int code) => await NextAsync() is var message && CodeOf(message) == code ? message : await NextAsync(code);

    /// <summary>All that the server has sent so far.</summary>
    public async Task<List<JsonNode>> DrainAsync()
    {
        // The reply to the heartbeat marks the end: messages that the server sent before it have
        // been read into the inbox by then.
        await ExchangeAsync("heartbeat", new { }, "phoenix");
        var messages = inbox.ToList();
        inbox.Clear();
        return messages;
    }

    /// <summary>Sends the first deck; whoever is last to do so begins the battle.</summary>
    public Task ChooseDeckAsync() => SendAsync(ActionCode.GameStart, new { deck_id = 1, allow_join = 0 });

    /// <summary>Gives the first step.</summary>
    public async Task<JsonNode> LoadAsync()
    {
        await SendAsync(ActionCode.BattleReady);
        return await NextAsync(ActionCode.PlacingStart);
    }

    public void Dispose() => socket.Dispose();

    private async Task<bool> ExchangeAsync(string name, object payload, string? otherTopic = null)
    {
        // Each message carries the same ref, so replies cannot be told apart and the first to
        // arrive is taken for this one's.
        await socket.SendAsync(JsonSerializer.SerializeToUtf8Bytes(new { topic = otherTopic ?? topic, @event = name, @ref = "1", payload }), WebSocketMessageType.Text, true, default);
        while (true)
        {
            if (await ReadAsync() is { } status)
                return status == "ok";
        }
    }

    /// <returns>The status, if it was a reply.</returns>
    private async Task<string?> ReadAsync()
    {
        // The 30 seconds cover the whole message with all its parts, so a test that waits in vain
        // fails and does not hang.
        using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        var length = 0;
        // The default part is not the end of a message, so at least one is read. Parts of 4096 and
        // 100 bytes move the offset to 4096 and then 4196, which is the length parsed.
        for (ValueWebSocketReceiveResult part = default; !part.EndOfMessage; length += part.Count)
            part = await socket.ReceiveAsync(buffer.AsMemory(length), timeout.Token);
        var frame = JsonNode.Parse(buffer.AsSpan(0, length))!;
        if ((string)frame["event"]! == "phx_reply")
            return (string)frame["payload"]!["status"]!;
        inbox.Enqueue(frame["payload"]!);
        return null;
    }
}
