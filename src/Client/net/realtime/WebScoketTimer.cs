using Brannock.Relay;
using Engine;

namespace Brannock.Network.WebSocket;

/// <summary>
/// Runs delayed actions on the main thread, counted in whole seconds from the first frame after the call: an action that is due after
/// ten seconds runs with the eleventh.
/// </summary>
public sealed class WebScoketTimer : IDelayedExecutor
{
    private readonly Lock gate = new();
    private readonly Dictionary<uint, TimerData> timers = [];
    private readonly Arrivals arrivals = Stage.Current.Service<Arrivals>();
    private uint id = 1;

    public uint Execute(Action action, TimeSpan delay)
    {
        lock (gate)
        {
            var next = id++;
            var timer = new TimerData((int)delay.TotalSeconds, () =>
            {
                if (Take(next))
                    action();
            });
            timers.Add(next, timer);
            arrivals.Post(timer.Start);
            return next;
        }
    }

    public void Cancel(uint id) => Take(id);

    /// <summary>Whoever takes the timer decides whether its action runs.</summary>
    private bool Take(uint id)
    {
        lock (gate)
        {
            if (!timers.Remove(id, out var timer))
                return false;
            timer.Stop();
            return true;
        }
    }

    private sealed class TimerData(int hartbeatInterval, Action action)
    {
        private volatile bool isHeatbeatCountdown = true;
        private int hartbeatIntervalCount;
        private Timer? ticks;

        public void Start()
        {
            if (isHeatbeatCountdown)
                ticks = Timer.Every(1, Tick, realTime: true);
        }

        public void Stop() => isHeatbeatCountdown = false;

        private void Tick()
        {
            if (isHeatbeatCountdown && hartbeatIntervalCount++ < hartbeatInterval)
                return;
            ticks!.Dispose();
            action();
        }
    }
}
