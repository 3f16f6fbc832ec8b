using System.Diagnostics;
using Engine;

namespace Desktop.Pacing;

/// <summary>The processor time of the calling thread on Linux; elsewhere the time that passes.</summary>
internal static class ThreadClock
{
    public static TimeSpan Now => LinuxClock.OwnThread ?? Stopwatch.GetElapsedTime(0);
}
