using Brannock.Network.WebSocket;
using Brannock.Relay;
using Brannock.Serialization;
using Engine;
using Game.Events;
using Newtonsoft.Json.Linq;
using Requests;

namespace Game.Battle;

/// <summary>
/// The channel of a battle room. It sees that no message is missing, handles what concerns the room and the players itself, and passes the steps
/// of the battle on. All of it happens on the main thread.
/// </summary>
public sealed class BattleWebSocketChannel : WebSocketChannelBase
{
    public const string CHANNEL_ID = "battle";

    private readonly Queue<RelayMessage> history = new();
    private readonly Queue<RelayMessage> lockWaitMessageQueue = new();
    private BattlePlayerController players = new();
    private IChannelMessageHandler? messageHandler;
    private bool lockReciveMessage;

    public delegate void PlayerEnterEventHandler(ReceiveBaseData data);

    public delegate void PlayerJoinEventHandler(JoinRoomReceiveData data);

    public delegate void PlayerGameStartEventHandler(GameStartReceiveData data);

    public delegate void ReturnWaitJoinEventHandler(ReturnWaitJoinReceiveData data);

    public delegate void WatchingConnectedHandler();

    /// <summary>Raised for everything that may tell the player their number in the battle.</summary>
    public event PlayerEnterEventHandler? OnRoomJoin;

    public event PlayerJoinEventHandler? OnJoinWait;

    public event PlayerJoinEventHandler? OnJoinReady;

    /// <summary>The players choose their decks.</summary>
    public event PlayerGameStartEventHandler? OnDeckSelectWait;

    /// <summary>The battle begins.</summary>
    public event PlayerGameStartEventHandler? OnDeckSelectReady;

    public event ReturnWaitJoinEventHandler? OnGuestQuit;

    /// <summary>The server does not let the player into the room, or never answers.</summary>
    public event Action? OnJoinRefused;

    /// <summary>Tells each listener once.</summary>
    public event WatchingConnectedHandler? OnWatchingConnected;

    /// <summary>Known from the start of the battle on.</summary>
    public BattlePlayerController Players => players;

    /// <summary>Decides who plays the steps. Those that come earlier are lost.</summary>
    public void SetChannelMessageHandler(IChannelMessageHandler handler) => messageHandler = handler;

    /// <summary>Goes through <see cref="BattleRequests"/>, which knows when something may be sent.</summary>
    public void Push(SendBaseData record)
    {
        if (record.ActionCode == ActionCode._TBD)
            Log.Error("[BattleChannel]: Cannot send message. Action Code is TBD!");
        else
            PushAsync(record);
    }

    /// <summary>Takes a message as if it had just come. While a battle is being resumed, this is how its history is told.</summary>
    public override void AddReceiveMassge(RelayMessage message)
    {
        if (lockReciveMessage)
            history.Enqueue(message);
        else
            base.AddReceiveMassge(message);
    }

    /// <summary>Plays the history of a resumed battle, and then what has come since the battle was announced.</summary>
    public void UnlockMessage()
    {
        // At once: what the connection brings meanwhile waits behind it.
        lockReciveMessage = false;
        RelayMessage[] waiting = [.. history, .. lockWaitMessageQueue];
        history.Clear();
        lockWaitMessageQueue.Clear();
        foreach (var message in waiting)
        {
            try
            {
                Hear(message, isLive: false);
            }
            catch (Exception error)
            {
                Log.Failure("Message of a resumed battle", error);
            }
        }
    }

    public void AllRemoveEventHandler()
    {
        OnRoomJoin = null;
        OnJoinWait = null;
        OnJoinReady = null;
        OnDeckSelectWait = null;
        OnDeckSelectReady = null;
        OnGuestQuit = null;
        OnJoinRefused = null;
    }

    /// <summary>Goes on with the battle that is on the screen after the connection was made anew.</summary>
    public void LiteReconnectInitialized()
    {
        if (BattleManager.Instance is { } battle)
            SetChannelMessageHandler(new BattleChannelMessageHandler(battle, true, true));
    }

    // A join that had no answer is not repeated, so it ends as a refused one does.
    protected override void OnChannelJoinError(bool isTimeOut, RelayReply reply) =>
        WebSocketMessageDispatcher.Add(_ => OnJoinRefused?.Invoke(), RelayMessage.Create("{}"));

    protected override void OnChannelMessage(RelayMessage message)
    {
        if (lockReciveMessage)
        {
            lockWaitMessageQueue.Enqueue(message);
            return;
        }

        Hear(message, isLive: true);
    }

    /// <summary>
    /// The time for a choice counts from the server's stamp on its step, and the machine's clock may have been set since the step before. What has waited
    /// for the battle to load has used some of its time already.
    /// </summary>
    private static void SetClock(RelayMessage message)
    {
        if (message.TryDeserializePayload<SimpleReceiveData>(out var record) && record is { ServerTimestamp: var time } && time != default)
            GameEngine.TimestampTimer.SetTimestamp(time);
    }

    /// <summary>Reads no further than the status, whatever else the message holds.</summary>
    private static HandleStatus? ReadStatus(RelayMessage message)
    {
        try
        {
            using var reader = message.GetPayloadJsonReader();
            if (reader is null || !ReadJsonUtl.ReadUntil(reader, "_status"))
                Log.Error("[BatttleWebSocketChannel]: _statusのJsonプロパティを見つけられません");
            else if (JsonDataReader.Deserialize<HandleStatus>(reader) is { } status)
                return status;
            else
                Log.Error("[BatttleWebSocketChannel]: _status読み込みエラー：変数型をHandleStatusに変換出来ません　");
        }
        catch (Exception error)
        {
            Log.Error("[BatttleWebSocketChannel]: メッセージのJsonを読み込む時エラー", error);
        }

        return null;
    }

    /// <summary>Whether no message is missing before this one; if one is, the battle has to be built anew.</summary>
    private static bool IsNext(HandleStatus status)
    {
        if (BattleConnectManager.IsWatching)
            return true;
        var saved = BattleConnectManager.TransactionId;
        if (saved == BattleConnectManager.NoTransaction || (status.PreviousTransactionId ?? status.TransactionId) is not { } expected)
        {
            Log.Info("[BatttleWebSocketChannel]: validateTransaction TransactionId Not validate");
            return true;
        }

        var (name, text) = status.PreviousTransactionId is null ? ("TransactionId", $"TransactionId={expected}") : ("PreviousTransactionId", $"PreviousTransactionId{expected}");
        if (expected == saved)
        {
            Log.Info($"[BatttleWebSocketChannel]: validateTransaction {name} OK");
            return true;
        }

        Log.Error($"[BatttleWebSocketChannel]: validateTransaction {name} NG");
        Log.Error($"[BatttleWebSocketChannel]: save={saved}, {text}");
        BattleConnectManager.RequestRefresh((int)status.ActionCode, true);
        return false;
    }

    /// <summary>Hands a message over as a record; answers false when it has none.</summary>
    private static bool Take<T>(RelayMessage message, Action<T> handle)
        where T : IJsonSerialize, new()
    {
        if (!message.TryDeserializePayload<T>(out var record) || record is null)
            return false;
        handle(record);
        return true;
    }

    private static void OnEmote(EmoteReceiveData data)
    {
        if (GameDatabase.PlayerSettings.VisibleEmote)
            BattleManager.Instance?.BattleArea.GetPlayerArea(data.ActionUserId)?.Emote.ShowMessage(data.EmoteId);
    }

    private void Hear(RelayMessage message, bool isLive)
    {
        if (ReadStatus(message) is not { } status)
        {
            Log.Error("[BatttleWebSocketChannel]: エラー：　サーバのメッセージには’_status’というプロパティが入っていない");
            return;
        }

        if (!IsNext(status))
        {
            Log.Error("[BatttleWebSocketChannel]: エラー：　TransactionIdが一致しない");
            return;
        }

        // Heartbeats run beside the chain of messages.
        if (status is { TransactionId: { } id, ActionCode: not ActionCode.CheckHeartbeat })
        {
            BattleConnectManager.SetTransactionId(id);
            if (isLive)
                SetClock(message);
            Log.Info($"[BatttleWebSocketChannel]: Save transaction id = {id}");
        }

        if (IsHandledHere(status.ActionCode, message))
            return;
        BattleConnectManager.Watching.SuccessReconnect();
        BattleManager.Instance?.WaitStatus?.RemoveStatus(WaitState.WaitWacthing);
        messageHandler?.OnMessageReceived(status.ActionCode, message);
    }

    /// <summary>Deals with what concerns the room, the players and the connection; answers false for the steps of the battle.</summary>
    private bool IsHandledHere(ActionCode code, RelayMessage message)
    {
        switch (code)
        {
            case ActionCode.GameStart:
                return Take<GameStartReceiveData>(message, OnGameStart);
            case ActionCode.BattleReady:
            case ActionCode.PlacingStart:
                return Take<BattleReadyReceiveData>(message, OnBattleReady) && !players.IsAllPlayersBattleReady();
            case ActionCode.CheckHeartbeat:
                return Take<CheckHartbeatReceiveData>(message, OnHeartbeat);
            case ActionCode.Disconnect:
                GameLog.Output("disconnect!!!");
                Take<PlayerDisconnectReceiveData>(message, OnPlayerConnection);
                return true;
            case ActionCode.Emote:
                return Take<EmoteReceiveData>(message, OnEmote);
            case ActionCode.RoomWait:
                return Take<JoinRoomReceiveData>(message, OnRoomWait);
            case ActionCode.Reconnect:
                return Take<ReconnectStartReceiveData>(message, data => OnReconnect(data, message));
            case ActionCode.ReturnRoomJoin:
                return Take<ReturnWaitJoinReceiveData>(message, data => OnGuestQuit?.Invoke(data));
            case ActionCode.WatchingInitialResponse:
                GameLog.Output("観戦接続初期化完了");
                return true;
            case ActionCode.WatchingConnect:
                OnWatchingReady();
                return true;
            case ActionCode.WatchingPending:
                GameLog.Output("観戦 データ待ち");
                return BattleManager.Instance is not { } battle || Take<WathingPendingReceiveData>(message, data => battle.WaitWatching(data.WaitMilliseconds));
            case ActionCode.ParamError:
            case ActionCode.RelaySendError:
            case ActionCode.RequestRerendering:
                OnServerError(code, message);
                return true;
            case ActionCode.UnexpectedError:
                BattleDialogs.Error("Error/connect_error_title", BattleDialogs.ConnectErrorText((int)code));
                return true;
            case ActionCode.RoomDataLost:
                BattleDialogs.Error(
                    "Battle/Battle_watching_end_handle_title", Localization.Get("Battle/Battle_watching_end_handle_desc"), Localization.Get("Common/common_133"), BattleManager.DebugLeave);
                return true;
            case ActionCode.UnderMaintenance:
                BattleDialogs.Error("Error/maintenance_title", Localization.Get("Error/maintenance_open_end"));
                return true;
            default:
                return false;
        }
    }

    private void OnGameStart(GameStartReceiveData data)
    {
        if (data.ClientStatus == ClientStatus.Waiting)
        {
            OnRoomJoin?.Invoke(data);
            OnDeckSelectWait?.Invoke(data);
            return;
        }

        // The server may say it twice.
        if (BattleManager.Instance is not null)
            return;
        OnDeckSelectReady?.Invoke(data);
        var records = CreatePlayers(data.Players, data.ServerTimestamp);
        GameEngine.Instance?.StateManager?.ReceiveEvent(new GameStartEventData(records, data.Battle, data.Profile, GameEvents.GAME_START));
    }

    private void OnReconnect(ReconnectStartReceiveData data, RelayMessage message)
    {
        if (BattleManager.Instance is { IsLoaded: true } battle)
        {
            battle.Players.PlayerById(data.ActionUserId)?.SetOnline(true);
            return;
        }

        OnRoomJoin?.Invoke(data);
        var records = CreatePlayers(data.Players, data.ServerTimestamp);
        lockReciveMessage = true;
        var told = JsonMapper.Parse(message.RawJson!)["payload"]?["last_response"] as JArray;
        GameEngine.Instance?.StateManager?.ReceiveEvent(new ReconnectGameStartEventData(records, data.Battle, data.Profile, told));
    }

    private PlayerRequestData[] CreatePlayers(Dictionary<string, PlayerRequestData?>? data, DateTime serverTime)
    {
        PlayerRequestData[] records = [.. data?.Values.OfType<PlayerRequestData>() ?? []];
        var own = BattleConnectManager.IsWatching ? BattleConnectManager.Watching.TargetOpenId : GameDatabase.Player.OpenID;
        players = new BattlePlayerController();
        foreach (var record in records)
        {
            var openId = record.PlayerOpenId ?? "";
            players.AddPlayer(openId == own ? new HumanBattlePlayer(record.PlayerBattleId, openId) : new NetworkBattlePlayer(record.PlayerBattleId, openId));
        }

        GameEngine.TimestampTimer.SetTimestamp(serverTime);
        BattleConnectManager.HideScreenMask();
        return records;
    }

    private void OnBattleReady(BattleReadyReceiveData data)
    {
        players.PlayerById(data.ActionUserId)?.SetReadyForBattle(true);
        if (data.ClientStatus == ClientStatus.Waiting && BattleConnectManager.IsWatching)
            RequestBuilder.Battle?.SimpleMessage(ActionCode.WatchingNextResponse, true, false);
    }

    private void OnHeartbeat(CheckHartbeatReceiveData data)
    {
        if (BattleConnectManager.IsWatching)
            return;
        foreach (var player in players.All())
        {
            if (data.PlayerOnline?.TryGetValue(player.Key, out var online) == true)
                player.SetOnline(online);
        }

        if (players.IsSelf(data.ActionUserId))
            BattleManager.Instance?.StartHeartbeat(data.Interval);
    }

    private void OnPlayerConnection(PlayerDisconnectReceiveData data)
    {
        if (BattleManager.Instance is { Watching.IsWatching: false } battle)
            battle.Players.PlayerById(data.ActionUserId)?.SetOnline(data.ClientStatus == ClientStatus.Ready);
    }

    private void OnRoomWait(JoinRoomReceiveData data)
    {
        OnRoomJoin?.Invoke(data);
        if (data.ClientStatus == ClientStatus.Waiting)
            OnJoinWait?.Invoke(data);
        else
            OnJoinReady?.Invoke(data);
    }

    private void OnWatchingReady()
    {
        GameLog.Output("観戦接続完了");
        if (BattleManager.Instance is { } battle)
        {
            GameLog.Output("観戦接続初期化完了 再接続");

            // A step that still plays asks for the next one at its end; the next one would cut it short.
            if (battle.CurrentStep is not { IsEnd: false })
                RequestBuilder.Battle?.SimpleMessage(ActionCode.WatchingNextResponse, true, true);
            return;
        }

        var listeners = OnWatchingConnected;
        OnWatchingConnected = null;
        listeners?.Invoke();
    }

    private void OnServerError(ActionCode code, RelayMessage message)
    {
        if (code == ActionCode.ParamError)
            GameLog.Output($"エラーハンドリング{(int)code}");
        var isOwn = true;
        if (!Take<SimpleReceiveData>(message, data => isOwn = players.IsSelf(data.ActionUserId)))
            GameLog.ErrorOutput($"SimpleReceiveDataでデシリアライズできませんでした。 ActionCode={(int)code}");
        if (isOwn)
            BattleConnectManager.RequestRefresh((int)code, true);
        else
            GameLog.Output($"他プレイヤーのエラーハンドリング。 ActionCode={(int)code}");
    }
}
