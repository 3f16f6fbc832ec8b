/*
 * Entering the state starts Prepare, which loads the battle's resources and then each player's
 * deck in turn, before it gives the players, profile and message handler to BattleManager. A
 * resumed battle with a known phase is put back in its position and fed its history; any other
 * reports itself ready. NextState holds the game here until all players are ready, then passes
 * them and the battle data on to the battle state.
 */
using System.Collections;
using Brannock.Relay;
using Brannock.Serialization;
using Brannock.StateManagement;
using Engine;
using Game.Battle;
using Game.Cards;
using Game.Const;
using Newtonsoft.Json.Linq;
using Requests;

namespace Game.States;

/// <summary>Builds both players in the battle's scene and hands the channel to the battle. A resumed battle is then told what it has missed.</summary>
public sealed class BattlePrepareState : GameStateBase
{
    private const double SecondsForFirstStep = 30;

    private BattlePlayerController? playerController;
    private BattleRequestData? battleData;

    /// <summary>
    /// Stays null while playerController is unset, that is, until every deck has loaded. The
    /// transition is made once and kept, so repeated calls return the same one.
    /// </summary>
    public override StateTransition? NextState() => playerController?.IsAllPlayersBattleReady() == true
        ? nextStateTransition ??= new StateTransition(StateConst.BATTLE_STATE, new BattleStateData(playerController.All(), battleData), true)
        : null;

    protected override void OnInitialize(StateData? stateData) => StartTask(Prepare((BattlePrepareStateData)stateData!));

    private static PlayerRequestData? GetPlayerData(PlayerRequestData[] records, int playerId) => Array.Find(records, record => record.PlayerBattleId == playerId);

    private static IEnumerator LoadPlayer(IBattlePlayer player, PlayerRequestData record, BattlePrepareStateData data)
    {
        // The deck arrives through a callback, so Setup has to wait for it. On a reconnect the
        // player is marked ready here, since that path does not call BattleReady.
        Deck? deck = null;
        CardManager.Instance!.LoadPlayerDeck(player.PlayerOpenId, player.PlayerBattleId, player.IsHuman, record.DeckHash?.Cards ?? [], record.DeckHash?.Shields, loaded => deck = loaded);
        yield return Wait.Until(() => deck is not null);
        player.Setup(deck!, record, data.ProfileData?.Players?.GetValueOrDefault(player.Key));
        if (data.IsReconnect)
            player.SetReadyForBattle(true);
    }

    /// <summary>Only the last message of the history is played; the lock keeps those before it from beginning.</summary>
    private static void Replay(JArray? history, BattleManager battle, BattleWebSocketChannel channel)
    {
        JObject[] messages = [.. (history ?? []).OfType<JObject>().Where(IsReplayed)];
        // Matches two messages or more. With A, B and C, the battle is locked and C alone carries
        // is_unlock; a single message needs no lock. The mark must be set before the loop below
        // turns the messages into text.
        if (messages is [_, .., var last])
        {
            battle.Lock();
            last["is_unlock"] = true;
        }

        foreach (var message in messages)
            channel.AddReceiveMassge(RelayMessage.Create(JsonMapper.ToText(new JObject { ["payload"] = message })));
        channel.UnlockMessage();
    }

    /// <summary>
    /// Drops history entries without a whole-number action code in their _status, and disconnects,
    /// so the last entry left is one that can carry the unlock mark.
    /// </summary>
    private static bool IsReplayed(JObject message) =>
        message["_status"] is JObject status && status["action_code"] is { Type: JTokenType.Integer } code && (ActionCode)(int)code != ActionCode.Disconnect;

    private IEnumerator Prepare(BattlePrepareStateData data)
    {
        yield return Game.Instance!.LoadBattleResources();
        var channel = BattleConnectManager.Channel!;
        foreach (var player in channel.Players.All())
            yield return LoadPlayer(player, GetPlayerData(data.PlayerData, player.PlayerBattleId)!, data);

        // Assigned only after the last yield: NextState takes this field as the sign that loading
        // is over, and the rest of the setup runs without a pause.
        playerController = channel.Players;
        battleData = data.BattleData;
        var battle = BattleManager.Instance!;
        battle.SetupPlayers(playerController);
        battle.ProfileData = data.ProfileData ?? new BattleProfileData();
        channel.SetChannelMessageHandler(new BattleChannelMessageHandler(battle, true, data.IsReconnect));
        // A reconnect that lacks battle data or a next phase has no position to restore and takes
        // the other branch, like a new battle.
        if (data is { IsReconnect: true, BattleData: { NextPhase: { } phase } position })
        {
            battle.InitializeBattle(phase, false);
            battle.Reloading(position);
            Replay(data.ReceiveHistoryData, battle, channel);
        }
        else
        {
            // A puzzle or a lesson may begin in any turn.
            if (data.BattleData is { Turn: >= 1 } start)
                battle.SetClock(start);
            RequestBuilder.Battle?.BattleReady();

            // The heartbeat watches the server only from the first step on.
            Timer.After(SecondsForFirstStep, () => BattleConnectManager.RequestRefresh(BattleConnectManager.SocketLost, false), this, realTime: true);
        }
    }
}
