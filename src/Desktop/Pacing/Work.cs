using Engine;

namespace Desktop.Pacing;

/// <summary>What games have under way: their open jobs, and the messages that their open sockets have sent and received.</summary>
internal readonly record struct Work(int Jobs, int Sent, int Received)
{
    /// <summary>That of this process's game.</summary>
    public static Work Own
    {
        get
        {
            var sockets = Stage.Current.Service<SocketTraffic>();
            return new Work(Background.Count, sockets.Sent, sockets.Received);
        }
    }

    public static Work operator +(Work one, Work other) => new(one.Jobs + other.Jobs, one.Sent + other.Sent, one.Received + other.Received);
}
