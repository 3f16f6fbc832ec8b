using System.Diagnostics;
using Server;

namespace Desktop.Pacing;

/// <summary>Tells whether stepped time has to wait: it may pass only while nothing is on its way between games and server.</summary>
internal sealed class WorkWatch
{
    /// <summary>The length of a frame in stepped time.</summary>
    public static readonly TimeSpan Step = TimeSpan.FromSeconds(1 / 60.0);

    /// <summary>A message that has not arrived after this much real time went down with its connection, or to somebody else's game.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    private int lost;
    private long? missedSince;

    public bool IsUnderWay(Work work, GameServer? server)
    {
        // What a fault holds back does not count: that time has to pass.
        if (work.Jobs > (server?.Faults.Held ?? 0))
            return true;
        if (server is null)
            return false;

        // Asked before the traffic is: a choice that has been made has sent its messages.
        if (server.IsThinking)
            return true;

        var traffic = server.Traffic;
        var missing = Math.Max(0, work.Sent - traffic.Handled) + Math.Max(0, traffic.Sent - work.Received);
        if (missing > lost && Stopwatch.GetElapsedTime(missedSince ??= Stopwatch.GetTimestamp()) < patience)
            return true;
        (lost, missedSince) = (missing, null);
        return false;
    }
}
