using Brannock.Network;
using Engine;
using Game.Battle;
using Requests;
using Requests.Http;

/// <summary>Takes the player into somebody else's battle as a spectator, while it is fought or from its recording.</summary>
public sealed class WatchingConnect
{
    private const int BattleIsGone = 710001;

    private string path = "";
    private object request = new();
    private bool isReconnecting;

    /// <summary>Also true for a replay.</summary>
    public bool IsWatching { get; internal set; }

    public bool IsReplay { get; private set; }

    /// <summary>The player whose side is shown as the own.</summary>
    public string TargetOpenId { get; internal set; } = "";

    public void Connect(long roomId, string targetOpenId, BattleType battleType, Action? connectFaildCallback)
    {
        GameLog.Output("観戦 接続開始");
        (path, request) = (GameUrlBuilder.Room.Watch(), new WatchingStartSendData(roomId, targetOpenId));
        Start(targetOpenId, battleType, false, connectFaildCallback);
    }

    public void ConnectReplay(int replayId, string targetOpenId, BattleType battleType, Action? connectFaildCallback)
    {
        GameLog.Output("リプレイ 接続開始");
        (path, request) = (GameUrlBuilder.Room.Replay(), new ReplayStartSendData(replayId, targetOpenId));
        Start(targetOpenId, battleType, true, connectFaildCallback);
    }

    /// <summary>The connection is being made anew.</summary>
    public void Reconnect()
    {
        isReconnecting = true;
        GameLog.Output("観戦再接続開始");
    }

    /// <summary>A step of the battle has come.</summary>
    public void SuccessReconnect()
    {
        if (isReconnecting)
            GameLog.Output("観戦再接続成功");
        isReconnecting = false;
    }

    /// <summary>One silent try to connect again with a new ticket; the channel stays the same.</summary>
    /// <param name="connecting">The socket has been told to connect.</param>
    /// <param name="gone">The battle can no longer be watched.</param>
    /// <param name="retry">This try has failed.</param>
    public void LiteReconnect(Action connecting, Action gone, Action retry) => NetworkManager.HttpPostJson(path, new HttpSendData<object>(0, request).ToJson(), response =>
    {
        // The battle may have been left meanwhile.
        if (BattleConnectManager.Watching != this)
            return;
        response.TryDeserializeJson<HttpReceiveData<WatchingStartReceiveData>>(out var answer);
        if (answer is { Result: BattleIsGone })
        {
            gone();
        }
        else if (answer is { Result: 0, Payload: { } ticket })
        {
            BattleConnectManager.SetRoomData(ConnectData(ticket, BattleConnectManager.BattleType));
            TakeSeat(ticket);
            NetworkManager.WebSocketServer?.Connect(ticket.Token, ticket.Url);
            connecting();
        }
        else
        {
            retry();
        }
    });

    /// <summary>The same for a replay, which is asked for again as it was at first.</summary>
    public void ReplayLiteReconnect(Action connecting, Action gone, Action retry) => LiteReconnect(connecting, gone, retry);

    internal static void TellBattleIsGone(Action? then) =>
        BattleDialogs.Notice("Watching/Watching_Not_Battle_Title", Localization.Get("Watching/Watching_Not_Battle_Desc"), then);

    private static BattleConnectData ConnectData(RoomTicket ticket, BattleType battleType) =>
        new(ticket.RoomId, ticket.Token, battleType, ticket.Url) { TopicId = BattleConnectData.WatcherTopic };

    private static void TakeSeat(WatchingStartReceiveData ticket) =>
        RequestBuilder.SetBattleRequestBuilder(new BattleRequests(BattleConnectManager.Channel!, ticket.UserId, ticket.RoomId));

    private void Start(string targetOpenId, BattleType battleType, bool isReplay, Action? onFailure)
    {
        var isGone = false;
        new ApiCall(path, request)
        {
            IsMasked = true,
            Takes = code => isGone = code == BattleIsGone,
            OnFailure = () => (isGone ? () => TellBattleIsGone(onFailure) : onFailure)?.Invoke(),
        }.Send<WatchingStartReceiveData>(ticket =>
        {
            // Not before now: after a refusal the player's next battle would count as watched.
            (IsWatching, IsReplay, TargetOpenId) = (true, isReplay, targetOpenId);
            BattleConnectManager.Connect(ConnectData(ticket, battleType), () => BattleConnectManager.Channel!.OnWatchingConnected += () =>
            {
                TakeSeat(ticket);
                RequestBuilder.Battle!.SimpleMessage(ActionCode.WatchingInitialResponse, false, false);
            }, true);
        });
    }
}
