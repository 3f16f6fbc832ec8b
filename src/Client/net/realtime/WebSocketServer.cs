/*
 * Runs one realtime connection with its channels, and turns what the socket reports on the
 * connection's thread into events on the thread that calls Update. Initialize must have succeeded
 * before Connect or CreateAndJoinChannel, since both use the socket it creates. The socket's
 * callbacks go through Note, which sets ConnectedStatus and queues an entry; Update takes the
 * entries out one by one and Raise calls the listeners. ConnectedStatus can therefore change
 * before the matching event is heard.
 */
using System.Collections;
using Brannock.Network.Http;
using Brannock.Relay;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json.Linq;

namespace Brannock.Network.WebSocket;

/// <summary>A realtime server with settings of its own. See <see cref="IWebSocketServer"/>.</summary>
public sealed class WebSocketServer : IWebSocketServer, IWebSocketEventHandler
{
    private const string LogFolder = "logs_standalone";
    private const int MaxLogFiles = 20;

    private readonly NetworkConfigFactoryBase configFactory;
    /// <summary>
    /// Keyed by channel id, not by topic, and used without a lock, so the methods that touch it
    /// belong on one thread.
    /// </summary>
    private readonly Dictionary<string, WebSocketChannelBase> channels = [];
    /// <summary>
    /// Guards the triggers together with the status changes in Connect and Note, so that queue and
    /// status stay in step.
    /// </summary>
    private readonly Lock queueLock = new();
    private readonly Queue<EventTriggerEntry> triggers = new();
    private Socket? socket;
    private WebSocketLogger? logger;
    private WebSocketConfig serverConfig = WebSocketConfig.Empty;
    private string webSocketServerUrl = "";

    public WebSocketServer(NetworkConfigFactoryBase configFactory)
    {
        this.configFactory = configFactory;
        // Gives a logger for the time before the settings are loaded; Initialize then applies
        // their own target.
        SetLogging(LoggingTarget.Console);
    }

    public event ServerConnectedEventHandler? OnConnected;

    public event ServerDisconnectedEventHandler? OnDisconnected;

    public event ErrorReceivedEventHandler? OnErrorReceived;

    public event MessageReceivedEventHandler? OnMessageReceived;

    public enum EventTriggers
    {
        None,
        Connected,
        Error,
        Disconnected,
        Message,
    }

    public bool IsInitialized => socket is not null;

    public bool IsConnected => ConnectedStatus == WebSocketServerStatus.Connected;

    public ServerInitializeStatus InitializeStatus { get; private set; }

    public WebSocketServerStatus ConnectedStatus { get; private set; }

    public IEnumerator Initialize(string serverSettingsName)
    {
        var operation = configFactory.LoadWebSocketSettings(serverSettingsName);
        yield return null;
        while (operation is { IsDone: false })
            yield return null;
        yield return null;
        // One pattern catches each way to fail: no operation for the name, a load error, no
        // settings, or settings without a WebSocketFactory. No socket is made then.
        if (operation is not { IsError: false, LoadedSettings: { WebSocketFactory: { } factory } config })
        {
            InitializeStatus = ServerInitializeStatus.Error;
            yield break;
        }

        if (config.Url.Length > 0)
            webSocketServerUrl = config.Url;
        // Has to come before the socket is made, because the options below take whatever logger is
        // set at that moment, or null for LoggingTarget.None.
        SetLogging(config.Logging);
        socket = new Socket(factory, new Socket.Options
        {
            logger = logger,
            channelRejoinInterval = config.ReJoinInterval,
            timeout = TimeSpan.FromSeconds(config.Timeout),
            delayedExecutor = new WebScoketTimer(),
        });
        socket.OnOpen += OnSocketOpened;
        socket.OnError += OnSocketError;
        socket.OnClose += OnSocketClosed;
        serverConfig = config;
        InitializeStatus = ServerInitializeStatus.Initialized;
        ConnectedStatus = WebSocketServerStatus.None;
    }

    public void Connect(string token, string url)
    {
        if (url.Length == 0)
            url = webSocketServerUrl;
        // The path is also added to an address given by the caller, which must therefore come
        // without it.
        if (serverConfig.Path.Length > 0)
            url = StringUtil.Combine(url, serverConfig.Path, "/");
        socket!.Disconnect();

        // An earlier connection may still have something to tell, which must not be taken for news of this one.
        lock (queueLock)
        {
            triggers.Clear();
            ConnectedStatus = WebSocketServerStatus.Connecting;
            // Started while the lock is held, so that no callback of the earlier connection can
            // queue an entry between the clearing and the new attempt.
            socket.ConnectAsync(url, new Dictionary<string, string> { ["token"] = token });
        }
    }

    public void Update()
    {
        // The lock is held only while an entry is taken, not while listeners run, so they don't
        // block the connection's thread. Entries noted meanwhile are still raised in this call.
        while (TakeTrigger() is { } entry)
            Raise(entry);
    }

    public void Shutdown()
    {
        foreach (var channel in channels.Values)
            channel.CloseChannel();
        // Listeners go before the disconnect, so they don't hear of it. The socket itself is kept,
        // so IsInitialized stays true.
        AllRemoveEventListener();
        channels.Clear();
        socket?.DisconnectAsync();
    }

    public T? CreateAndJoinChannel<T>(string channelId, string channelTopic, Dictionary<string, object>? parameters = null)
        where T : WebSocketChannelBase, new()
    {
        if (channels.TryGetValue(channelId, out var known))
        {
            // The type must be exactly T; a class derived from T counts as different here, though
            // GetChannel would return it. A known channel comes back without a new join, so topic
            // and parameters have no effect on it.
            if (known.GetType() == typeof(T))
                return (T)known;
            Log.Error($"[WebSocketServer]: Could not create channel with id: {channelId}. It already exists, but the type is different");
            return null;
        }

        var channel = WebSocketChannelBase.Create<T>(channelTopic, socket!);
        channels.Add(channelId, channel);
        channel.JoinAsync(parameters);
        return channel;
    }

    /// <summary>
    /// Null both for an unknown id and for a channel that is not a T.
    /// </summary>
    public T? GetChannel<T>(string channelId)
        where T : WebSocketChannelBase
        => channels.GetValueOrDefault(channelId) as T;

    public void CloseChannel(string channelId)
    {
        // Removing the entry frees the id, so the next CreateAndJoinChannel with it makes a new
        // channel.
        if (channels.Remove(channelId, out var channel))
            channel.CloseChannel();
        else
            Log.Error($"not find channel id = {channelId}");
    }

    public void AllRemoveEventListener()
    {
        OnConnected = null;
        OnDisconnected = null;
        OnErrorReceived = null;
        OnMessageReceived = null;
    }

    public IReadOnlyList<string> GetLogMessage() => logger?.GetQuereMessage() ?? [];

    public void SetLogging(LoggingTarget target)
    {
        if (target == LoggingTarget.None)
            logger = null;
        else if (logger is not null)
            logger.SetLoggingTarget(target);
        else
            logger = new WebSocketLogger(LogFolder, target, MaxLogFiles, true);
    }

    // The socket calls these on its connection's thread, so they only note what happened.
    private void OnSocketOpened()
    {
        Log.Info("[WebSocketServer] Connection Successful!");
        Note(Socket.State.Open, WebSocketServerStatus.Connected, EventTriggers.Connected, null);
    }

    private void OnSocketError(string message)
    {
        Log.Error(message);
        Note(Socket.State.Closed, WebSocketServerStatus.Error, EventTriggers.Error, new JObject { ["message"] = message });
    }

    private void OnSocketClosed(ushort code, string message)
    {
        Log.Info($"[WebSocketServer] Socket Closed: {message}");
        Note(Socket.State.Closed, WebSocketServerStatus.None, EventTriggers.Disconnected, new JObject { ["code"] = code, ["message"] = message });
    }

    private void Note(Socket.State expected, WebSocketServerStatus status, EventTriggers trigger, JObject? data)
    {
        lock (queueLock)
        {
            // Drops news that the socket's state no longer bears out: a close that is reported
            // late, when the socket is already open again, changes neither status nor queue. An
            // error is likewise only noted once the socket is closed.
            if (socket!.state != expected)
                return;
            ConnectedStatus = status;

            // Troubles before a connection is open are over then.
            if (trigger == EventTriggers.Connected)
                triggers.Clear();
            triggers.Enqueue(new EventTriggerEntry(trigger, data));
        }
    }

    private EventTriggerEntry? TakeTrigger()
    {
        // Null means the queue is empty, which ends the loop in Update.
        lock (queueLock)
            return triggers.TryDequeue(out var entry) ? entry : null;
    }

    private void Raise(EventTriggerEntry entry)
    {
        switch (entry.Trigger)
        {
            case EventTriggers.Connected:
                OnConnected?.Invoke();
                break;
            case EventTriggers.Error:
                OnErrorReceived?.Invoke(entry.GetJsonProperty<string>("message") ?? "");
                break;
            case EventTriggers.Disconnected:
                OnDisconnected?.Invoke(entry.GetJsonProperty<ushort>("code"), entry.GetJsonProperty<string>("message") ?? "");
                break;
            case EventTriggers.Message:
                OnMessageReceived?.Invoke(entry.JsonData!);
                break;
            default:
                Log.Error($"[WebSocketServer]: Unkonwn EventTrigger: {entry.Trigger}");
                break;
        }
    }

    private readonly record struct EventTriggerEntry(EventTriggers Trigger, JObject? JsonData)
    {
        /// <summary>
        /// Gives the default when there is no data or no such name, such as 0 for a missing code;
        /// the callers turn a null message into an empty one.
        /// </summary>
        public T? GetJsonProperty<T>(string name) =>
            JsonData is not null && JsonData.TryGetValue(name, StringComparison.Ordinal, out var value) ? value.ToObject<T>() : default;
    }
}
