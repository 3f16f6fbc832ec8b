/*
 * Enters chat rooms over a websocket and retries the guild room after a failure. A request goes
 * through getChatRoom, which answers from a joined room, adds the caller to a running entry, or
 * starts Enter. Enter asks the API for a url and token, lets Join connect and join the channel,
 * then tells the callers. OnUpdated drives the server and, through reconnectTimer, the retries.
 * Since these steps span many frames, each checks with IsWanted that its entry has not been
 * removed meanwhile.
 */
using System.Collections;
using Brannock.Network;
using Brannock.Network.WebSocket;
using Engine;
using Game.Const;
using Game.Guilds;
using Requests.Http;

/// <summary>The chat's own realtime connection, beside that of the battle: it enters rooms, and enters them again when the connection was lost.</summary>
public sealed partial class ChatManager : SingletonComponent<ChatManager>
{
    private readonly List<ChatRoomChannel> chatRooms = [];

    /// <summary>The rooms that are being entered, each with all who wait for it.</summary>
    private readonly Dictionary<string, Entry> entries = [];

    private DateTimeTimer reconnectTimer;
    private bool isGuildChatWanted;

    public event Action<bool>? OnConnectedStatusChanged;

    /// <summary>Tells the room whenever it has been entered, also when that took several attempts.</summary>
    public event Action<ChatRoomChannel>? OnRoomEntered;

    /// <summary>Seconds for which a room that nobody looks at may be kept; see <see cref="StartLeaveChatTimer"/>.</summary>
    [Fill]
    public float ChatDisconnectTime { get; set; } = 60;

    [Fill]
    public float ChatReconnectInterval { get; set; } = 5;

    /// <summary>None until the game has found its servers.</summary>
    public IWebSocketServer? ChatServer { get; private set; }

    /// <summary>Calls back with the joined room, or with none. Then it goes on trying until the room is removed.</summary>
    public void ConnectToGuildChat(string? guildId, Action<ChatRoomChannel?> onConnectComplete)
    {
        // Set before the attempt, so that OnUpdated repeats it after a failure; RemoveChatRoom for
        // the guild room clears it.
        isGuildChatWanted = true;
        getChatRoom(ChatConst.GUILD_CHAT_ROOM_ID, string.Format(ChatConst.GUILD_CHAT_ROOM_NAME, guildId), ChatConst.GUILD_LATEST_TIMESTAMP, onConnectComplete);
    }

    public ChatRoomChannel? GetChatRoom(string roomId) => chatRooms.Find(room => room.ID == roomId);

    /// <summary>Also gives up an entry that is under way, whose callers then hear nothing.</summary>
    /// <returns>Whether there was such a room.</returns>
    public bool RemoveChatRoom(string roomId, bool shouldDiconnectServer)
    {
        // Dropping the entry is what cancels it: the running Enter finds IsWanted false after its
        // next wait and ends without calling back. If no channel existed yet, the result is still
        // false.
        entries.Remove(roomId);
        isGuildChatWanted &= roomId != ChatConst.GUILD_CHAT_ROOM_ID;
        var room = GetChatRoom(roomId);
        if (room is not null)
        {
            room.SetLeaveTimer(null);
            ChatServer!.CloseChannel(roomId);
            chatRooms.Remove(room);
        }

        reconnectTimer.Reset();
        if (shouldDiconnectServer && ChatServer is not null)
        {
            // A shut down server is replaced at once. A connect request still waiting on the old
            // one notices that ChatServer has changed and ends.
            ChatServer.Shutdown();
            CreateServer();
        }

        return room is not null;
    }

    /// <summary>
    /// Without such a room no timer is made. A second call replaces the first countdown, and a
    /// request for the room while it is joined cancels it in getChatRoom.
    /// </summary>
    public void StartLeaveChatTimer(string roomId, float seconds) => GetChatRoom(roomId)?.SetLeaveTimer(Engine.Timer.After(seconds, () => RemoveChatRoom(roomId, true), this));

    protected override void OnStarted()
    {
        // The interval is read once here, so a later change of ChatReconnectInterval does not
        // reach the timer.
        reconnectTimer = new DateTimeTimer(TimeSpan.FromSeconds(ChatReconnectInterval));
        GameDatabase.OnPlayerForgotten += ForgetRooms;
        StartTask(Initialize());
    }

    protected override void OnUpdated()
    {
        ChatServer?.Update();
        // A closed room is dropped and entered again at once, without waiting for the interval. At
        // most one is handled per frame.
        if (chatRooms.Find(room => room.IsClosed) is { } closed)
        {
            // The server closes the room to whoever is no member any more. The next entry tells them so.
            ChatServer!.CloseChannel(closed.ID);
            chatRooms.Remove(closed);
        }
        else if (reconnectTimer is not { IsStarted: true, IsIntervalPassed: true })
        {
            return;
        }

        // Reset first, so that one expiry gives one attempt. If that fails, Enter starts the timer
        // again: with an interval of 5, the next try comes 5 seconds after the failure. Should an
        // entry still be running, getChatRoom only adds the empty callback to it and sends no
        // second request.
        reconnectTimer.Reset();
        if (!isGuildChatWanted)
            return;
        Log.Info("再接続を試しています");
        ConnectToGuildChat(GameDatabase.Player.GuildId, _ => { });
    }

    protected override void OnDestroyed()
    {
        GameDatabase.OnPlayerForgotten -= ForgetRooms;
        ChatServer?.Shutdown();
        base.OnDestroyed();
    }

    /// <summary>
    /// Sorts oldest first, the order that AllEvents promises and that trimming from the front
    /// relies on. Missing logs give an empty list, missing strings become empty ones.
    /// </summary>
    private static List<ChatMessage> MessagesOf(EnterChatReceiveData entry) =>
    [
        .. (entry.Logs ?? []).OrderBy(log => log.Timestamp).Select(log => new ChatMessage(log.OpenId ?? "", log.PlateId, log.Level, log.Name ?? "", log.Text ?? "", log.Timestamp)),
    ];

    private IEnumerator Initialize()
    {
        // The order matters. Loading registers listeners on the HTTP server, and CreateServer
        // needs the config factory, so both wait for the network. The records are loaded before
        // ChatServer exists, because Enter joins nothing without it and so cannot create a fresh
        // record in place of a stored one.
        yield return Wait.Until(() => NetworkManager.IsInitialized);
        LoadRoomDatas();
        CreateServer();
    }

    private void CreateServer()
    {
        var server = new WebSocketServer(NetworkManager.NetworkConfigFactory!);
        server.OnConnected += () => ChangeStatus(true);
        server.OnDisconnected += (_, _) => ChangeStatus(false);
        server.OnErrorReceived += _ => ChangeStatus(false);
        ChatServer = server;
    }

    private void ChangeStatus(bool isConnected)
    {
        // An error counts like a lost connection: both start the countdown to the next attempt.
        if (isConnected)
            reconnectTimer.Reset();
        else
            reconnectTimer.Start();
        OnConnectedStatusChanged?.Invoke(isConnected);
    }

    private void getChatRoom(string roomId, string roomName, string timeStampPropertyName, Action<ChatRoomChannel?> onConnectComplete)
    {
        // A joined room is handed over before this method returns; in the other two cases the
        // callback comes later, from Enter.
        if (GetChatRoom(roomId) is { CanPush: true } room)
        {
            room.SetLeaveTimer(null);
            onConnectComplete(room);
        }
        else if (entries.TryGetValue(roomId, out var running))
        {
            running.Callbacks.Add(onConnectComplete);
        }
        else
        {
            StartTask(Enter(entries[roomId] = new Entry(roomId, roomName, timeStampPropertyName, [onConnectComplete])));
        }
    }

    /// <summary>
    /// Compares identity, not just the id: when a room is removed and requested anew, a different
    /// Entry stands under the same id, and the older coroutine must not take it for its own.
    /// </summary>
    private bool IsWanted(Entry entry) => ReferenceEquals(entries.GetValueOrDefault(entry.RoomId), entry);

    private IEnumerator Enter(Entry entry)
    {
        // Failure sets only isAnswered and leaves way null, which skips Join and ends in the retry
        // below. The last argument of Send asks for both Url and Token, which Join uses without
        // checking.
        var (isAnswered, way) = (false, (EnterChatReceiveData?)null);
        new ApiCall(GameUrlBuilder.Guild.ChatEntry())
        {
            Owner = this,
            IsQuietOffline = true,
            Takes = code => !IsWanted(entry) || GuildUtil.SpecificErrorHandling(code, null, true),
            OnFailure = () => isAnswered = true,
        }.Send<EnterChatReceiveData>(answer => (isAnswered, way) = (true, answer), answer => answer is { Url: not null, Token: not null });
        yield return Wait.Until(() => isAnswered);
        if (way is not null && IsWanted(entry) && ChatServer is not null)
            yield return Join(entry, way);
        if (!IsWanted(entry))
            yield break;
        // Removed before anyone is told. A callback that asks for the room again after a failure
        // thus starts a new entry, instead of adding to the list that ForEach is walking, which
        // would throw.
        entries.Remove(entry.RoomId);
        var room = GetChatRoom(entry.RoomId) is { CanPush: true } joined ? joined : null;
        if (room is null)
            reconnectTimer.Start();
        else
            OnRoomEntered?.Invoke(room);
        entry.Callbacks.ForEach(callback => callback(room));
    }

    private IEnumerator Join(Entry entry, EnterChatReceiveData way)
    {
        Log.Info("[ChatManager]: チャット入室通信が成功しました");
        var connection = connectToChatServer(way.Token!, way.Url!);
        yield return connection;
        if (!IsWanted(entry))
            yield break;
        // Leaving here is enough to report the failure, since Enter judges the outcome by whether
        // the room can push.
        if (connection.IsError)
        {
            Log.Warning($"[ChatManager]: チャットWebSocketサーバー接続エラー。URL：{way.Url}");
            yield break;
        }

        Log.Info("[ChatManager]: チャットWebSocketサーバーに接続しました");
        var room = GetChatRoom(entry.RoomId);
        // The counter of a reused channel keeps its earlier failures. With 2 before, the wait
        // below ends at 3; compared with 0 it would end at once.
        var failedBefore = room?.FailedJoins ?? 0;
        Log.Info(room is null ? "[ChatManager]: 新規チャンネルをセットアップします" : "[ChatManager]: 既存チャンネルを再セットアップします");
        if (room is null)
            chatRooms.Add(room = ChatServer!.CreateAndJoinChannel<ChatRoomChannel>(entry.RoomId, entry.Topic)!);
        else
            room.ReJoin();
        // Follows the join without a wait between, because the channel has no localData until
        // then. On a rejoin it also replaces the old messages with the fresh log.
        room.Initialize(entry.RoomId, GetOrCreateRoomData(entry.RoomId, entry.PropertyName), MessagesOf(way));
        yield return Wait.Until(() => room.CanPush || !room.IsOpen || room.FailedJoins > failedBefore || !IsWanted(entry));
        if (room.CanPush)
            Log.Info($"[ChatManager]: チャットチャンネル:{entry.RoomId}のセットアップが完了しました");
    }

    private ChatServerConnectRequest connectToChatServer(string token, string url)
    {
        var request = new ChatServerConnectRequest(token, url);
        StartTask(request.Run(ChatServer!, () => ChatServer));
        return request;
    }

    public sealed class ChatServerConnectRequest(string token, string url) : IWait
    {
        private WebSocketServerStatus status = WebSocketServerStatus.Connecting;

        public string Token => token;

        public string Url => url;

        /// <summary>
        /// Relies on the order of the enum: Connecting must lie below Connected, and Error must
        /// not, or a failed request would keep its waiter forever.
        /// </summary>
        public bool IsDone => status >= WebSocketServerStatus.Connected;

        public bool IsError => status == WebSocketServerStatus.Error;

        public bool KeepWaiting => !IsDone;

        /// <param name="current">A server that has been replaced meanwhile is not connected any more.</param>
        internal IEnumerator Run(IWebSocketServer server, Func<IWebSocketServer?> current)
        {
            if (!server.IsInitialized)
                yield return server.Initialize(NetworkConst.WebSocket.CHAT_SERVER);
            // A server that is already connected is used as it is and the request succeeds. One
            // that failed to initialize or was replaced is not connected, and ends as an error.
            if (server is { IsInitialized: true, IsConnected: false } && current() == server)
                server.Connect(token, url);
            yield return Wait.While(() => server.ConnectedStatus == WebSocketServerStatus.Connecting && current() == server);
            status = server.IsConnected ? WebSocketServerStatus.Connected : WebSocketServerStatus.Error;
        }
    }

    private sealed record Entry(string RoomId, string Topic, string PropertyName, List<Action<ChatRoomChannel?>> Callbacks);
}
