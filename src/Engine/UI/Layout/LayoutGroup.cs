using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Arranges the children of its object; inactive ones, templates and those that ignore the layout are left out.</summary>
public abstract class LayoutGroup : LayoutComponent, ILayoutSize
{
    private readonly List<Transform> arranged = [];
    private readonly LayoutWish[] wishes = new LayoutWish[2];
    private readonly int[] wishVersions = [-1, -1];
    private int arrangedVersion = -1;
    private Sides padding;
    private ChildAlignment alignment;

    /// <summary>What stays free along the edges.</summary>
    [Fill]
    public Sides Padding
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

    public float MinWidth => Wish(Axis.Horizontal).Min;

    public float MinHeight => Wish(Axis.Vertical).Min;

    public float PreferredWidth => Wish(Axis.Horizontal).Preferred;

    public float PreferredHeight => Wish(Axis.Vertical).Preferred;

    public float FlexibleWidth => Wish(Axis.Horizontal).Flexible;

    public float FlexibleHeight => Wish(Axis.Vertical).Flexible;

    /// <summary>The children that are arranged, in their order.</summary>
    protected ReadOnlySpan<Transform> Arranged
    {
        get
        {
            if (arrangedVersion != Layout.Version)
            {
                arrangedVersion = Layout.Version;
                CollectChildren();
            }

            return CollectionsMarshal.AsSpan(arranged);
        }
    }

    /// <summary>What the group itself would like to have, padding included.</summary>
    protected abstract LayoutWish Measure(Axis axis);

    protected float PaddingOf(Axis axis) => axis == Axis.Horizontal ? padding.Left + padding.Right : padding.Top + padding.Bottom;

    /// <summary>0 for left or top, a half for the middle, 1 for right or bottom.</summary>
    protected float AlignmentOf(Axis axis) => (axis == Axis.Horizontal ? (int)alignment % 3 : (int)alignment / 3) / 2f;

    /// <summary>The distance from the left or top edge at which content of a size begins, by padding and alignment.</summary>
    protected float StartOffset(Axis axis, float contentSize)
    {
        var left = Transform.Rect.Size[(int)axis] - contentSize - PaddingOf(axis);
        return (axis == Axis.Horizontal ? padding.Left : padding.Top) + left * AlignmentOf(axis);
    }

    /// <summary>Puts a child at a distance from the left or top edge.</summary>
    /// <param name="child">The child; its anchors move to the upper left corner.</param>
    /// <param name="axis">Which way.</param>
    /// <param name="offset">The distance from the edge.</param>
    /// <param name="size">Its new size; null keeps it.</param>
    protected void Place(Transform child, Axis axis, float offset, float? size = null) =>
        Layout.Place(child, axis, offset, size ?? child.Rect.Size[(int)axis]);

    /// <summary>What <see cref="Measure"/> has found, reckoned once as long as nothing changes.</summary>
    private protected LayoutWish Wish(Axis axis)
    {
        var index = (int)axis;
        if (wishVersions[index] != Layout.Version)
        {
            wishes[index] = Measure(axis);
            wishVersions[index] = Layout.Version;
        }

        return wishes[index];
    }

    private void CollectChildren()
    {
        arranged.Clear();
        foreach (var child in SceneObject.ChildSpan)
        {
            if (child.ActiveSelf && !child.IsTemplate && child.Transform.IsRect && child.GetComponent<LayoutElement>() is not { IgnoresLayout: true, Enabled: true })
                arranged.Add(child.Transform);
        }
    }
}
