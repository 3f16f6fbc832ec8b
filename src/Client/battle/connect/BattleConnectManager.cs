using Brannock.Network;
using Brannock.ScreenManagement;
using Brannock.Transitions;
using Engine;
using Game.Battle;
using Game.Battle.Connect;
using R3;
using Requests;
using Requests.Http;

/// <summary>
/// The game's one connection to a battle. Its parts get the ticket for a room, each in its own way, and hand it to <see cref="Connect"/>.
/// <see cref="Leave"/> replaces them all, so they are fetched anew for each use.
/// </summary>
public sealed partial class BattleConnectManager : SingletonComponent<BattleConnectManager>
{
    public const int NoTransaction = -9999;

    /// <summary>The server closes the connection so when the account has moved to another device.</summary>
    public const ushort ShutOut = 1008;

    // The error codes that the player is shown.
    public const int SocketLost = 99;
    private const int SocketError = 98;

    /// <summary>The last connection; it is still asked about after it has been left.</summary>
    private BattleConnectData? connectData;
    private BattleWebSocketChannel? channel;
    private Session session = new();
    private IMaskLock? maskLock;

    public static SoloBattleConnect Solo => Current.Solo;

    public static MatchingBattleConnect Matching => Current.Matching;

    public static PrivateBattleConnect Private => Current.Private;

    public static BattleReconnect Reconnect => Current.Reconnect;

    public static WatchingConnect Watching => Current.Watching;

    public static bool IsWatching => Instance is { session.Watching.IsWatching: true };

    public static bool IsLiteReconnecting => Current.LiteReconnect.IsRunning;

    /// <summary>Stays until the next battle.</summary>
    public static BattleType BattleType => Instance?.connectData?.BattleType ?? BattleType.None;

    /// <summary>Whether the server plays the other side.</summary>
    public static bool IsSolo => BattleType is BattleType.Story or BattleType.Tutorial or BattleType.Practice or BattleType.Checkrunar or BattleType.Free;

    /// <summary>Stays until the next battle.</summary>
    public static BattleWebSocketChannel? Channel => Instance?.channel;

    /// <inheritdoc cref="Channel"/>
    public static string? ChannelId => Instance?.connectData?.ChannelId;

    /// <inheritdoc cref="Channel"/>
    public static string? TopicId => Instance?.connectData?.TopicId;

    /// <summary>0 outside of rooms.</summary>
    public static long RoomId => Current.Room?.RoomId ?? 0;

    /// <summary>The last battle message that was taken from the server.</summary>
    public static int TransactionId => Instance?.session.TransactionId ?? NoTransaction;

    private static Session Current => Instance?.session ?? new Session();

    public static void SetTransactionId(int newId) => Current.TransactionId = newId;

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
        manager.connectData = data;
        SetRoomData(data);
        events.AllRemoveEventListener();
        server.Connect(data.Token, data.Url);
        events.OnConnected += () =>
        {
            if (IsLiteReconnecting)
            {
                Current.LiteReconnect.OnSocketConnected();
                return;
            }

            manager.JoinChannel(data);
            callback?.Invoke();
        };
        events.OnDisconnected += (code, reason) =>
        {
            if (code == ShutOut)
                BattleManager.TellShutOut(reason);
            else
                OnConnectionLost(SocketLost);
        };
        events.OnErrorReceived += OnSocketError;
    }

    public static void SetRoomData(BattleConnectData data)
    {
        Current.Room?.Dispose();
        Current.Room = new RoomData(data, Raise);
    }

    /// <summary>Ends the connection and every subscription to its room.</summary>
    public static void Leave()
    {
        NetworkManager.WebSocketServer?.Shutdown();
        BattleManager.Instance?.StopHartbeat();
        HideScreenMask();
        if (Instance is not { } manager)
            return;
        var ended = manager.session;
        manager.session = new Session();
        ended.Dispose();
    }

    /// <summary>Follows one kind of event until the subscription is disposed of or the room is left.</summary>
    public static IDisposable RoomEventListener(RoomEvent eventName, Action callback) => RoomEventListener<ReceiveBaseData>(eventName, _ => callback());

    /// <inheritdoc cref="RoomEventListener(RoomEvent, Action)"/>
    public static IDisposable RoomEventListener<T>(RoomEvent eventName, Action<T?> callback)
        where T : ReceiveBaseData
        => Current.Events.Where(data => data.EventName == eventName).Subscribe(data => callback(data.ReceiveData as T));

    public static void ShowScreenMask()
    {
        // A loading screen drops all locks.
        if (Instance is { maskLock: not { IsValid: true } } manager)
            manager.maskLock = UIManager.ShowScreenMask($"Battle_{Stage.Current.Clock.RealTime}");
    }

    public static void HideScreenMask()
    {
        if (Instance is not { maskLock: { } held } manager)
            return;
        UIManager.HideScreenMask(held);
        manager.maskLock = null;
    }

    /// <summary>Keeps the player from touching anything until the connection ends.</summary>
    public static void LockInput() => Current.InputLock ??= UIManager.Instance?.HoldEventSystem();

    /// <summary>Gives the player's room up. The callback runs whatever the server answers.</summary>
    public static void GiveupRequest(Action? callback) =>
        new ApiCall(GameUrlBuilder.Room.Giveup()) { IsMasked = true, IsQuiet = true, OnFailure = callback }.Send(callback);

    /// <summary>Lets the battle be built anew, because something has gone wrong. Where that cannot be done the game starts anew.</summary>
    /// <param name="actionCode">What has gone wrong, for the player to tell.</param>
    /// <param name="isSendRequestDisconnect">Whether the server is told first.</param>
    public static void RequestRefresh(int actionCode, bool isSendRequestDisconnect)
    {
        // After one lost message all that follow are out of place.
        if (Current.Refresh is { IsRunning: true })
            return;
        if (BattleManager.Instance is not { } battle || BattleType is BattleType.Practice or BattleType.Tutorial || TransitionManager.Instance is { IsTransitioning: true })
        {
            BattleDialogs.LeaveForTitle("Error/connect_error_title", BattleDialogs.ConnectErrorText(actionCode));
        }
        else if (isSendRequestDisconnect)
        {
            RequestBuilder.Battle?.SimpleMessage(ActionCode.RequestDisconnect, false, false);
            Current.Refresh = Timer.After(0, () => battle.ConfirmRefresh($"{actionCode}"), battle);
        }
        else
        {
            battle.ConfirmRefresh($"{actionCode}");
        }
    }

    private static void Raise(RoomEventData data) => Current.Events.OnNext(data);

    private static void OnConnectionLost(int errorCode)
    {
        if (IsWatching && BattleManager.Instance is { IsLoaded: true })
        {
            Current.LiteReconnect.OnSocketLost();
            return;
        }

        // Whoever waits in the room hears of it before the room is left.
        if (BattleManager.Instance is null)
            Raise(new RoomEventData(RoomEvent.Disconnected, null));
        RequestRefresh(errorCode, false);
    }

    private static void OnSocketError(string message)
    {
        Log.Error($"[BattleConnectManager]: errorReceived {message}");
        OnConnectionLost(SocketError);
    }

    private void JoinChannel(BattleConnectData data)
    {
        var server = NetworkManager.WebSocketServer!;
        if (server.GetChannel<BattleWebSocketChannel>(data.ChannelId) is { } old)
        {
            old.AllRemoveEventHandler();
            server.CloseChannel(data.ChannelId);
        }

        var topic = IsWatching ? $"{data.TopicId}:{GameDatabase.Player.OpenID}" : $"{data.TopicId}:{data.RoomId}";
        channel = server.CreateAndJoinChannel<BattleWebSocketChannel>(data.ChannelId, topic)!;
        var joining = session;
        channel.OnJoinRefused += () =>
        {
            if (session == joining)
                OnSocketError("The room has refused the player.");
        };
        session.Room!.Listen(channel);
    }

    /// <summary>All that ends when a room is left.</summary>
    private sealed class Session : IDisposable
    {
        public Session() => LiteReconnect = new LiteReconnect(Watching);

        public SoloBattleConnect Solo { get; } = new();

        public MatchingBattleConnect Matching { get; } = new();

        public PrivateBattleConnect Private { get; } = new();

        public BattleReconnect Reconnect { get; } = new();

        public WatchingConnect Watching { get; } = new();

        public LiteReconnect LiteReconnect { get; }

        public Subject<RoomEventData> Events { get; } = new();

        public RoomData? Room { get; set; }

        public int TransactionId { get; set; } = NoTransaction;

        public IDisposable? InputLock { get; set; }

        /// <summary>Runs between the notice to the server and the refresh itself.</summary>
        public Timer? Refresh { get; set; }

        public void Dispose()
        {
            Events.OnCompleted();
            Matching.Shutdown();
            Private.Shutdown();
            LiteReconnect.Dispose();
            Room?.Dispose();
            Refresh?.Dispose();
            InputLock?.Dispose();
        }
    }
}
