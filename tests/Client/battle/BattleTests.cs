using Brannock.Network;
using Brannock.StateManagement;
using Engine;
using Game.Battle;
using Game.Events;
using Game.States;
using Newtonsoft.Json.Linq;
using Requests;
using Server.Battle;
using Xunit;

namespace Client.Tests;

/// <summary>Whole battles against the real server, which checks every answer.</summary>
public sealed class BattleTests : IDisposable
{
    private readonly OnlineGame game = new();

    public BattleTests()
    {
        game.Start();
        new SceneObject("Connection").AddComponent<BattleConnectManager>();
        var template = SceneObject.CreateTemplate("Menu");
        var flow = new SceneObject("Flow").AddComponent<GameStateMachine>();
        flow.States.Add(template.AddComponent<BattleStart>());
        flow.Initialize(null);
        flow.SetStartState(new StateTransition("Menu", null, true));
        GameEngine.Instance!.StateManager = flow;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_step_is_answered_once_with_its_own_code()
    {
        var battle = new ScriptedBattle([
            Step(1001, "PlacingStep", 3),
            new BattleMessage(3, "PlacingStep", Line(3)),
            Step(1006, "InvokePlacingStep", 6),
            Step(1005, "InvokeCardOpenStep", 8),
            Step(1007, "VanishMagicCardStep", 9),
            Step(1004, "InvokeRankupStep", 7),
            Step(1027, "SelectActionStep", 13),
            Step(1012, "TargetSkillStep", 11),
            Step(1013, "InvokeSkillStep", 12),
            new BattleMessage(12, "InvokeSkillStep", Line(12)),
            Step(1016, "SkillEndCheckStep", 16),
            Step(1003, "SendCemeteryStep", 5),
            Step(1015, "DialogueStep", 15),
            Step(1014, "TurnEndStep", 19),
            Step(91, "BattleResultStep", 91),
        ]);
        var room = game.Server.OpenRoom(GameDatabase.Player.OpenID, battle);
        Enter(room.RoomId, room.Token);
        game.Stage.Await(() => battle.IsOver);

        int[] all = [1001, 3, 1006, 1005, 1007, 1004, 1027, 1012, 1013, 12, 1016, 1003, 1015, 1014, 91];
        Assert.Equal(all, ToldLines());
        AssertServerIsContent();

        Leave();
        BattleConnectManager.Watching!.IsWatching = true;
        BattleConnectManager.Watching.TargetOpenId = GameDatabase.Player.OpenID;
        Enter(room.RoomId, game.Server.Watch(GameDatabase.Player.OpenID, room.RoomId));
        game.Stage.Await(() => ToldLines().Count == all.Length);
        Assert.Equal(all, ToldLines());
        AssertServerIsContent();
    }

    [Fact]
    public void After_a_lost_message_the_battle_is_resumed_where_it_stood()
    {
        var battle = new ScriptedBattle([
            Step(1001, "PlacingStep", 3),
            Step(1006, "InvokePlacingStep", 6),
            new BattleMessage(12, "InvokeCardOpenStep", Line(12)) { IsAfterGap = true },
            Step(1005, "InvokeCardOpenStep", 8),
            Step(1014, "TurnEndStep", 19),
            Step(91, "BattleResultStep", 91),
        ]);
        var room = game.Server.OpenRoom(GameDatabase.Player.OpenID, battle);
        Enter(room.RoomId, room.Token);
        game.Stage.Await(() => game.Dialogs.Any());
        Assert.Equal([1001, 1006], ToldLines());
        Assert.Single(NetworkManager.WebSocketServer!.GetLogMessage(), line => line.Contains("\"action_code\":90,"));
        Assert.Single(game.Dialogs);
        game.Stage.Await(() => !NetworkManager.WebSocketServer.IsConnected);
        Assert.Equal(BattleConnectManager.NoTransaction, BattleConnectManager.TransactionId);

        Leave();
        Enter(room.RoomId, room.Token);
        game.Stage.Await(() => battle.IsOver);
        Assert.Equal([1005, 1014, 91], ToldLines());
        AssertServerIsContent();
    }

    private static BattleMessage Step(int code, string name, int answer) => new(code, name, Line(code)) { Answer = answer };

    /// <summary>Every message leaves a line in the battle's log, which shows that it was taken.</summary>
    private static object Line(int code) => new { battle_history = new[] { new { index = code, message = new { ja = "行" } } } };

    private static List<int> ToldLines() => BattleManager.Instance?.BattleLog.LogList.Select(line => line.Index).ToList() ?? [];

    private void Enter(long roomId, string token)
    {
        BattleConnectManager.Connect(new BattleConnectData(roomId, token, BattleType.Free, game.SocketAddress) { TopicId = BattleConnectManager.IsWatching ? "watcher" : "rooms" }, ChooseDeck, true);

        void ChooseDeck()
        {
            var channel = BattleConnectManager.Channel!;
            channel.OnDeckSelectWait += _ => RequestBuilder.Battle!.SelectDeck(1, JoinAllow.OK);
            channel.OnWatchingConnected += () =>
            {
                RequestBuilder.SetBattleRequestBuilder(new BattleRequests(channel, 1, roomId));
                RequestBuilder.Battle!.SimpleMessage(ActionCode.WatchingInitialResponse, false, false);
            };
        }
    }

    private void Leave()
    {
        BattleManager.Instance!.SceneObject.Destroy();
        BattleConnectManager.Leave();
        game.Stage.Await(() => !NetworkManager.WebSocketServer!.IsConnected);
    }

    private void AssertServerIsContent() => Assert.DoesNotContain(game.ServerLog, line => line.StartsWith("Room"));
}
