/*
 * Runs each action once after its delay, under an id that Cancel accepts. Execute stores the
 * timer, and both Cancel and the timer's own Run go through Take, so whichever removes the entry
 * first settles the outcome.
 */
using Engine;

namespace Brannock.Relay;

/// <summary>Runs delayed actions on worker threads.</summary>
public sealed class TimerBasedExecutor(TimeProvider? time = null) : IDelayedExecutor
{
    private readonly Lock gate = new();
    private readonly Dictionary<uint, ITimer> timers = [];
    private readonly TimeProvider time = time ?? TimeProvider.System;
    private uint lastId;

    public uint Execute(Action action, TimeSpan delay)
    {
        lock (gate)
        {
            var id = ++lastId;
            // Creating and storing under the lock makes a callback that fires at once on another
            // thread wait in Take until its entry exists.
            timers[id] = time.CreateTimer(_ => Run(id, action), null, delay, Timeout.InfiniteTimeSpan);
            return id;
        }
    }

    public void Cancel(uint id) => Take(id);

    private void Run(uint id, Action action)
    {
        if (!Take(id))
            return;
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Failure("Delayed action", error);
        }
    }

    /// <summary>Whoever takes the timer decides whether its action runs.</summary>
    private bool Take(uint id)
    {
        ITimer? timer;
        lock (gate)
        {
            if (!timers.Remove(id, out timer))
                return false;
        }

        timer.Dispose();
        return true;
    }
}
