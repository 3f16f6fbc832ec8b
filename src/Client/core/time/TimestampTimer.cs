using Engine;

namespace Brannock.Utility;

/// <summary>Keeps the server's clock running between its messages, whatever the player does to the device's own.</summary>
public sealed class TimestampTimer
{
    private DateTime timestamp;
    private double setAt;

    public DateTime Now => timestamp.AddSeconds(PassedTime - setAt);

    /// <summary>Counts the time for which the machine has slept, so that nothing is late when it wakes.</summary>
    private static double PassedTime => Stage.Current.Clock.RealTime + LinuxClock.SecondsAsleep;

    public void SetTimestamp(DateTime time)
    {
        timestamp = time;
        setAt = PassedTime;
    }
}
