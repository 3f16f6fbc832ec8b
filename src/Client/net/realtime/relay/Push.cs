namespace Brannock.Relay;

/// <summary>
/// A message that waits for its reply. The first reply counts, also when it is that none came in time; its callbacks run on the thread that brought it.
/// </summary>
public sealed class Push
{
    private readonly Lock gate = new();
    private readonly Dictionary<RelayReply.StatusCode, Action<RelayReply>> replyHooks = [];
    private RelayReply? reply;

    internal Push(RelayMessage message)
    {
        Message = message;
    }

    internal RelayMessage Message { get; }

    /// <summary>The end of patience, in the socket's executor.</summary>
    internal uint TimerId { get; set; }

    /// <summary>Calls back when the reply has this status, at once if it is there already. There is one callback for each status.</summary>
    public Push Receive(RelayReply.StatusCode status, Action<RelayReply> callback)
    {
        RelayReply? known;
        lock (gate)
        {
            replyHooks[status] = callback;
            known = reply;
        }

        if (known?.Status == status)
            callback(known.Value);
        return this;
    }

    public Push ReceiveAll(Action<RelayReply> callback) =>
        Receive(RelayReply.StatusCode.Ok, callback).Receive(RelayReply.StatusCode.Error, callback).Receive(RelayReply.StatusCode.Timeout, callback);

    public void TriggerReplyCallback(RelayReply given)
    {
        Action<RelayReply>? callback;
        lock (gate)
        {
            if (reply is not null)
                return;
            reply = given;
            replyHooks.TryGetValue(given.Status, out callback);
        }

        callback?.Invoke(given);
    }

    public void TriggerTimeout() => TriggerReplyCallback(new RelayReply(RelayReply.StatusCode.Timeout));

    /// <summary>Waits for a new reply, as a join does that is sent again.</summary>
    internal void Reset()
    {
        lock (gate)
            reply = null;
    }
}
