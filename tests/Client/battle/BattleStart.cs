/*
 * Sets up a BattleManager when the game reports that a battle starts, and attaches the channel's
 * message handler to it. A new battle just tells the server that it is ready; a resumed one is
 * initialised here and fed its history, before the messages that came meanwhile are released.
 */
using Brannock.Relay;
using Brannock.Serialization;
using Brannock.StateManagement;
using Engine;
using Game.Battle;
using Game.Events;
using Game.States;
using Newtonsoft.Json.Linq;
using Requests;
using Xunit;

namespace Client.Tests;

/// <summary>Does what the game does when a battle begins: loads it, and says so.</summary>
internal sealed class BattleStart : GameStateBase
{
    public override void OnEvent(StateEventData eventData)
    {
        var start = (GameStartEventData)eventData;
        var resumed = start as ReconnectGameStartEventData;
        var channel = BattleConnectManager.Channel!;
        var battle = new SceneObject("Battle").AddComponent<BattleManager>();
        battle.SetupPlayers(channel.Players);
        Assert.Equal([true, false], channel.Players.All().Select(player => player.IsHuman));
        channel.SetChannelMessageHandler(new BattleChannelMessageHandler(battle, true, resumed is not null));
        if (resumed is null)
        {
            RequestBuilder.Battle!.BattleReady();
            return;
        }

        battle.InitializeBattle("", false);
        foreach (var player in channel.Players.All())
            player.SetReadyForBattle(true);
        // The battle stays locked while the history goes in; the last entry is marked so that it
        // carries the unlock.
        battle.Lock();
        resumed.ReceiveHistoryData!.Last!["is_unlock"] = true;
        foreach (var message in resumed.ReceiveHistoryData)
            channel.AddReceiveMassge(RelayMessage.Create(JsonMapper.ToText(new JObject { ["payload"] = message })));
        channel.UnlockMessage();
    }
}
