/*
 * Each method starts a tween that carries a property of its target from the value held when the
 * tween begins, after any delay, to the given end. Most hand a getter and a setter to Tween.To,
 * while MoveThrough builds its ValueTween directly because it needs its own mixing function.
 * Creating a tween already registers it with the stage's TweenRunner, so the result is only needed
 * to chain settings, wait or kill. Where two running tweens write the same property, the one made
 * later wins in each frame.
 */
using System.Numerics;

namespace Engine;

/// <summary>The tweens of what things on the stage have in common.</summary>
public static class TweenExtensions
{
    /// <summary>Moves to a point in the world.</summary>
    public static Tween MoveTo(this Transform transform, Vector3 position, float seconds) =>
        Tween.To(transform, static t => t.Position, static (t, value) => t.Position = value, position, seconds);

    /// <summary>Moves to a point in the parent's coordinates.</summary>
    public static Tween MoveLocalTo(this Transform transform, Vector3 position, float seconds) =>
        Tween.To(transform, static t => t.LocalPosition, static (t, value) => t.LocalPosition = value, position, seconds);

    /// <summary>
    /// Writes both axes at each step, so beside a running MoveAnchoredXTo or MoveAnchoredYTo the
    /// tween made later decides.
    /// </summary>
    public static Tween MoveAnchoredTo(this Transform transform, Vector2 position, float seconds) =>
        Tween.To(transform, static t => t.AnchoredPosition, static (t, value) => t.AnchoredPosition = value, position, seconds);

    /// <summary>
    /// Reads the present position at each step and replaces X alone, so a tween of Y can run on the
    /// same transform at the same time.
    /// </summary>
    public static Tween MoveAnchoredXTo(this Transform transform, float x, float seconds) =>
        Tween.To(transform, static t => t.AnchoredPosition.X, static (t, value) => t.AnchoredPosition = t.AnchoredPosition with { X = value }, x, seconds);

    public static Tween MoveAnchoredYTo(this Transform transform, float y, float seconds) =>
        Tween.To(transform, static t => t.AnchoredPosition.Y, static (t, value) => t.AnchoredPosition = t.AnchoredPosition with { Y = value }, y, seconds);

    /// <summary>Moves through points in the world on a smooth curve, at an even speed.</summary>
    public static Tween MoveThrough(this Transform transform, IReadOnlyList<Vector3> points, float seconds)
    {
        // Built at the first step, because the start is unknown until then, and kept for further
        // loops, which begin from the same start.
        CurvedPath? path = null;
        // The last point is read at once, so an empty list fails here, before a tween is
        // registered. The mix ignores that end and asks the path for the point at the share.
        var tween = new ValueTween<Transform, Vector3>(
            transform,
            static t => t.Position,
            static (t, value) => t.Position = value,
            points[^1],
            seconds,
            (start, _, share) => (path ??= new CurvedPath(start, points)).At(share));
        // The default QuadOut would slow the movement towards the end and spoil the even speed.
        return tween.Eased(Ease.Linear);
    }

    /// <summary>Turns the shortest way to a rotation in the world.</summary>
    public static Tween RotateTo(this Transform transform, Quaternion rotation, float seconds) =>
        Tween.To(transform, static t => t.Rotation, static (t, value) => t.Rotation = value, rotation, seconds);

    /// <summary>Turns the shortest way to angles in degrees.</summary>
    public static Tween RotateTo(this Transform transform, Vector3 angles, float seconds) => transform.RotateTo(Angles.ToRotation(angles), seconds);

    /// <summary>Turns the shortest way to a rotation against the parent.</summary>
    public static Tween RotateLocalTo(this Transform transform, Quaternion rotation, float seconds) =>
        Tween.To(transform, static t => t.LocalRotation, static (t, value) => t.LocalRotation = value, rotation, seconds);

    /// <summary>
    /// The angles become a single rotation before the tween begins, so whole turns are lost: 360
    /// degrees ends where 0 does.
    /// </summary>
    public static Tween RotateLocalTo(this Transform transform, Vector3 angles, float seconds) =>
        transform.RotateLocalTo(Angles.ToRotation(angles), seconds);

    public static Tween ScaleTo(this Transform transform, Vector3 scale, float seconds) =>
        Tween.To(transform, static t => t.LocalScale, static (t, value) => t.LocalScale = value, scale, seconds);

    public static Tween ScaleTo(this Transform transform, float scale, float seconds) => transform.ScaleTo(new Vector3(scale), seconds);

    /// <summary>Changes the size difference to the anchors; the size itself where they are equal.</summary>
    public static Tween ResizeTo(this Transform transform, Vector2 size, float seconds) =>
        Tween.To(transform, static t => t.SizeDelta, static (t, value) => t.SizeDelta = value, size, seconds);

    /// <summary>
    /// Alpha is part of the colour written here, so this competes with a FadeTo on the same
    /// graphic.
    /// </summary>
    public static Tween ColorTo(this Graphic graphic, Color color, float seconds) =>
        Tween.To(graphic, static g => g.Color, static (g, value) => g.Color = value, color, seconds);

    /// <summary>
    /// Takes the colour anew at each step and changes alpha alone, so other changes to the colour
    /// in the meantime survive.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Tween.To(graphic, static g => g.Color.A, static (g, value) => g.Color = g.Color.WithAlpha(value), alpha, seconds);

    public static Tween FadeTo(this OpacityGroup group, float opacity, float seconds) =>
        Tween.To(group, static g => g.Opacity, static (g, value) => g.Opacity = value, opacity, seconds);

    /// <summary>Scrolls to a normalised position.</summary>
    public static Tween ScrollTo(this ScrollView view, Vector2 position, float seconds) =>
        Tween.To(view, static v => v.NormalizedPosition, static (v, value) => v.NormalizedPosition = value, position, seconds);

    public static Tween SlideTo(this Slider slider, float value, float seconds) =>
        Tween.To(slider, static s => s.Value, static (s, next) => s.Value = next, value, seconds);

    public static Tween FadeTo(this SoundPlayer player, float volume, float seconds) =>
        Tween.To(player, static p => p.Volume, static (p, value) => p.Volume = value, volume, seconds);
}
