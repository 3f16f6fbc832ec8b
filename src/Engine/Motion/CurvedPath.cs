/*
 * Turns the points into a chain of short straight steps and notes the length walked up to each
 * one. At then searches these lengths instead of using the curve's own parameter, which would run
 * faster where points lie far apart. Without points only the start remains, and every share gives
 * it.
 */
using System.Numerics;

namespace Engine;

/// <summary>A smooth curve through points (Catmull-Rom), measured so that one can walk along it at an even speed.</summary>
internal sealed class CurvedPath
{
    private const int StepsBetween = 10;

    private readonly Vector3[] steps;
    private readonly float[] lengths;

    public CurvedPath(Vector3 start, IReadOnlyList<Vector3> points)
    {
        Vector3[] all = [start, .. points];
        steps = new Vector3[points.Count * StepsBetween + 1];
        lengths = new float[steps.Length];
        steps[0] = start;
        for (var i = 1; i < steps.Length; i++)
        {
            // With two points there are 21 steps: i = 10 ends the first stretch at t = 1, i = 11
            // begins the second at t = 0.1.
            steps[i] = Between(all, (i - 1) / StepsBetween, ((i - 1) % StepsBetween + 1) / (float)StepsBetween);
            lengths[i] = lengths[i - 1] + Vector3.Distance(steps[i - 1], steps[i]);
        }
    }

    /// <summary>The point after a share of the way.</summary>
    public Vector3 At(float share)
    {
        var length = share * lengths[^1];
        var index = Array.BinarySearch(lengths, length);
        if (index >= 0)
            return share >= 1 ? steps[^1] : steps[index];
        // A missed search gives the complement of the first greater length, so the share lies
        // between that step and the one before.
        index = Math.Min(~index, steps.Length - 1);
        if (index == 0)
            return steps[0];
        var between = (length - lengths[index - 1]) / (lengths[index] - lengths[index - 1]);
        return Vector3.Lerp(steps[index - 1], steps[index], between);
    }

    private static Vector3 Between(Vector3[] points, int index, float t)
    {
        var from = points[index];
        var to = points[index + 1];
        // The ends lack an outer neighbour, so one is mirrored: from 0 to 10 it is -10.
        var before = index > 0 ? points[index - 1] : from - (to - from);
        var after = index + 2 < points.Length ? points[index + 2] : to + (to - from);
        return 0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * (t * t) + (3 * from - before - 3 * to + after) * (t * t * t));
    }
}
