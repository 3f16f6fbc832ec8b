using System.Collections;
using Engine;

/// <summary>Spreads work over frames, so that a long list never holds one up.</summary>
internal static class TimeSlices
{
    private const double STEP_SEC = 0.01;

    /// <summary>Works on each item in turn: on at least one in a frame, and on more while the frame's share of time lasts.</summary>
    public static IEnumerator Each<T>(IEnumerable<T> items, Action<T> work)
    {
        var clock = Stage.Current.Clock;
        var deadline = clock.RealTime + STEP_SEC;
        foreach (var item in items)
        {
            work(item);
            if (clock.RealTime < deadline)
                continue;
            yield return null;
            deadline = clock.RealTime + STEP_SEC;
        }
    }
}
