/*
 * Checks which answers BattleRequests sends at once, keeps for later or drops. The constructor
 * opens a socket over a FakeWire, joins a channel and empties the wire, so that Sent starts from
 * nothing. Each test then calls the request methods while the wire is open or closed and compares
 * what has left, written as "code for transaction number". The number comes from
 * BattleConnectManager, which holds it statically, so it must be set before the call that is to
 * carry it.
 */
using Brannock.Network.WebSocket;
using Brannock.Relay;
using Engine;
using Game.Battle;
using Requests;
using Xunit;

namespace Client.Tests;

/// <summary>What becomes of an answer while the connection is gone, and of one that only watches.</summary>
public sealed class BattleRequestsTests : IWebsocketFactory, IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly Socket socket;
    private readonly BattleRequests requests;
    private FakeWire wire = null!;

    public BattleRequestsTests()
    {
        new SceneObject("Connection").AddComponent<BattleConnectManager>();
        new SceneObject("Battle").AddComponent<BattleManager>().Watching = new SceneObject("Watching").AddComponent<BattleWatchingController>();
        socket = new Socket(this);
        Open();
        var channel = WebSocketChannelBase.Create<BattleWebSocketChannel>("rooms:9", socket);
        channel.JoinAsync(null);
        requests = new BattleRequests(channel, 1, 9);
        RequestBuilder.SetBattleRequestBuilder(requests);
        Sent();
    }

    public IWebsocket Build(WebsocketConfiguration config) => wire = new FakeWire(config);

    public void Dispose()
    {
        socket.Disconnect();
        stage.Dispose();
    }

    [Fact]
    public void Without_a_connection_one_answer_is_kept_for_each_message()
    {
        BattleConnectManager.SetTransactionId(42);
        requests.TurnEndStepComplete(ActionCode.TurnEndEffectComplete);
        requests.Emote(3);
        requests.SimpleMessage(ActionCode._TBD, true, true);
        Assert.Equal(["19 for 42", "131 for 42"], Sent());

        wire.Close();
        // Giving up is not kept while the wire is closed. For 42 the first step answer, 15, stays
        // and the later 12 is dropped; for 43 a new 12 is kept. Reopening alone sends nothing, and
        // the second recovery call finds nothing left to send.
        requests.Giveup();
        requests.DialogueStepComplete(ActionCode.DialogueComplete);
        requests.InvokeSkillComplete(ActionCode.SkillEffectComplete);
        BattleConnectManager.SetTransactionId(43);
        requests.InvokeSkillComplete(ActionCode.SkillEffectComplete);
        Open();
        Assert.Empty(Sent());
        requests.RecoveryStackSendData();
        requests.RecoveryStackSendData();
        Assert.Equal(["15 for 42", "12 for 43"], Sent());
    }

    [Fact]
    public void Who_watches_asks_for_the_next_message_instead_but_not_in_a_pause()
    {
        BattleConnectManager.Watching!.IsWatching = true;
        BattleConnectManager.SetTransactionId(7);
        requests.BattleReady();
        requests.Emote(3);
        Assert.Equal(["102 for 7", "131 for 7"], Sent());

        var watching = BattleManager.Instance!.Watching;
        // A pause holds the requests back, one for each message: the two calls at 7 and the one at
        // 8 become "102 for 7" and "102 for 8" after Unpause.
        watching.Pause();
        requests.TurnEndStepComplete(ActionCode.TurnEndEffectComplete);
        requests.TurnEndStepComplete(ActionCode.TurnEndEffectComplete);
        BattleConnectManager.SetTransactionId(8);
        requests.TurnEndStepComplete(ActionCode.TurnEndEffectComplete);
        Assert.Empty(Sent());
        watching.Unpause();
        Assert.Equal(["102 for 7", "102 for 8"], Sent());

        wire.Close();
        BattleConnectManager.SetTransactionId(9);
        requests.SendSkillTarget(ActionCode.SkillTargetSend, null);
        Open();
        requests.RecoveryStackSendData();
        Assert.Equal(["102 for 9"], Sent());
    }

    /// <summary>
    /// Each connection gets a new wire from Build, so after reopening, Sent reads the new one and
    /// not the closed one.
    /// </summary>
    private void Open()
    {
        socket.ConnectAsync("ws://host/socket", []);
        wire.Config.onOpenCallback(wire);
    }

    /// <summary>The codes of the battle messages that have left since the last call, and which messages they answer.</summary>
    private List<string> Sent()
    {
        var sent = new List<string>();
        while (wire.Next("\"action_code\"") is { Length: > 0 } frame)
        {
            var payload = Newtonsoft.Json.Linq.JObject.Parse(frame)["payload"]!;
            sent.Add($"{payload["action_code"]} for {payload["transaction_id"]}");
        }

        return sent;
    }
}
