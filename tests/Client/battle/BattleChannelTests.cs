/*
 * Feeds hand-written frames to a battle channel and records which messages it passes on. The class
 * is its own socket factory and message handler: Build hands the socket a FakeWire, Say pushes a
 * frame through that wire, and the channel reports what it accepts to OnMessageReceived, which
 * adds the code to taken. A test calls stage.Jump(0) after its frames before it looks at the
 * result. The last accepted transaction number is kept statically in BattleConnectManager, so
 * tests set it where it matters.
 */
using Brannock.Network.WebSocket;
using Brannock.Relay;
using Engine;
using Game.Battle;
using Requests;
using Xunit;

namespace Client.Tests;

/// <summary>Which messages a battle takes, and in which order.</summary>
public sealed class BattleChannelTests : IWebsocketFactory, IChannelMessageHandler, IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly LogLines log = new();
    private readonly List<string> taken = [];
    private readonly Socket socket;
    private readonly BattleWebSocketChannel channel;
    private FakeWire wire = null!;

    public BattleChannelTests()
    {
        new SceneObject("Connection").AddComponent<BattleConnectManager>();
        new SceneObject("Battle").AddComponent<BattleManager>().Watching = new SceneObject("Watching").AddComponent<BattleWatchingController>();
        socket = new Socket(this);
        // Connecting makes the socket call Build, which sets wire; before this line wire is null,
        // and the open callback below could not be reached.
        socket.ConnectAsync("ws://host/socket", []);
        wire.Config.onOpenCallback(wire);
        channel = WebSocketChannelBase.Create<BattleWebSocketChannel>("rooms:9", socket);
        channel.JoinAsync(null);
        channel.SetChannelMessageHandler(this);
    }

    public IWebsocket Build(WebsocketConfiguration config) => wire = new FakeWire(config);

    void IChannelMessageHandler.OnMessageReceived(ActionCode actionCode, RelayMessage message) => taken.Add($"{(int)actionCode}");

    public void Dispose()
    {
        socket.Disconnect();
        log.Dispose();
        stage.Dispose();
    }

    /// <summary>
    /// A message is taken if its previous number equals the stored one, as with 42 and 43, and its
    /// own number is then stored. Without a previous number its own must match, so 40 is refused at
    /// 42; with no number at all it is taken and 42 stays. At -9999 the message that names 8 as its
    /// predecessor is taken too.
    /// </summary>
    [Theory]
    [InlineData(42, """{"_status":{"action_code":1014,"previous_transaction_id":42,"transaction_id":43}}""", "1014", 43)]
    [InlineData(42, """{"battle":{"_status":{}},"_status":{"transaction_id":42,"action_code":1014}}""", "1014", 42)]
    [InlineData(42, """{"_status":{"action_code":1014,"transaction_id":40}}""", "", 42)]
    [InlineData(42, """{"_status":{"action_code":1014,"previous_transaction_id":41,"transaction_id":42}}""", "", 42)]
    [InlineData(42, """{"_status":{"action_code":1014}}""", "1014", 42)]
    [InlineData(-9999, """{"_status":{"action_code":1014,"previous_transaction_id":8,"transaction_id":9}}""", "1014", 9)]
    [InlineData(42, """{"_status":{"action_code":96,"previous_transaction_id":42,"transaction_id":99},"interval":5}""", "", 42)]
    [InlineData(42, """{"_status":{"action_code":"perhaps","previous_transaction_id":42,"transaction_id":43}}""", "", 42)]
    [InlineData(42, """{"_status":null}""", "", 42)]
    [InlineData(42, """{"client_status":0}""", "", 42)]
    [InlineData(42, "null", "", 42)]
    public void A_message_is_taken_only_after_the_one_before_it(int stored, string payload, string expected, int storedAfter)
    {
        BattleConnectManager.SetTransactionId(stored);
        Say(payload);
        stage.Jump(0);
        Assert.Equal(expected, string.Concat(taken));
        Assert.Equal(storedAfter, BattleConnectManager.TransactionId);

        // Whatever the first message was, a fitting one after it must still get through, so a
        // refused or unreadable payload may not block the channel.
        taken.Clear();
        BattleConnectManager.SetTransactionId(7);
        Say("""{"_status":{"action_code":1015,"previous_transaction_id":7}}""");
        stage.Jump(0);
        Assert.Equal(["1015"], taken);
    }

    [Fact]
    public void A_resumed_battle_hears_its_history_first_and_then_what_came_meanwhile()
    {
        // After code 1091 the channel holds back what arrives on the wire. The history is added
        // directly, past the wire, and must come out ahead of 1003 and 1004, although those were
        // received earlier.
        Say("""{"_status":{"action_code":1091},"players":{}}""");
        Say("""{"_status":{"action_code":1003}}""");
        stage.Jump(0);
        Say("""{"_status":{"action_code":1004}}""");
        channel.AddReceiveMassge(RelayMessage.Create("""{"payload":{"_status":{"action_code":1001}}}"""));
        channel.AddReceiveMassge(RelayMessage.Create("""{"payload":{"_status":{"action_code":1002}}}"""));
        Assert.Empty(taken);
        channel.UnlockMessage();
        stage.Jump(0);
        Assert.Equal(["1001", "1002", "1003", "1004"], taken);
    }

    [Fact]
    public void The_time_for_a_choice_counts_from_its_message_also_after_the_clock_was_set()
    {
        foreach (var hour in new[] { 12, 9, 15 })
        {
            var time = new DateTime(2030, 1, 2, hour, 0, 0);
            Say($$"""{"_status":{"action_code":1027,"transaction_id":{{BattleConnectManager.TransactionId}}},"server_timestamp":"{{time:s}}"}""");
            stage.Jump(0);
            Assert.InRange(PlayTimeCountdown.WholeSecondsUntil(time.AddSeconds(20)), 19, 20);
        }
    }

    /// <summary>
    /// The payload is inserted as raw JSON without quotes, so the text null becomes a JSON null.
    /// The topic must be the one that the channel was created with.
    /// </summary>
    private void Say(string payload) => wire.Say($$"""{"topic":"rooms:9","event":"receive_message","ref":null,"payload":{{payload}}}""");
}
