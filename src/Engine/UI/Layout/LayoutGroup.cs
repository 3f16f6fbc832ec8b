using System.Numerics;

namespace Engine;

/// <summary>Arranges the children of its object; inactive ones, templates and those that ignore the layout are left out.</summary>
public abstract class LayoutGroup : LayoutComponent, ILayoutSize
{
    private Vector4 padding;
    private ChildAlignment alignment;

    /// <summary>The free edges: left, bottom, right, top.</summary>
    [Fill]
    public Vector4 Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    [Fill]
    public ChildAlignment Alignment
    {
        get => alignment;
        set => Set(ref alignment, value);
    }

    public float MinWidth => 0;

    public float MinHeight => 0;

    public float PreferredWidth => 0;

    public float PreferredHeight => 0;

    public float FlexibleWidth => 0;

    public float FlexibleHeight => 0;

    /// <summary>The children that are arranged, in their order.</summary>
    protected IReadOnlyList<Transform> Arranged => throw new NotImplementedException();

    /// <summary>The distance from the left or top edge at which content of a size begins, by padding and alignment.</summary>
    protected float StartOffset(Axis axis, float contentSize) => throw new NotImplementedException();

    /// <summary>Puts a child at a distance from the left or top edge.</summary>
    /// <param name="child">The child; its anchors move to the upper left corner.</param>
    /// <param name="axis">Which way.</param>
    /// <param name="offset">The distance from the edge.</param>
    /// <param name="size">Its new size; null keeps it.</param>
    protected void Place(Transform child, Axis axis, float offset, float? size = null) => throw new NotImplementedException();
}
