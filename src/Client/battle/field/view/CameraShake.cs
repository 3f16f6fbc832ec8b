using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>One shake of the view, which runs from its creation; see <see cref="CameraShakeManager"/>.</summary>
public sealed class CameraShake : Component
{
    /// <summary>The duration of a shake that runs until it is stopped.</summary>
    private const float Endless = -1;

    /// <summary>The seconds in which a stopped shake dies down.</summary>
    private const float kTransitionDuration = 1;

    private const float kSeedRange = 1000;

    private Vector3 m_seed;
    private double m_startTime;
    private bool m_loop;

    /// <summary>How the strength changes on the way.</summary>
    public enum ShakeType
    {
        Constant = 0,
        EaseIn = 1,
        EaseOut = 2,
        EaseInOut = 3,
    }

    public enum NoiseType
    {
        Perlin = 0,
        Sin = 1,
    }

    [Fill] public ShakeType Shake { get; set; }

    [Fill] public NoiseType Noise { get; set; }

    /// <summary>The largest offset along each axis of the view.</summary>
    [Fill] public Vector3 MoveExtents { get; set; }

    /// <summary>The largest turn about each, in degrees.</summary>
    [Fill] public Vector3 RotateExtents { get; set; }

    [Fill] public float Speed { get; set; }

    /// <summary>In seconds; -1 runs until it is stopped.</summary>
    [Fill] public float Duration { get; set; }

    private static double Now => Stage.Current.Clock.Time;

    private float Way => Duration > 0 ? Math.Clamp((float)(Now - m_startTime) / Duration, 0, 1) : 1;

    private float Strength => (Shake, MathF.Sin(MathF.PI / 2 * Way)) switch
    {
        (ShakeType.Constant, _) => 1,
        (ShakeType.EaseIn, var t) => t,
        (ShakeType.EaseInOut, < 0.5f and var t) => t,
        (_, var t) => 1 - t,
    };

    public bool IsDone() => !m_loop && Way >= 1;

    /// <summary>Lets it die down, or ends it with the next frame. One that is about to end anyway is left alone.</summary>
    public void Finish(bool immediate)
    {
        if (!m_loop && Duration <= kTransitionDuration)
            return;
        (Shake, m_loop, Duration) = (ShakeType.EaseOut, false, kTransitionDuration);
        m_startTime = immediate ? Now - kTransitionDuration : Now;
    }

    public Matrix4x4 ComputeMatrix()
    {
        var at = (new Vector3((float)Now) + m_seed) * Speed;
        var noise = new Vector3(Sample(at.X), Sample(at.Y), Sample(at.Z)) * Strength;
        return Matrix4x4.CreateFromQuaternion(Angles.ToRotation(noise * RotateExtents)) * Matrix4x4.CreateTranslation(noise * MoveExtents);
    }

    protected override void OnCreated()
    {
        m_startTime = Now;
        m_seed = new Vector3(Random.Shared.NextSingle(), Random.Shared.NextSingle(), Random.Shared.NextSingle()) * kSeedRange;
        m_loop = Duration == Endless;
        if (m_loop)
            Duration = kTransitionDuration;
    }

    /// <summary>Gradient noise along a line, from -1 to 1: it passes through 0 at every whole number, each time at another slope.</summary>
    private static float Perlin(float at)
    {
        var cell = (int)MathF.Floor(at);
        var t = at - cell;
        return 2 * float.Lerp(Slope(cell) * t, Slope(cell + 1) * (t - 1), t * t * (3 - 2 * t));

        static float Slope(int cell) => (float)HashCode.Combine(cell) / int.MaxValue;
    }

    private float Sample(float at) => Noise == NoiseType.Sin ? MathF.Sin(at) : Perlin(at);
}
