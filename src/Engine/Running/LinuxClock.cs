using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What only the clocks of Linux tell.</summary>
public static partial class LinuxClock
{
    private const int Monotonic = 1;
    private const int ThreadProcessorTime = 3;
    private const int MonotonicWithSleep = 7;

    /// <summary>The processor time of the calling thread; null on other systems.</summary>
    public static TimeSpan? OwnThread => Read(ThreadProcessorTime);

    /// <summary>How long the machine has slept since it was started: timestamps leave that out here. Whole, since two clocks are read one after the other.</summary>
    public static double SecondsAsleep => Math.Round((Read(MonotonicWithSleep) - Read(Monotonic))?.TotalSeconds ?? 0);

    private static TimeSpan? Read(int clock) => OperatingSystem.IsLinux() && GetTime(clock, out var time) == 0
        ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromTicks(time.Nanoseconds / TimeSpan.NanosecondsPerTick)
        : null;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Reading time);

    private readonly record struct Reading(long Seconds, long Nanoseconds);
}
