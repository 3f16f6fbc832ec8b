using Server;

namespace Desktop.Pacing;

/// <summary>Tells whether stepped time has to wait: it may pass only while nothing is on its way between games and server.</summary>
internal static class WorkWatch
{
    /// <summary>The length of a frame in stepped time.</summary>
    public static readonly TimeSpan Step = TimeSpan.FromSeconds(1 / 60.0);

    public static bool IsUnderWay(Work work, GameServer? server)
    {
        if (server is null)
            return work.Jobs > 0;

        // What a fault holds back does not count: that time has to pass. The traffic is asked for last: a choice that has been made has sent its messages.
        return work.Jobs > server.Faults.Held || server.IsThinking || (server.Traffic is var traffic && (work.Sent > traffic.Handled || traffic.Sent > work.Received));
    }
}
