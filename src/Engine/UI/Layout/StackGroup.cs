/*
 * Measures and places a group's children, adding sizes up along Direction and taking the largest
 * one across it. Layout calls the horizontal pass first and the vertical one later, so heights are
 * measured with the new widths. Each pass ends in ArrangeAlong or ArrangeAcross, which ask WishOf
 * for each child again and hand offset and size to Place. Measure uses the same WishOf, so the
 * cached totals agree with what is placed. Setters go through Set, which marks the layout stale
 * only when the value differs.
 */
namespace Engine;

/// <summary>What rows and columns share: the children stand one after the other.</summary>
public abstract class StackGroup : LayoutGroup
{
    private float spacing;
    private bool controlsWidth;
    private bool controlsHeight;
    private bool expandsWidth;
    private bool expandsHeight;

    [Fill]
    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Whether children get the width that they would like to have; else they keep theirs.</summary>
    [Fill]
    public bool ControlsWidth
    {
        get => controlsWidth;
        set => Set(ref controlsWidth, value);
    }

    [Fill]
    public bool ControlsHeight
    {
        get => controlsHeight;
        set => Set(ref controlsHeight, value);
    }

    /// <summary>Whether the children share the room that is left, as larger sizes where those are controlled, else as larger gaps.</summary>
    [Fill]
    public bool ExpandsWidth
    {
        get => expandsWidth;
        set => Set(ref expandsWidth, value);
    }

    [Fill]
    public bool ExpandsHeight
    {
        get => expandsHeight;
        set => Set(ref expandsHeight, value);
    }

    private protected abstract Axis Direction { get; }

    public override void LayoutHorizontally() => Arrange(Axis.Horizontal);

    public override void LayoutVertically() => Arrange(Axis.Vertical);

    protected override LayoutWish Measure(Axis axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var child in Arranged)
        {
            var wish = WishOf(child, axis);
            if (axis == Direction)
            {
                min += wish.Min + spacing;
                preferred += wish.Preferred + spacing;
                flexible += wish.Flexible;
            }
            else
            {
                min = Math.Max(min, wish.Min);
                preferred = Math.Max(preferred, wish.Preferred);
                flexible = Math.Max(flexible, wish.Flexible);
            }
        }

        // The loop adds a spacing after each child, so one is taken off again: children of 50 and
        // 30, spacing 10 and padding 20 give 100 + 20 - 10 = 110.
        var around = PaddingOf(axis) - (axis == Direction && Arranged.Length > 0 ? spacing : 0);
        return new LayoutWish(min + around, Math.Max(min, preferred) + around, flexible);
    }

    private bool Controls(Axis axis) => axis == Axis.Horizontal ? controlsWidth : controlsHeight;

    private LayoutWish WishOf(Transform child, Axis axis)
    {
        var expands = axis == Axis.Horizontal ? expandsWidth : expandsHeight;
        if (!Controls(axis))
        {
            // The present size serves as least and preferred alike, so a child that is not
            // controlled never shrinks; expanding only widens its slot.
            var size = child.Rect.Size[(int)axis];
            return new LayoutWish(size, size, expands ? 1 : 0);
        }

        var flexible = Layout.FlexibleSize(child.SceneObject, axis);
        return new LayoutWish(Layout.MinSize(child.SceneObject, axis), Layout.PreferredSize(child.SceneObject, axis), expands ? Math.Max(1, flexible) : flexible);
    }

    private void Arrange(Axis axis)
    {
        if (axis == Direction)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    private void ArrangeAcross(Axis axis)
    {
        var room = Transform.Rect.Size[(int)axis] - PaddingOf(axis);
        foreach (var child in Arranged)
        {
            var wish = WishOf(child, axis);
            // With least 20 and preferred 50, a room of 100 gives 50, or 100 if flexible; a room
            // of 10 gives 20 and overflows. The inner Max is needed because Math.Clamp throws when
            // its upper bound is below the lower.
            var size = Controls(axis) ? Math.Clamp(room, wish.Min, Math.Max(wish.Min, wish.Flexible > 0 ? room : wish.Preferred)) : wish.Preferred;
            Place(child, axis, StartOffset(axis, size), size);
        }
    }

    private void ArrangeAlong(Axis axis)
    {
        var size = Transform.Rect.Size[(int)axis];
        var total = Wish(axis);
        var surplus = Math.Max(0, size - total.Preferred);
        var perShare = total.Flexible > 0 ? surplus / total.Flexible : 0;
        // Between the least and the wanted size all children grow alike.
        var growth = total.Preferred > total.Min ? Math.Clamp((size - total.Min) / (total.Preferred - total.Min), 0, 1) : 1;
        // Shares use up the surplus, so the content fills the group and alignment shifts nothing.
        // Without shares, a size of 200 and a preferred 110 leave 90 for alignment to divide.
        var content = surplus > 0 ? total.Preferred + perShare * total.Flexible : size;
        var at = StartOffset(axis, content - PaddingOf(axis));
        foreach (var child in Arranged)
        {
            var wish = WishOf(child, axis);
            // Growth is 1 whenever there is a surplus, so shares come on top of the full preferred
            // size.
            var room = wish.Min + (wish.Preferred - wish.Min) * growth + wish.Flexible * perShare;
            if (Controls(axis))
                Place(child, axis, at, room);
            else
                Place(child, axis, at + (room - wish.Preferred) * AlignmentOf(axis), wish.Preferred);
            // Advances by the slot, not by the child's size, which may be smaller.
            at += room + spacing;
        }
    }
}
