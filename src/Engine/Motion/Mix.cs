/*
 * Picks the functions for a type once, when Mix of that type is first used, and keeps them in
 * static fields, so that a tween needs no type test for each frame. A type that cannot be mixed
 * fails at that first use, with the exception wrapped in a TypeInitializationException.
 */
using System.Numerics;

namespace Engine;

/// <summary>What tweens do with values of a type.</summary>
internal static class Mix<T>
{
    /// <summary>The value between two others.</summary>
    public static readonly Func<T, T, float, T> Between = FindBetween();

    /// <summary>The value in whole units; null for types that have none.</summary>
    public static readonly Func<T, T>? Whole = FindWhole();

    private static Func<T, T, float, T> FindBetween()
    {
        // Only the type of the default value matters; for a reference type it is null and falls
        // through to the last case.
        Delegate? found = default(T) switch
        {
            float => (Func<float, float, float, float>)((a, b, t) => a + (b - a) * t),
            Vector2 => (Func<Vector2, Vector2, float, Vector2>)Vector2.Lerp,
            Vector3 => (Func<Vector3, Vector3, float, Vector3>)Vector3.Lerp,
            Quaternion => (Func<Quaternion, Quaternion, float, Quaternion>)Quaternion.Slerp,
            Color => (Func<Color, Color, float, Color>)Color.Lerp,
            _ => null,
        };
        return found as Func<T, T, float, T> ?? throw new NotSupportedException($"A tween cannot move a {typeof(T).Name}.");
    }

    private static Func<T, T>? FindWhole()
    {
        // MathF.Round takes halves to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
        Delegate? found = default(T) switch
        {
            float => (Func<float, float>)MathF.Round,
            Vector2 => (Func<Vector2, Vector2>)(v => new Vector2(MathF.Round(v.X), MathF.Round(v.Y))),
            Vector3 => (Func<Vector3, Vector3>)(v => new Vector3(MathF.Round(v.X), MathF.Round(v.Y), MathF.Round(v.Z))),
            _ => null,
        };
        return found as Func<T, T>;
    }
}
