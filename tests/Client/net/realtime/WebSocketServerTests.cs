/*
 * Runs the game's WebSocketServer against a LocalServer over real connections, with an echo topic
 * that sends orders back. Both sides share the stage's time, so Pass moves the timeouts of the
 * client and the clock of the host together, and server.Update runs on each frame of the stage. A
 * test calls Connect, creates EchoChannels and waits until they have gathered their join results
 * in Joins and their messages in Heard. AssertHandled then compares the frames that reached the
 * host, which shows up surplus joins and repeated messages.
 */
using System.Collections.Concurrent;
using Brannock.Network;
using Brannock.Network.Http;
using Brannock.Network.WebSocket;
using Brannock.Network.WebSocket.Wrappers;
using Brannock.Relay;
using Brannock.Serialization;
using Engine;
using Server.Faults;
using Server.Tests;
using Xunit;

namespace Client.Tests;

/// <summary>The game's channels against the real server.</summary>
public sealed class WebSocketServerTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly LocalServer host;
    private readonly WebSocketServer server = new(new Settings());

    /// <summary>
    /// The echo topic is there before anything connects. Initialize is a task in steps that needs a
    /// component to run on, hence the Host object, and Update is hooked in only when that task is
    /// done.
    /// </summary>
    public WebSocketServerTests()
    {
        host = new LocalServer(stage.Time);
        EchoTopic.AddTo(host.Game);
        var setUp = new SceneObject("set-up").AddComponent<Host>().StartTask(server.Initialize("battle_server"));
        stage.Await(() => setUp.IsDone);
        stage.EachFrame = server.Update;
    }

    public void Dispose()
    {
        server.Shutdown();
        stage.Dispose();
        host.Dispose();
    }

    [Fact]
    public void Joins_that_are_answered_at_once_lose_no_message_behind_them()
    {
        Connect();
        var channels = Enumerable.Range(0, 200).Select(number => server.CreateAndJoinChannel<EchoChannel>($"{number}", $"echo:{number}")!).ToList();
        // Pushed without waiting for the joins, so an order may be made while its channel cannot
        // send yet; it has to be kept and not lost.
        foreach (var channel in channels)
            channel.PushAsync(new Order { Text = "first" });

        stage.Await(() => channels.TrueForAll(channel => channel is { CanPush: true, Heard.Count: > 0 }));
        Assert.All(channels, channel => Assert.Equal(["ok"], channel.Joins));
        Assert.All(channels, channel => Assert.Equal(["first"], channel.Heard.Select(echo => echo.Text)));
        // A known name and topic bring back the existing channel without another join, so the
        // traffic stays at 200 joins and 200 orders.
        Assert.Same(channels[7], server.CreateAndJoinChannel<EchoChannel>("7", "echo:7"));
        AssertHandled(200 + 200);
    }

    [Fact]
    public void A_flood_of_messages_arrives_in_order_while_the_game_sends()
    {
        const int Flood = 5000;
        Connect();
        var flooded = server.CreateAndJoinChannel<EchoChannel>("flooded", "echo:flooded")!;
        var busy = server.CreateAndJoinChannel<EchoChannel>("busy", "echo:busy")!;
        var replies = new ConcurrentBag<RelayReply.StatusCode>();
        var sent = 0;
        // One order with Count 5000 brings 5000 echoes, numbered from 1. The orders to busy keep
        // the default of 1 and bring one echo each.
        flooded.Push(new Order { Count = Flood });
        flooded.OnMessage = _ =>
        {
            // From inside the delivery, where a lock is held that the connection's thread waits for.
            if (sent < 500)
                busy.Push(new Order { Text = $"{sent++}" }).ReceiveAll(reply => replies.Add(reply.Status));
        };

        // Echoes and replies are separate frames, so all three counts have to be waited for before
        // the order is checked.
        stage.Await(() => flooded.Heard.Count == Flood && busy.Heard.Count == 500 && replies.Count == 500);
        Assert.Equal(Enumerable.Range(1, Flood), flooded.Heard.Select(echo => echo.Number));
        Assert.Equal(Enumerable.Range(0, 500).Select(number => $"{number}"), busy.Heard.Select(echo => echo.Text));
        Assert.DoesNotContain(replies, status => status != RelayReply.StatusCode.Ok);
    }

    [Fact]
    public void After_silence_and_a_broken_connection_each_channel_joins_once_and_each_waiting_message_arrives_once()
    {
        Connect();
        var errors = new List<string>();
        server.OnErrorReceived += errors.Add;
        var channels = Enumerable.Range(0, 20).Select(number => server.CreateAndJoinChannel<EchoChannel>($"{number}", $"echo:{number}")!).ToList();
        stage.Await(() => channels.TrueForAll(channel => channel.CanPush));

        host.Game.Faults.Add("socket/websocket", new Fault(FaultKind.Silent));
        RelayReply? late = null;
        channels[0].Push(new Order { Text = "lost" }).ReceiveAll(reply => late = reply);
        // Eleven seconds are enough for the push to time out. With the 93 that follow, 104 seconds
        // of silence pass without an error; the heartbeat gives up within the next 31.
        stage.Pass(11);
        Assert.Equal(RelayReply.StatusCode.Timeout, late?.Status);
        stage.Pass(3 * 31);
        Assert.Empty(errors);
        stage.Pass(31);
        Assert.Equal(["heartbeat timeout"], errors);
        Assert.Equal(WebSocketServerStatus.Error, server.ConnectedStatus);

        foreach (var channel in channels)
        {
            // The connection is lost at this point, so these 60 orders wait in their channels for
            // the next join.
            for (var number = 0; number < 3; number++)
                channel.Push(new Order { Text = $"{number}" });
        }

        // The fault has to go before Connect, or the new connection would be silent as well.
        host.Game.Faults.Clear();
        Connect();
        stage.Await(() => channels.TrueForAll(channel => channel is { CanPush: true, Heard.Count: >= 3 }));
        // 20 joins and 60 waiting orders make 80 frames. The order "lost" is not among them: once
        // timed out, it is not sent again.
        AssertHandled(20 + 3 * 20);

        host.Game.Faults.Add("socket/websocket", new Fault(FaultKind.Cut) { Once = true });
        stage.Await(() => !server.IsConnected);
        Connect();
        stage.Await(() => channels.TrueForAll(channel => channel.CanPush));
        // Only the 20 joins cross the third connection, as the waiting orders were delivered on
        // the second.
        AssertHandled(20);
        Assert.All(channels, channel => Assert.Equal(["0", "1", "2"], channel.Heard.Select(echo => echo.Text)));
        // One ok for each of the three connections: the first, the one after the silence and the
        // one after the cut.
        Assert.All(channels, channel => Assert.Equal(["ok", "ok", "ok"], channel.Joins));
    }

    /// <summary>Counts the frames that the present connection has brought to the server, beside the first heartbeat.</summary>
    private void AssertHandled(int frames)
    {
        // Gives surplus frames time to arrive. A second heartbeat would be counted too, so the
        // pass cannot be lengthened at will.
        stage.Pass(20);
        Assert.Equal(frames + 1, host.Game.Traffic.Handled);
    }

    private void Connect()
    {
        var isOpen = false;
        // Subscribed before Connect, so that the event cannot be missed. Handlers of earlier calls
        // stay subscribed, but each sets only its own isOpen.
        server.OnConnected += () => isOpen = true;
        server.Connect(host.Game.World.Channels.IssueToken(0), host.SocketAddress);
        stage.Await(() => isOpen);
    }

    private sealed class Host : Component;

    private sealed class Settings : NetworkConfigFactoryBase
    {
        public override HttpSettingsLoadOperation LoadHttpSettings() => new();

        public override WebSocketSettingsLoadOperation LoadAllWebSocketSettings() => LoadWebSocketSettings("");

        /// <summary>
        /// Nothing is read from outside: the one configuration is set before the operation is
        /// returned. WebsocketClientFactory stands where SocketTests puts its own factory.
        /// </summary>
        public override WebSocketSettingsLoadOperation LoadWebSocketSettings(string settingsName)
        {
            var operation = new WebSocketSettingsLoadOperation(1);
            operation.SetLoadedSettings(new WebSocketConfig(settingsName, true, "", "socket", 10, null, new WebsocketClientFactory(), LoggingTarget.File));
            return operation;
        }
    }

    private sealed class EchoChannel : WebSocketChannelBase
    {
        public ConcurrentQueue<string> Joins { get; } = new();

        public List<Echo> Heard { get; } = [];

        public Action<Echo>? OnMessage { get; set; }

        protected override void OnChannelJoinSuccessful(RelayReply reply) => Joins.Enqueue("ok");

        protected override void OnChannelJoinError(bool isTimeOut, RelayReply reply) => Joins.Enqueue(isTimeOut ? "timeout" : "error");

        protected override void OnChannelMessage(RelayMessage message)
        {
            Assert.True(message.TryDeserializePayload<Echo>(out var echo));
            // Added before OnMessage runs, so the callback can count on finding the message in
            // Heard.
            Heard.Add(echo!);
            OnMessage?.Invoke(echo!);
        }
    }

    private sealed class Order : IJsonSerialize
    {
        public string? Text { get; init; }

        public int Count { get; init; } = 1;

        public void Serialize(IJsonWriter writer)
        {
            writer.Write("text", Text);
            writer.Write("count", Count);
        }

        /// <summary>
        /// Orders are only written here, so there is nothing to read back.
        /// </summary>
        public bool Deserialize(IJsonReader reader) => false;
    }

    private sealed class Echo : IJsonSerialize
    {
        private string? text;
        private int number;

        public string? Text => text;

        public int Number => number;

        public void Serialize(IJsonWriter writer)
        {
        }

        /// <summary>
        /// A call takes at most one of the two properties, as number is not tried once text was
        /// read.
        /// </summary>
        public bool Deserialize(IJsonReader reader) => reader.Read("text", out text) || reader.Read("number", out number);
    }
}
