using Brannock.Relay;
using Brannock.Serialization;

namespace Brannock.Network.WebSocket;

/// <summary>
/// A topic of the game on a realtime server. Its messages arrive on the main thread; what becomes of a join does on the connection's thread.
/// </summary>
public abstract class WebSocketChannelBase
{
    public const string DEFAULT_PUSH_EVENT = "send_message";
    public const string DEFAULT_RECEIVE_EVENT = "receive_message";

    protected string pushEventName = DEFAULT_PUSH_EVENT;
    protected string receiveEventName = DEFAULT_RECEIVE_EVENT;

    private Socket socket = null!;
    private Channel channel = null!;
    private bool hasLeft;

    /// <summary>Whether the connection is open; the channel need not be joined.</summary>
    public bool IsOpen => socket.state == Socket.State.Open;

    public bool CanPush => channel.canPush;

    /// <summary>Whether the server, or the player, has ended their part in the topic; it can't be joined again.</summary>
    public bool IsClosed => channel.state == Channel.State.Closed;

    public static T Create<T>(string topic, Socket socket)
        where T : WebSocketChannelBase, new()
        => new() { socket = socket, channel = socket.MakeChannel(topic) };

    public void Join(Dictionary<string, object>? parameters)
    {
        Listen();
        channel.Join(parameters).ReceiveAll(OnChannelJoinResponse);
    }

    public void JoinAsync(Dictionary<string, object>? parameters)
    {
        Listen();
        channel.JoinAsync(parameters).ReceiveAll(OnChannelJoinResponse);
    }

    public void ReJoin() => channel.Rejoin();

    /// <summary>Messages that are still on their way reach nobody.</summary>
    public void Leave(TimeSpan? timeOut = null)
    {
        hasLeft = true;
        channel.Leave(timeOut);
    }

    /// <inheritdoc cref="Leave"/>
    public void CloseChannel()
    {
        hasLeft = true;
        channel.CloseChannel();
    }

    /// <summary>Sends a record; without a connection it waits for the next join.</summary>
    public Push Push(IJsonSerialize record, TimeSpan? timeOut = null) => channel.PushJson(pushEventName, record, timeOut);

    /// <summary>Sends a record, which is lost without a connection.</summary>
    /// <param name="record">The message.</param>
    /// <param name="timeOut">The patience for the reply; the server's own where none is given.</param>
    /// <param name="onComplete">Hears on the connection's thread whether the record has left, if there was a connection.</param>
    public Push PushAsync(IJsonSerialize record, TimeSpan? timeOut = null, Action<bool>? onComplete = null) =>
        channel.PushJsonAsync(pushEventName, record, timeOut, onComplete);

    /// <summary>Lets a message arrive on the main thread as if it had just been received.</summary>
    public virtual void AddReceiveMassge(RelayMessage message) => OnChannelMessageReceived(message);

    protected virtual void OnChannelJoinSuccessful(RelayReply reply)
    {
    }

    protected virtual void OnChannelJoinError(bool isTimeOut, RelayReply reply)
    {
    }

    protected virtual void OnChannelMessage(RelayMessage message)
    {
    }

    /// <summary>Comes before the join, since the first message can follow right behind its reply.</summary>
    private void Listen()
    {
        WebSocketMessageDispatcher.CreateInstanceIfNeeded();
        channel.On(receiveEventName, OnChannelMessageReceived);
    }

    private void OnChannelMessageReceived(RelayMessage message) => WebSocketMessageDispatcher.Add(Deliver, message);

    private void Deliver(RelayMessage message)
    {
        if (!hasLeft)
            OnChannelMessage(message);
    }

    private void OnChannelJoinResponse(RelayReply reply)
    {
        if (reply.Status == RelayReply.StatusCode.Ok)
            OnChannelJoinSuccessful(reply);
        else
            OnChannelJoinError(reply.Status == RelayReply.StatusCode.Timeout, reply);
    }
}
