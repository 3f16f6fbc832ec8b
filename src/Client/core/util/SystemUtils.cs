using System.Runtime.InteropServices;
using Engine;

namespace Brannock.Utility;

/// <summary>Facts about the machine that the game runs on.</summary>
public static class SystemUtils
{
    public static string DeviceModel => $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    /// <summary>Frames a second, by the length of the last one.</summary>
    public static double FPS => 1 / Stage.Current.Clock.UnscaledDelta;

    /// <summary>The used share of the memory that was taken from the machine, in percent.</summary>
    public static double MemoryUsage => 100 * TotalMemoryAllocated / TotalMemoryReserved;

    public static double TotalMemoryAllocated => GC.GetTotalMemory(false);

    public static double TotalMemoryReserved => Environment.WorkingSet;

    public static float BatteryLevel => Battery.Level;

    public static BatteryStatus BatteryStatus => Battery.Status;
}
