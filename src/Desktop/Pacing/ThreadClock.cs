using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop.Pacing;

/// <summary>The processor time of the calling thread on Linux; elsewhere the time that passes.</summary>
internal static partial class ThreadClock
{
    private const int OwnThread = 3;

    public static TimeSpan Now => OperatingSystem.IsLinux() && GetTime(OwnThread, out var time) == 0
        ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromTicks(time.Nanoseconds / TimeSpan.NanosecondsPerTick)
        : Stopwatch.GetElapsedTime(0);

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Reading time);

    private readonly record struct Reading(long Seconds, long Nanoseconds);
}
