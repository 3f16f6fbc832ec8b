using System.Numerics;
using Engine;

namespace Brannock.Extensions;

/// <summary>Reads and changes the size, pivot and corners of a rectangle, whether or not it stretches with its parent.</summary>
public static class RectTransformExtension
{
    public static bool isStretchX(this Transform rt) => rt.AnchorMin.X == 0 && rt.AnchorMax.X == 1;

    public static bool isStretchY(this Transform rt) => rt.AnchorMin.Y == 0 && rt.AnchorMax.Y == 1;

    public static float GetSizeX(this Transform rt) => rt.isStretchX() ? rt.Rect.Width : rt.SizeDelta.X;

    public static float GetSizeY(this Transform rt) => rt.isStretchY() ? rt.Rect.Height : rt.SizeDelta.Y;

    public static Vector2 GetSize(this Transform rt) => new(rt.GetSizeX(), rt.GetSizeY());

    public static void SetSizeX(this Transform rt, float sizeX) =>
        rt.SizeDelta = rt.SizeDelta with { X = rt.isStretchX() ? rt.SizeDelta.X + (sizeX - rt.Rect.Width) : sizeX };

    public static void SetSizeY(this Transform rt, float sizeY) =>
        rt.SizeDelta = rt.SizeDelta with { Y = rt.isStretchY() ? rt.SizeDelta.Y + (sizeY - rt.Rect.Height) : sizeY };

    /// <summary>Both of the above. <see cref="Transform.SetSize"/> differs where the anchors stretch an axis only in part.</summary>
    public static void SetSize(Transform rt, Vector2 size)
    {
        rt.SetSizeX(size.X);
        rt.SetSizeY(size.Y);
    }

    public static void AddSizeX(this Transform rt, float x) => rt.AddSize(new Vector2(x, 0));

    public static void AddSizeY(this Transform rt, float y) => rt.AddSize(new Vector2(0, y));

    public static void AddSize(this Transform rt, Vector2 size) => rt.SizeDelta += size;

    /// <summary>Lets a rectangle that stretches fill its parent's width.</summary>
    public static void StretchFullX(this Transform rt)
    {
        if (rt.isStretchX())
            rt.SizeDelta = rt.SizeDelta with { X = 0 };
    }

    public static void StretchFullY(this Transform rt)
    {
        if (rt.isStretchY())
            rt.SizeDelta = rt.SizeDelta with { Y = 0 };
    }

    public static void StretchFull(this Transform rt)
    {
        rt.StretchFullX();
        rt.StretchFullY();
    }

    public static void SetAnchors(this Transform rt, Vector2 v) => rt.AnchorMin = rt.AnchorMax = v;

    /// <summary>Moves the pivot and leaves the rectangle where it is.</summary>
    public static void SetPivot(this Transform rt, Vector2 pivot)
    {
        var way = (rt.Pivot - pivot) * rt.SizeDelta * new Vector2(rt.LocalScale.X, rt.LocalScale.Y);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Angles.FromRotation(rt.Rotation).Z));
        // The anchors carry the stretched part of the size along by themselves.
        rt.Pivot = pivot;
        rt.LocalPosition -= new Vector3(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos, 0);
    }

    public static void SetPivotAndAnchors(this Transform rt, Vector2 v)
    {
        rt.SetPivot(v);
        rt.SetAnchors(v);
    }

    /// <summary>Whether the middle of another rectangle, wherever that one hangs, lies in this one.</summary>
    public static bool HasInside(this Transform rt, Transform other)
    {
        var middle = Vector3.Transform(other.ToWorld(new Vector3(other.Rect.Center, 0)), rt.WorldToLocal);
        return rt.Rect.Contains(new Vector2(middle.X, middle.Y));
    }

    /// <summary>A corner in the coordinates of the anchored position, pushed outwards by the offset.</summary>
    public static Vector2 LeftTopPosition(this Transform rt, Vector2 offset) => rt.Corner(new Vector2(0, 1), offset);

    /// <inheritdoc cref="LeftTopPosition"/>
    public static Vector2 LeftBottomPosition(this Transform rt, Vector2 offset) => rt.Corner(new Vector2(0, 0), offset);

    /// <inheritdoc cref="LeftTopPosition"/>
    public static Vector2 RightTopPosition(this Transform rt, Vector2 offset) => rt.Corner(new Vector2(1, 1), offset);

    /// <inheritdoc cref="LeftTopPosition"/>
    public static Vector2 RightBottomPosition(this Transform rt, Vector2 offset) => rt.Corner(new Vector2(1, 0), offset);

    /// <summary>Lets a rectangle keep its present size and be placed by its upper left corner.</summary>
    internal static void PinToCorner(this Transform rt)
    {
        var size = rt.Rect.Size;
        rt.SetPivotAndAnchors(new Vector2(0, 1));
        rt.SetSize(size);
    }

    private static Vector2 Corner(this Transform rt, Vector2 corner, Vector2 offset) =>
        rt.AnchoredPosition + rt.GetSize() * (corner - rt.Pivot) + offset * (corner * 2 - Vector2.One);
}
