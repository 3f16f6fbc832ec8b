/*
 * Plays the server for a Socket, frame by frame. The class is itself the factory that the socket
 * asks for a connection, so Open leads to Build, which adds a FakeWire, and Server is the newest
 * of them. Tests speak through it with Say, Reply and Close, and read sent frames with Next, which
 * drops those it passes over. Timeouts, rejoins and heartbeats depend on a clock that moves only
 * in Pass. Reports from the socket and its channels gather in heard.
 */
using Brannock.Relay;
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>The channel protocol word by word, with the test as the server.</summary>
public sealed class SocketTests : IWebsocketFactory
{
    private readonly SteppedTime time = new();
    private readonly List<FakeWire> wires = [];
    private readonly List<string> heard = [];
    private readonly Socket socket;

    public SocketTests()
    {
        socket = new Socket(this, new Socket.Options { delayedExecutor = new TimerBasedExecutor(time) });
        socket.OnClose += (code, reason) => heard.Add($"closed {code} {reason}");
        socket.OnError += message => heard.Add($"error {message}");
    }

    private FakeWire Server => wires[^1];

    public IWebsocket Build(WebsocketConfiguration config)
    {
        wires.Add(new FakeWire(config));
        return Server;
    }

    [Fact]
    public void Frames_have_the_form_that_servers_expect()
    {
        Open();
        Assert.Equal("ws://host/socket/websocket?token=a%26b%3D%3D", Server.Config.uri.AbsoluteUri);
        // The heartbeat goes out as soon as the connection opens, so it has to be taken from the
        // queue before the join can be read.
        Assert.Equal("""{"topic":"phoenix","event":"heartbeat","ref":null,"payload":{}}""", Server.Next());

        var channel = socket.MakeChannel("rooms:1");
        var join = channel.Join(new() { ["type"] = 3 });
        var reference = join.Message.Ref;
        Assert.Equal($$$"""{"topic":"rooms:1","event":"phx_join","ref":"{{{reference}}}","payload":{"type":3}}""", Server.Next());
        Assert.Throws<InvalidOperationException>(() => channel.Join(null));
        channel.Leave();
        // The ref is one above the join's, which also shows that the second Join threw without
        // sending a frame or using up a number.
        Assert.Equal($$$"""{"topic":"rooms:1","event":"phx_leave","ref":"{{{uint.Parse(reference!) + 1}}}","payload":{}}""", Server.Next());
    }

    /// <summary>
    /// An event is taken when its ref is null or that of the join. A reply has to carry the join's
    /// ref: ERROR is read like error and fails the channel, while timeout, an unknown status and a
    /// missing payload leave it Joined.
    /// </summary>
    [Theory]
    [InlineData("""{"event":"news","ref":null}""", "news", Channel.State.Joined)]
    [InlineData("""{"payload":{"ref":"7"},"extra":[{"event":"no"}],"ref":"JOIN","event":"news"}""", "news", Channel.State.Joined)]
    [InlineData("""{"event":"news","ref":"another join"}""", "", Channel.State.Joined)]
    [InlineData("""{"event":"phx_error","ref":"another join"}""", "", Channel.State.Joined)]
    [InlineData("""{"event":"phx_error","ref":"JOIN"}""", "", Channel.State.Errored)]
    [InlineData("""{"event":"phx_close","ref":"JOIN"}""", "", Channel.State.Closed)]
    [InlineData("""{"event":"phx_reply","ref":"JOIN","payload":{"status":"ERROR"}}""", "", Channel.State.Errored)]
    [InlineData("""{"event":"phx_reply","ref":"JOIN","payload":{"status":"timeout"}}""", "", Channel.State.Joined)]
    [InlineData("""{"event":"phx_reply","ref":"JOIN","payload":{"status":"perhaps"}}""", "", Channel.State.Joined)]
    [InlineData("""{"event":"phx_reply","ref":"JOIN"}""", "", Channel.State.Joined)]
    [InlineData("""{"event":"phx_reply","ref":null,"payload":{"status":"error"}}""", "", Channel.State.Joined)]
    [InlineData("nonsense", "", Channel.State.Joined)]
    public void A_frame_reaches_only_the_membership_that_it_is_meant_for(string frame, string expected, Channel.State state)
    {
        Open();
        var channel = Join("rooms:1");
        channel.On("news", message => heard.Add(message.Event));
        // Puts the real ref and the topic into the row. The topic also lands in the object nested
        // under extra, which must be skipped all the same.
        Server.Say(frame.Replace("JOIN", channel.joinPush!.Message.Ref).Replace("{\"event", "{\"topic\":\"rooms:1\",\"event").Replace("{\"payload", "{\"topic\":\"rooms:1\",\"payload"));
        Assert.Equal(expected, string.Concat(heard));
        Assert.Equal(state, channel.state);
    }

    [Fact]
    public void A_push_gets_one_reply_and_a_failed_channel_joins_again_after_a_while()
    {
        Open();
        var channel = Join("rooms:1");
        var join = channel.joinPush!.Message.Ref!;
        // The join has been answered already, so this callback runs at once and its entry leads
        // the list.
        channel.joinPush.ReceiveAll(reply => heard.Add($"join {reply.Status}"));
        var quick = Push("quick");
        var slow = Push("slow");
        Server.Reply("rooms:1", quick, "ok");
        // Ten seconds bring the timeout of slow, and the ok that follows is too late to be
        // reported.
        Pass(10);
        Server.Reply("rooms:1", slow, "ok");
        Assert.Equal(["join Ok", "quick Ok", "slow Timeout"], heard);

        heard.Clear();
        Server.Clear();
        Server.Say($$"""{"topic":"rooms:1","event":"phx_error","ref":"{{join}}"}""");
        // The failed channel joins again within a second under its old ref. When that join is
        // refused, five more seconds bring no further attempt.
        Pass(1);
        Assert.Contains(join, Server.Next());
        Server.Reply("rooms:1", join, "error");
        Pass(5);
        Assert.Equal("", Server.Next());
        Assert.Equal(["join Error"], heard);

        Server.Close();
        Push("waiting");
        Open();
        Assert.Contains(join, Server.Next("phx_join"));
        Push("behind it");
        Assert.Equal("", Server.Next("rooms:1"));
        // Both pushes were held back until now, one by the closed connection and one by the
        // unanswered join; they leave in the order they were made.
        Server.Reply("rooms:1", join, "ok");
        Assert.Contains("waiting", Server.Next());
        Assert.Contains("behind it", Server.Next());
        // Nine seconds stay below the ten in which slow ran out, so no Timeout is added.
        Pass(9);
        Assert.Equal(["join Error", "closed 1006 gone", "join Ok"], heard);

        socket.TriggerChannelError("asked for");
        Assert.Equal(Channel.State.Errored, channel.state);
        Server.Clear();
        Pass(1);
        Assert.Contains(join, Server.Next("phx_join"));

        string Push(string name) => channel.PushJson(name, RelayMessage.EmptyPayload).ReceiveAll(reply => heard.Add($"{name} {reply.Status}")).Message.Ref!;
    }

    [Fact]
    public void A_connection_that_was_given_up_is_not_heard_any_more()
    {
        Open();
        var channel = Join("rooms:1");
        var old = Server;
        Open();
        Assert.True(old.IsClosed);
        old.Say("""{"topic":"rooms:1","event":"phx_close","ref":null}""");
        old.Close();
        // The socket has moved to the second wire and its channel is joining there anew, unmoved
        // by the frame and the close from the first.
        Assert.Equal((Socket.State.Open, Channel.State.Joining), (socket.state, channel.state));

        var next = socket.MakeChannel("rooms:1");
        Assert.Equal(Channel.State.Closed, channel.state);
        // Closing the replaced channel once more must not take its successor, which has the same
        // topic, off the socket.
        channel.CloseChannel();
        next.On("news", message => heard.Add(message.Event));
        Server.Say("""{"topic":"rooms:1","event":"news","ref":null}""");
        // This alone reports nothing, as FakeWire only notes that it was asked to close; the
        // report follows when Server.Close runs the callback.
        socket.DisconnectAsync();
        Assert.Equal(["news"], heard);
        Server.Close();
        Assert.Equal(["news", "closed 1006 gone"], heard);

        Open();
        // FakeWire answers no heartbeat, so the socket gives the connection up ninety seconds
        // after it opened.
        Pass(89);
        Assert.False(Server.IsClosed);
        Pass(1);
        Assert.True(Server.IsClosed);
        Assert.Equal("error heartbeat timeout", heard[^1]);
    }

    private void Open()
    {
        socket.ConnectAsync("ws://host/socket", new() { ["token"] = "a&b==" });
        // FakeWire does nothing on connecting, so the test has to announce the open connection
        // itself.
        Server.Config.onOpenCallback(Server);
    }

    private Channel Join(string topic)
    {
        var channel = socket.MakeChannel(topic);
        channel.Join(null);
        Server.Reply(topic, channel.joinPush!.Message.Ref!, "ok");
        // Drops the heartbeat and the join, so that Next begins with what the test causes
        // afterwards.
        Server.Clear();
        return channel;
    }

    private void Pass(int seconds) => time.Advance(TimeSpan.FromSeconds(seconds));
}
