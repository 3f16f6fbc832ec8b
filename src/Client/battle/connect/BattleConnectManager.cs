using Brannock.Network;
using Brannock.ScreenManagement;
using Engine;
using Game.Battle;
using Requests;

/// <summary>The game's connection to a battle: one room at a time.</summary>
public sealed class BattleConnectManager : SingletonComponent<BattleConnectManager>
{
    public const int NoTransaction = -9999;

    private static Timer? refresh;

    private int transactionId = NoTransaction;
    private WatchingConnect watching = new();
    private BattleWebSocketChannel? channel;
    private long roomId;
    private IMaskLock? maskLock;

    /// <summary>The last battle message that was taken from the server.</summary>
    public static int TransactionId => Instance?.transactionId ?? NoTransaction;

    /// <summary>Stays until the next battle.</summary>
    public static BattleType BattleType { get; private set; } = BattleType.None;

    /// <summary>Whether the server plays the other side.</summary>
    public static bool IsSolo => BattleType is BattleType.Story or BattleType.Tutorial or BattleType.Practice or BattleType.Checkrunar or BattleType.Free;

    public static WatchingConnect? Watching => Instance?.watching;

    public static bool IsWatching => Instance is { watching.IsWatching: true };

    /// <summary>Stays until the next battle.</summary>
    public static BattleWebSocketChannel? Channel => Instance?.channel;

    public static void SetTransactionId(int newId)
    {
        if (Instance is { } manager)
            manager.transactionId = newId;
    }

    /// <summary>Goes into a room.</summary>
    /// <param name="data">The room.</param>
    /// <param name="callback">Called once there is a channel.</param>
    /// <param name="showMask">Whether the player has to wait.</param>
    public static void Connect(BattleConnectData data, Action? callback, bool showMask)
    {
        if (Instance is not { } manager || NetworkManager.WebSocketServer is not { } server || NetworkManager.WebSocketServerEvents is not { } events)
            return;
        if (showMask)
            ShowScreenMask();
        manager.roomId = data.RoomId;
        events.AllRemoveEventListener();
        server.Connect(data.Token, data.Url);
        events.OnConnected += () =>
        {
            manager.CreateChannel();
            callback?.Invoke();
        };
        events.OnDisconnected += (_, _) =>
        {
            Leave();
            RequestRefresh(99, false);
        };
        events.OnErrorReceived += message =>
        {
            Log.Error($"[BattleConnectManager]: errorReceived {message}");
            RequestRefresh(98, false);
        };
    }

    public static void ShowScreenMask()
    {
        // A loading screen drops all locks.
        if (Instance is { maskLock: not { IsValid: true } } manager)
            manager.maskLock = UIManager.ShowScreenMask($"Battle_{Stage.Current.Clock.RealTime}");
    }

    public static void HideScreenMask()
    {
        if (Instance is not { } manager)
            return;
        UIManager.HideScreenMask(manager.maskLock);
        manager.maskLock = null;
    }

    /// <summary>Lets the battle be built anew, because something has gone wrong.</summary>
    /// <param name="actionCode">What has gone wrong, for the player to tell.</param>
    /// <param name="isSendRequestDisconnect">Whether the server is told first.</param>
    public static void RequestRefresh(int actionCode, bool isSendRequestDisconnect)
    {
        if (BattleManager.Instance is not { } battle)
        {
            BattleErrors.ShowConnectError($"{actionCode}");
        }
        else if (isSendRequestDisconnect)
        {
            // After one lost message all that follow are out of place.
            if (refresh is { IsRunning: true })
                return;
            RequestBuilder.Battle?.SimpleMessage(ActionCode.RequestDisconnect, false, false);
            refresh = Timer.After(0, () => battle.ConfirmRefresh($"{actionCode}"), battle);
        }
        else
        {
            battle.ConfirmRefresh($"{actionCode}");
        }
    }

    /// <summary>Ends the connection; the next room begins afresh.</summary>
    public static void Leave()
    {
        NetworkManager.WebSocketServerEvents?.AllRemoveEventListener();
        NetworkManager.WebSocketServer?.Shutdown();
        if (Instance is not { } manager)
            return;
        manager.transactionId = NoTransaction;
        manager.watching = new WatchingConnect();
        manager.roomId = 0;
    }

    private void CreateChannel()
    {
        var server = NetworkManager.WebSocketServer!;
        if (server.GetChannel<BattleWebSocketChannel>(BattleWebSocketChannel.CHANNEL_ID) is { } old)
        {
            old.AllRemoveEventHandler();
            server.CloseChannel(BattleWebSocketChannel.CHANNEL_ID);
        }

        var topic = watching.IsWatching ? $"watcher:{GameDatabase.Player.OpenID}" : $"rooms:{roomId}";
        channel = server.CreateAndJoinChannel<BattleWebSocketChannel>(BattleWebSocketChannel.CHANNEL_ID, topic)!;
        channel.OnRoomJoin += TakeOwnNumber;
    }

    /// <summary>The player can speak as soon as he knows his number in this battle.</summary>
    private void TakeOwnNumber(ReceiveBaseData data)
    {
        var number = $"{data.ActionUserId}";
        var openId = data switch
        {
            JoinRoomReceiveData room => room.Players?.GetValueOrDefault(number)?.PlayerOpenId,
            GameStartReceiveData start => start.Players?.GetValueOrDefault(number)?.PlayerOpenId,
            ReconnectStartReceiveData start => start.Players?.GetValueOrDefault(number)?.PlayerOpenId,
            _ => null,
        };
        if (openId != GameDatabase.Player.OpenID)
            return;
        RequestBuilder.SetBattleRequestBuilder(new BattleRequests(channel!, data.ActionUserId, roomId));
        channel!.OnRoomJoin -= TakeOwnNumber;
    }
}
