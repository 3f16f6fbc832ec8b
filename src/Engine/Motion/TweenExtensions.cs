using System.Numerics;

namespace Engine;

/// <summary>The tweens of what things on the stage have in common.</summary>
public static class TweenExtensions
{
    /// <summary>Moves to a point in the world.</summary>
    public static Tween MoveTo(this Transform transform, Vector3 position, float seconds) => throw new NotImplementedException();

    /// <summary>Moves to a point in the parent's coordinates.</summary>
    public static Tween MoveLocalTo(this Transform transform, Vector3 position, float seconds) => throw new NotImplementedException();

    public static Tween MoveAnchoredTo(this Transform transform, Vector2 position, float seconds) => throw new NotImplementedException();

    /// <summary>Moves through points in the world on a smooth curve, at an even speed.</summary>
    public static Tween MoveThrough(this Transform transform, IReadOnlyList<Vector3> points, float seconds) => throw new NotImplementedException();

    /// <summary>Turns the shortest way to a rotation in the world.</summary>
    public static Tween RotateTo(this Transform transform, Quaternion rotation, float seconds) => throw new NotImplementedException();

    /// <summary>Turns the shortest way to angles in degrees.</summary>
    public static Tween RotateTo(this Transform transform, Vector3 angles, float seconds) => throw new NotImplementedException();

    /// <summary>Turns the shortest way to a rotation against the parent.</summary>
    public static Tween RotateLocalTo(this Transform transform, Quaternion rotation, float seconds) => throw new NotImplementedException();

    public static Tween RotateLocalTo(this Transform transform, Vector3 angles, float seconds) => throw new NotImplementedException();

    public static Tween ScaleTo(this Transform transform, Vector3 scale, float seconds) => throw new NotImplementedException();

    public static Tween ScaleTo(this Transform transform, float scale, float seconds) => throw new NotImplementedException();

    /// <summary>Changes the size difference to the anchors; the size itself where they are equal.</summary>
    public static Tween ResizeTo(this Transform transform, Vector2 size, float seconds) => throw new NotImplementedException();

    public static Tween ColorTo(this Graphic graphic, Color color, float seconds) => throw new NotImplementedException();

    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) => throw new NotImplementedException();

    public static Tween FadeTo(this SoundPlayer player, float volume, float seconds) => throw new NotImplementedException();
}
