using Engine;

namespace Brannock.Utility;

/// <summary>Keeps the server's clock running between its messages, whatever the player does to the device's own.</summary>
public sealed class TimestampTimer
{
    private DateTime timestamp;
    private double setAt;

    public DateTime Now => timestamp.AddSeconds(Stage.Current.Clock.RealTime - setAt);

    public void SetTimestamp(DateTime time)
    {
        timestamp = time;
        setAt = Stage.Current.Clock.RealTime;
    }
}
