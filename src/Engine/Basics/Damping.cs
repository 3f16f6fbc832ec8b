using System.Numerics;

namespace Engine;

/// <summary>Moves a value to rest as a well damped spring does: softly, without swinging past, and alike at every frame rate.</summary>
public static class Damping
{
    /// <param name="present">The value now.</param>
    /// <param name="rest">Where it comes to rest.</param>
    /// <param name="speed">Its speed in units a second, carried from step to step.</param>
    /// <param name="time">About how many seconds the way takes.</param>
    /// <param name="seconds">The length of this step.</param>
    /// <returns>The value after the step.</returns>
    public static float Step(float present, float rest, ref float speed, float time, float seconds)
    {
        var stiffness = 2 / Math.Max(time, 0.0001f);
        var decay = MathF.Exp(-stiffness * seconds);
        var away = present - rest;
        var pull = (speed + stiffness * away) * seconds;
        speed = (speed - stiffness * pull) * decay;
        return rest + (away + pull) * decay;
    }

    /// <inheritdoc cref="Step(float, float, ref float, float, float)"/>
    public static Vector3 Step(Vector3 present, Vector3 rest, ref Vector3 speed, float time, float seconds) => new(
        Step(present.X, rest.X, ref speed.X, time, seconds),
        Step(present.Y, rest.Y, ref speed.Y, time, seconds),
        Step(present.Z, rest.Z, ref speed.Z, time, seconds));

    /// <summary>Takes from a way what is due in one step, ever less, so that a jolt becomes a short run.</summary>
    /// <param name="rest">What is left of the way.</param>
    /// <param name="least">A rest below this is taken whole.</param>
    /// <param name="seconds">The length of this step.</param>
    public static float Take(ref float rest, float least, float seconds)
    {
        var part = MathF.Abs(rest) < least ? rest : rest * (1 - MathF.Exp(-15 * seconds));
        rest -= part;
        return part;
    }
}
