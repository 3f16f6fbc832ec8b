namespace Brannock.Relay;

/// <summary>
/// The channels of one connection, which it keeps alive. Connecting again after a loss is the caller's business; the channels then join again
/// by themselves. Events are raised on the connection's thread, that of a lost heartbeat on the executor's.
/// </summary>
public sealed class Socket
{
    /// <summary>How many heartbeats in a row may stay unanswered.</summary>
    public const int HeartbeatTimeout = 2;

    private const string HeartbeatTopic = "phoenix";

    private readonly IWebsocketFactory websocketFactory;
    private readonly Options opts;
    private readonly Dictionary<string, Channel> channels = [];
    private uint? heartbeatTimer;
    private int heartbeatTimeoutCount;

    public Socket(IWebsocketFactory factory, Options? options = null)
    {
        websocketFactory = factory;
        opts = options ?? new Options();
    }

    public event Action? OnOpen;

    public event Action<string>? OnMessage;

    public event Action<ushort, string>? OnClose;

    public event Action<string>? OnError;

    public enum State
    {
        Closed,
        Closing,
        Connecting,
        Open,
    }

    public State state { get; private set; }

    /// <summary>The present connection. It can change at any time.</summary>
    public IWebsocket? websocket { get; private set; }

    /// <summary>
    /// Guards the state of the socket and its channels. Under it only the connection's sending, the executor and the logger may be called,
    /// none of which calls back; whoever listens to us may hold locks that another thread of ours waits for.
    /// </summary>
    internal Lock Gate { get; } = new();

    public void Connect(string url, Dictionary<string, string> parameters) => Prepare(url, parameters).Connect();

    public void ConnectAsync(string url, Dictionary<string, string> parameters) => Prepare(url, parameters).ConnectAsync();

    /// <summary>Gives the connection up at once, without an event.</summary>
    public void Disconnect(ushort? code = null, string? reason = null)
    {
        var connection = websocket;
        if (Drop(connection, "socket disconnect"))
            connection!.Close(code, reason);
    }

    /// <summary>Begins to close the connection; <see cref="OnClose"/> follows.</summary>
    public void DisconnectAsync(ushort? code = null, string? reason = null)
    {
        var connection = websocket;
        if (Drop(connection, "socket disconnect", State.Closing))
            connection!.CloseAsync(code, reason);
    }

    /// <summary>Makes the one channel of a topic; an earlier one has to leave.</summary>
    public Channel MakeChannel(string topic)
    {
        if (FindChannel(topic) is { } earlier)
        {
            earlier.SocketTerminated("channel replaced");
            earlier.Leave();
        }

        var channel = new Channel(this, topic, opts);
        lock (Gate)
            channels[topic] = channel;
        return channel;
    }

    /// <summary>Lets every channel fail, as the loss of the connection does; each joins again by itself.</summary>
    public void TriggerChannelError(string reason)
    {
        List<Channel> failed;
        lock (Gate)
            failed = [.. channels.Values];
        failed.ForEach(channel => channel.SocketTerminated(reason));
    }

    /// <summary>Answers whether there is a connection to take the message.</summary>
    internal bool Push(RelayMessage message)
    {
        var text = MessageSerialization.Serialize(message);
        Log(LogLevel.Trace, "push", text);
        lock (Gate)
        {
            if (state != State.Open)
                return false;
            websocket!.Send(text);
            return true;
        }
    }

    internal void PushAsync(RelayMessage message, Action<bool>? onComplete)
    {
        var text = MessageSerialization.Serialize(message);
        Log(LogLevel.Trace, "push", text);
        IWebsocket? connection;
        lock (Gate)
            connection = state == State.Open ? websocket : null;
        connection?.SendAsync(text, onComplete);
    }

    internal void Remove(Channel channel)
    {
        lock (Gate)
        {
            if (channels.GetValueOrDefault(channel.Topic) == channel)
                channels.Remove(channel.Topic);
        }
    }

    internal void Log(LogLevel level, string kind, string text) => opts.logger?.Log(level, kind, text);

    private static Uri BuildEndpointURL(string url, Dictionary<string, string> parameters)
    {
        var query = parameters.Select(entry => $"{Uri.EscapeDataString(entry.Key)}={Uri.EscapeDataString(entry.Value)}");
        return new UriBuilder($"{url}/websocket") { Query = string.Join('&', query) }.Uri;
    }

    private IWebsocket Prepare(string url, Dictionary<string, string> parameters)
    {
        Disconnect();
        var connection = websocketFactory.Build(
            new WebsocketConfiguration(BuildEndpointURL(url, parameters), OnWebsocketOpen, OnWebsocketClose, OnWebsocketError, OnWebsocketMessage));
        lock (Gate)
        {
            websocket = connection;
            state = State.Connecting;
        }

        return connection;
    }

    private void OnWebsocketOpen(IWebsocket connection)
    {
        lock (Gate)
        {
            if (connection != websocket || state != State.Connecting)
                return;
            Log(LogLevel.Debug, "socket", "on open");
            state = State.Open;
            heartbeatTimeoutCount = 0;
            foreach (var channel in channels.Values.Where(channel => channel.state == Channel.State.Errored))
                channel.Rejoin();
        }

        SendHeartbeat(connection);
        OnOpen?.Invoke();
    }

    private void OnWebsocketClose(IWebsocket connection, ushort code, string? message)
    {
        if (!Drop(connection, "socket close"))
            return;
        Log(LogLevel.Debug, "socket", $"on close: ({code}) - {message ?? "NONE"}");
        OnClose?.Invoke(code, message ?? "");
    }

    private void OnWebsocketError(IWebsocket connection, string? message)
    {
        if (!Drop(connection, "socket error"))
            return;
        Log(LogLevel.Info, "socket", message ?? "unknown");
        OnError?.Invoke(message ?? "");
    }

    private void OnWebsocketMessage(IWebsocket connection, string data)
    {
        if (connection != websocket)
            return;
        try
        {
            var message = MessageSerialization.Deserialize(data);
            opts.logger?.Log(LogLevel.Trace, "socket", $"received: {message}");
            FindChannel(message.Topic)?.Trigger(message);
            if (message.Topic == HeartbeatTopic)
            {
                lock (Gate)
                    heartbeatTimeoutCount = 0;
            }

            OnMessage?.Invoke(data);
        }
        catch (Exception error)
        {
            // One bad frame must not keep the next from its channel.
            Engine.Log.Failure("Relay frame", error);
        }
    }

    private void SendHeartbeat(IWebsocket connection)
    {
        lock (Gate)
        {
            if (connection != websocket || state != State.Open || opts.heartbeatInterval is not { } interval)
                return;
            if (heartbeatTimeoutCount <= HeartbeatTimeout)
            {
                Push(RelayMessage.Create(HeartbeatTopic, "heartbeat", null, null));
                heartbeatTimer = opts.delayedExecutor.Execute(() => SendHeartbeat(connection), interval);
                heartbeatTimeoutCount++;
                return;
            }
        }

        if (!Drop(connection, "socket error"))
            return;
        Log(LogLevel.Error, "heartbeat", "heartbeat timeout!!!");
        connection.Close();
        OnError?.Invoke("heartbeat timeout");
    }

    /// <summary>
    /// Ends the present connection for us, if it is this one. The channels fail in the same moment, so that the next connection finds them all.
    /// </summary>
    private bool Drop(IWebsocket? connection, string reason, State next = State.Closed)
    {
        List<Channel> failed;
        lock (Gate)
        {
            if (connection is null || connection != websocket)
                return false;
            if (heartbeatTimer is { } timer)
                opts.delayedExecutor.Cancel(timer);
            heartbeatTimer = null;
            state = next;
            if (next == State.Closed)
                websocket = null;
            failed = [.. channels.Values];
            failed.ForEach(channel => channel.TriggerError(reason));
        }

        failed.ForEach(channel => channel.RaiseError());
        return true;
    }

    private Channel? FindChannel(string topic)
    {
        lock (Gate)
            return channels.GetValueOrDefault(topic);
    }

    public sealed class Options
    {
        /// <summary>How long a push waits for its reply.</summary>
        public TimeSpan timeout = TimeSpan.FromSeconds(10);

        /// <summary>How long a failed channel waits before it joins again; without it, it waits for the next connection.</summary>
        public TimeSpan? channelRejoinInterval = TimeSpan.FromSeconds(1);

        public TimeSpan? heartbeatInterval = TimeSpan.FromSeconds(30);

        public ILogger? logger;

        public IDelayedExecutor delayedExecutor = new TimerBasedExecutor();
    }
}
