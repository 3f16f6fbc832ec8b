namespace Engine;

/// <summary>The courses behind <see cref="Ease"/>.</summary>
internal static class Easing
{
    /// <summary>How far a movement has come after a part of its time; both run from 0 to 1.</summary>
    public static float At(Ease ease, float time) => ease switch
    {
        Ease.SineIn => In(0, time),
        Ease.SineOut => Out(0, time),
        Ease.SineInOut => InOut(0, time),
        Ease.QuadIn => In(2, time),
        Ease.QuadOut => Out(2, time),
        Ease.QuadInOut => InOut(2, time),
        Ease.CubicIn => In(3, time),
        Ease.CubicOut => Out(3, time),
        Ease.CubicInOut => InOut(3, time),
        Ease.QuartIn => In(4, time),
        Ease.QuartOut => Out(4, time),
        Ease.QuartInOut => InOut(4, time),
        Ease.ExpoIn => In(10, time),
        Ease.ExpoOut => Out(10, time),
        Ease.ExpoInOut => InOut(10, time),
        _ => time,
    };

    private static float Out(int course, float time) => 1 - In(course, 1 - time);

    private static float InOut(int course, float time) => time < 0.5f ? In(course, time * 2) / 2 : 1 - In(course, 2 - time * 2) / 2;

    /// <summary>The gathering half of a course: 0 is a sine, 2 to 4 a power, 10 an exponential.</summary>
    private static float In(int course, float time) => course switch
    {
        0 => 1 - MathF.Cos(time * (MathF.PI / 2)),
        2 => time * time,
        3 => time * time * time,
        4 => time * time * time * time,
        _ => time <= 0 ? 0 : time >= 1 ? 1 : MathF.Pow(2, 10 * (time - 1)),
    };
}
