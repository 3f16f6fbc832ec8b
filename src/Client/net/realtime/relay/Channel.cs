using System.Globalization;
using Brannock.Serialization;

namespace Brannock.Relay;

/// <summary>
/// One topic on a socket. It is joined once; after a lost connection it joins again with the same message. Callbacks run on the thread
/// that brings the news: the connection's for frames, the executor's for time-outs.
/// </summary>
public sealed class Channel
{
    private const string JoinEvent = nameof(RelayMessage.OutBoundEvent.phx_join);
    private const string LeaveEvent = nameof(RelayMessage.OutBoundEvent.phx_leave);
    private const string CloseEvent = nameof(RelayMessage.InBoundEvent.phx_close);
    private const string ErrorEvent = nameof(RelayMessage.InBoundEvent.phx_error);

    private static uint refCount;

    private readonly Socket socket;
    private readonly string topic;
    private readonly Socket.Options opts;

    // Guards everything below; see there for what may be called under it.
    private readonly Lock gate;
    private readonly Dictionary<string, Action<RelayMessage>> bindings = [];
    private readonly Dictionary<string, Push> activePushes = [];
    private readonly List<RelayMessage> sendBuffer = [];
    private string? joinRef;
    private uint? reconnectTimer;

    internal Channel(Socket socket, string topic, Socket.Options opts)
    {
        this.socket = socket;
        this.topic = topic;
        this.opts = opts;
        gate = socket.Gate;
    }

    public enum State
    {
        Closed,
        Joining,
        Joined,
        Errored,
    }

    public State state { get; private set; }

    public bool canPush => socket.state == Socket.State.Open && state == State.Joined;

    internal string Topic => topic;

    /// <summary>Stays for the channel's whole life, and gets a new reply each time that the channel joins again.</summary>
    public Push? joinPush
    {
        get
        {
            lock (gate)
                return joinRef is null ? null : activePushes[joinRef];
        }
    }

    /// <summary>A reference that no other message of this process has.</summary>
    public static string MakeRef() => Interlocked.Increment(ref refCount).ToString(CultureInfo.InvariantCulture);

    /// <summary>Joins, once the socket is open; a join that is begun earlier gets no answer.</summary>
    public Push Join(Dictionary<string, object>? parameters, TimeSpan? timeout = null)
    {
        lock (gate)
            return Push(MakeJoin(parameters), timeout);
    }

    public Push JoinAsync(Dictionary<string, object>? parameters, TimeSpan? timeout = null)
    {
        lock (gate)
            return PushAsync(MakeJoin(parameters), timeout, null);
    }

    /// <summary>Sends a message; without a connection it waits for the next join.</summary>
    public Push Push(RelayMessage message, TimeSpan? timeout = null)
    {
        lock (gate)
        {
            var push = Await(message, timeout);

            // Later messages stay behind those that wait already. A join never waits: it is sent anew anyway.
            if ((sendBuffer.Count > 0 || !socket.Push(message)) && message.Event != JoinEvent)
                sendBuffer.Add(message);
            return push;
        }
    }

    /// <summary>Sends a message, which is lost without a connection.</summary>
    /// <param name="message">The message.</param>
    /// <param name="timeout">The patience for the reply.</param>
    /// <param name="onComplete">Hears whether the message has left, if there was a connection.</param>
    public Push PushAsync(RelayMessage message, TimeSpan? timeout, Action<bool>? onComplete)
    {
        var push = Await(message, timeout);
        socket.PushAsync(message, onComplete);
        return push;
    }

    public Push PushJson(string @event, IJsonSerialize record, TimeSpan? timeout = null) =>
        Push(RelayMessage.Create(topic, @event, MakeRef(), record), timeout);

    public Push PushJsonAsync(string @event, IJsonSerialize record, TimeSpan? timeout, Action<bool>? onComplete) =>
        PushAsync(RelayMessage.Create(topic, @event, MakeRef(), record), timeout, onComplete);

    /// <summary>Hears of the frames of an event, in place of whoever did before.</summary>
    public void On(string @event, Action<RelayMessage> callback)
    {
        lock (gate)
            bindings[@event] = callback;
    }

    public void On(RelayMessage.InBoundEvent @event, Action<RelayMessage> callback) => On(@event.ToString(), callback);

    public void Off(string @event)
    {
        lock (gate)
            bindings.Remove(@event);
    }

    public void Off(Enum @event) => Off(@event.ToString());

    /// <summary>Joins again after a failure; otherwise does nothing.</summary>
    public void Rejoin()
    {
        lock (gate)
        {
            if (joinRef is null)
                throw new InvalidOperationException($"tried to rejoin before joining once: {topic}");
            if (state != State.Errored)
                return;
            if (socket.state == Socket.State.Open)
            {
                state = State.Joining;
                var push = activePushes[joinRef];
                push.Reset();
                StartTimeout(push, null);
                socket.Push(push.Message);
            }
            else
            {
                ScheduleRejoin();
            }
        }
    }

    public void Leave(TimeSpan? timeout = null)
    {
        lock (gate)
        {
            socket.Log(LogLevel.Debug, "channel", $"leave {topic}");
            foreach (var push in activePushes.Values.ToList())
                CleanUp(push);
            sendBuffer.Clear();
            var isKnown = state is State.Joining or State.Joined;
            state = State.Closed;
            if (isKnown)
                Push(RelayMessage.Create(topic, LeaveEvent, MakeRef(), null), timeout);
        }

        Trigger(RelayMessage.Create(topic, CloseEvent, joinRef, null));
    }

    public void CloseChannel()
    {
        Leave();
        socket.Remove(this);
    }

    internal void Trigger(RelayMessage message, string? info = null)
    {
        var known = MessageInBoundEventExtensions.Parse(message.Event);

        // An earlier membership of the same topic may still have frames on their way.
        if (message.Ref is not null && message.Ref != joinRef && known != RelayMessage.InBoundEvent.phx_reply)
            return;
        switch (known)
        {
            case RelayMessage.InBoundEvent.phx_error:
                TriggerError(info ?? "channel errored abnormally");
                break;
            case RelayMessage.InBoundEvent.phx_close:
                TriggerClose();
                break;
            case RelayMessage.InBoundEvent.phx_reply:
                OnReply(message);
                break;
            default:
                socket.Log(LogLevel.Trace, "channel", $"{topic}: received {message.Event}");
                break;
        }

        Raise(message);
    }

    internal void SocketTerminated(string reason)
    {
        TriggerError(reason);
        RaiseError();
    }

    /// <summary>Calls nobody, so the socket may use it under its lock.</summary>
    internal void TriggerError(string reason)
    {
        lock (gate)
        {
            if (state == State.Closed)
                return;
            socket.Log(LogLevel.Info, "channel", $"{topic}: {reason}");
            state = State.Errored;
            if (reconnectTimer is null)
                ScheduleRejoin();
        }
    }

    internal void RaiseError() => Raise(RelayMessage.Create(topic, ErrorEvent, joinRef, null));

    private RelayMessage MakeJoin(Dictionary<string, object>? parameters)
    {
        if (joinRef is not null)
            throw new InvalidOperationException("tried to join multiple times. 'join' can only be called a single time per channel instance");
        state = State.Joining;
        joinRef = MakeRef();
        return RelayMessage.Create(topic, JoinEvent, joinRef, JsonWriter.Wrap(parameters));
    }

    /// <summary>Must come before the sending: the reply can be faster than the sender.</summary>
    private Push Await(RelayMessage message, TimeSpan? timeout)
    {
        lock (gate)
        {
            if (joinRef is null && message.Event != JoinEvent)
                throw new InvalidOperationException($"tried to push '{message.Event}' to '{topic}' before joining");
            var push = new Push(message);
            activePushes[message.Ref!] = push;
            StartTimeout(push, timeout);
            return push;
        }
    }

    private void StartTimeout(Push push, TimeSpan? timeout)
    {
        opts.delayedExecutor.Cancel(push.TimerId);
        push.TimerId = opts.delayedExecutor.Execute(
            () =>
            {
                push.TriggerTimeout();
                CleanUp(push);
            },
            timeout ?? opts.timeout);
    }

    private void ScheduleRejoin()
    {
        if (opts.channelRejoinInterval is { } interval)
            reconnectTimer = opts.delayedExecutor.Execute(Rejoin, interval);
    }

    private void CleanUp(Push push)
    {
        lock (gate)
        {
            opts.delayedExecutor.Cancel(push.TimerId);
            if (push.Message.Ref != joinRef)
                activePushes.Remove(push.Message.Ref!);
        }
    }

    private void OnReply(RelayMessage message)
    {
        if (message.Ref is null || !message.TryDeserializePayload(out RelayReply reply))
            return;
        Push? push;
        lock (gate)
        {
            if (message.Ref == joinRef)
                OnJoinReply(reply);
            if (!activePushes.TryGetValue(message.Ref, out push))
                return;
            CleanUp(push);
        }

        push.TriggerReplyCallback(reply);
    }

    private void OnJoinReply(RelayReply reply)
    {
        if (reply.Status == RelayReply.StatusCode.Error)
        {
            TriggerError("join error");
        }
        else if (reply.Status == RelayReply.StatusCode.Timeout)
        {
            if (state == State.Joining)
                TriggerError("join timeout");
        }
        else if (state != State.Closed)
        {
            socket.Log(LogLevel.Debug, "channel", $"join ok {topic}");
            reconnectTimer = null;
            state = State.Joined;
            sendBuffer.RemoveAll(socket.Push);
        }
    }

    private void TriggerClose()
    {
        socket.Log(LogLevel.Debug, "channel", $"close {topic}");
        lock (gate)
            state = State.Closed;
        socket.Remove(this);
    }

    private void Raise(RelayMessage message)
    {
        Action<RelayMessage>? callback;
        lock (gate)
            bindings.TryGetValue(message.Event, out callback);
        callback?.Invoke(message);
    }
}
