using System.Numerics;

namespace Engine;

/// <summary>Where content stands behind its viewport. Content that is smaller counts as large as the viewport, and stands by its pivot.</summary>
internal readonly record struct ScrollBounds(Rect View, Rect Content)
{
    private const float Tolerance = 0.01f;

    public static ScrollBounds Measure(SceneObject viewport, SceneObject content)
    {
        var view = viewport.Transform.Rect;
        var transform = content.Transform;
        var size = Vector2.Max(view.Size, transform.Rect.Size * new Vector2(transform.LocalScale.X, transform.LocalScale.Y));
        var corner = new Vector2(transform.LocalPosition.X, transform.LocalPosition.Y) - size * transform.Pivot;
        return new ScrollBounds(view, Rect.Between(corner, corner + size));
    }

    /// <summary>How much more content there is than the viewport shows, across (0) or up (1).</summary>
    public float Hidden(int axis) => Content.Size[axis] - View.Size[axis];

    /// <summary>From 0 at the left or bottom end to 1 at the other. Where all is seen, 0 unless the content hangs below its place.</summary>
    public float Normalized(int axis)
    {
        var hidden = Hidden(axis);
        var passed = View.Min[axis] - Content.Min[axis];
        return hidden > Tolerance ? passed / hidden : passed > Tolerance ? 1 : 0;
    }

    /// <summary>The shift that brings the content to a normalised position.</summary>
    public float WayTo(int axis, float normalized) => View.Min[axis] - normalized * Hidden(axis) - Content.Min[axis];

    /// <summary>After a shift, the shift that closes the gap between an end of the content and the viewport's edge.</summary>
    public float WayBack(int axis, float shift = 0)
    {
        var low = Content.Min[axis] + shift - View.Min[axis];
        var high = Content.Max[axis] + shift - View.Max[axis];
        var way = low > 0 ? -low : high < 0 ? -high : 0;
        return MathF.Abs(way) > Tolerance ? way : 0;
    }
}
