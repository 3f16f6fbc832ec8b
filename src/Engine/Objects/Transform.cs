using System.Numerics;

namespace Engine;

/// <summary>
/// Where an object stands. A rectangle takes its place and size from its parent's rectangle through anchors;
/// an object without one (<see cref="IsRect"/> false) stands at its anchored position from the parent's pivot and has no size.
/// y points up.
/// </summary>
public sealed class Transform
{
    private readonly SceneObject owner;
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 sizeDelta;
    private Vector3 anchoredPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private bool isRect;

    private bool stale = true;
    private Rect rect;
    private Vector3 localPosition;
    private Matrix4x4 localToWorld;

    internal Transform(SceneObject owner)
    {
        this.owner = owner;
    }

    public SceneObject SceneObject => owner;

    /// <summary>Counts up with every change of place, rotation, scale or size, the parents' changes included.</summary>
    public int Version { get; private set; }

    public bool IsRect
    {
        get => isRect;
        set => Change(ref isRect, value, true);
    }

    /// <summary>The corners' anchors in the parent's rectangle, from 0 to 1.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value, true);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value, true);
    }

    /// <summary>The point of the rectangle that is placed, turned and scaled about; from 0 to 1.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value, true);
    }

    /// <summary>The size beyond the distance of the anchors; the size itself where they are equal.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(ref sizeDelta, value, true);
    }

    /// <summary>The pivot's place, from the anchors' point for the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => new(anchoredPosition.X, anchoredPosition.Y);
        set => AnchoredPosition3D = new Vector3(value, anchoredPosition.Z);
    }

    public Vector3 AnchoredPosition3D
    {
        get => anchoredPosition;
        set => Change(ref anchoredPosition, value, false);
    }

    /// <summary>The lower left corner, from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The resulting rectangle in own coordinates: the pivot is the origin.</summary>
    public Rect Rect
    {
        get
        {
            Refresh();
            return rect;
        }
    }

    /// <summary>The pivot's place in the parent's coordinates.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            Refresh();
            return localPosition;
        }
        set => AnchoredPosition3D += value - LocalPosition;
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set => Change(ref localRotation, value, false);
    }

    /// <summary>The rotation in degrees, turned about z first, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set => Change(ref localScale, value, false);
    }

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return localToWorld;
        }
    }

    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = owner.Parent is { } parent ? parent.Transform.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get
        {
            var rotation = localRotation;
            for (var above = owner.Parent; above is not null; above = above.Parent)
                rotation = above.Transform.localRotation * rotation;
            return rotation;
        }
        set => LocalRotation = owner.Parent is { } parent ? Quaternion.Inverse(parent.Transform.Rotation) * value : value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 ToLocal(Vector3 world) => Vector3.Transform(world, WorldToLocal);

    /// <summary>Sets the size whatever the anchors are; the pivot stays where it is.</summary>
    public void SetSize(Vector2 size)
    {
        var space = owner.Parent?.Transform is { isRect: true } parent ? parent.Rect.Size : Vector2.Zero;
        SizeDelta = size - (anchorMax - anchorMin) * space;
    }

    internal void CopyFrom(Transform other)
    {
        anchorMin = other.anchorMin;
        anchorMax = other.anchorMax;
        pivot = other.pivot;
        sizeDelta = other.sizeDelta;
        anchoredPosition = other.anchoredPosition;
        localRotation = other.localRotation;
        localScale = other.localScale;
        isRect = other.isRect;
        stale = true;
    }

    /// <summary>Says that what this place is reckoned from has changed, for this object and all below it.</summary>
    internal void MarkStale()
    {
        if (stale)
            return;
        stale = true;
        Version++;
        foreach (var child in owner.ChildSpan)
            child.Transform.MarkStale();
    }

    private void Change<T>(ref T field, T value, bool resizes)
    {
        if (EqualityComparer<T>.Default.Equals(field, value) || owner.IsDestroyed)
            return;
        field = value;
        MarkStale();
        if (resizes && isRect)
            owner.Stage?.MarkLayout(owner);
    }

    private void Refresh()
    {
        if (!stale)
            return;
        var parent = owner.Parent?.Transform;
        if (isRect)
        {
            var space = parent is { isRect: true } ? parent.Rect : default;
            var size = Vector2.Max(Vector2.Zero, (anchorMax - anchorMin) * space.Size + sizeDelta);
            rect = new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
            var anchor = space.Min + space.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
            localPosition = anchoredPosition + new Vector3(anchor, 0);
        }
        else
        {
            rect = default;
            localPosition = anchoredPosition;
        }

        var local = Matrix4x4.CreateScale(localScale);
        if (!localRotation.IsIdentity)
            local *= Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        localToWorld = parent is null ? local : local * parent.LocalToWorld;
        stale = false;
    }
}
