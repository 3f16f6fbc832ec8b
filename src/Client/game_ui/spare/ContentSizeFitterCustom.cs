using System.Numerics;
using Engine;

/// <summary>Gives its object the size that the content would like to have, but, where wished, no more than the parent has.</summary>
public sealed class ContentSizeFitterCustom : SizeFitter
{
    private LimitDirection limit;

    public enum LimitDirection
    {
        Both = 0,
        Horizontal = 1,
        Vertical = 2,
        None = 3,
    }

    /// <summary>Which way the parent limits the size.</summary>
    [Fill]
    public LimitDirection limitDirection
    {
        get => limit;
        set => Set(ref limit, value);
    }

    /// <summary>Whether content without a limit stands in the middle of the parent, or hangs from its top once it is too large.</summary>
    [Fill]
    public bool PivotControl { get; set; }

    protected override float SizeFor(Axis axis, FitMode mode)
    {
        var size = base.SizeFor(axis, mode);
        if (mode != FitMode.Preferred || SceneObject.Parent is not { } parent)
            return size;
        var room = parent.Transform.Rect.Size[(int)axis];
        if (limit == LimitDirection.Both || limit == (axis == Axis.Horizontal ? LimitDirection.Horizontal : LimitDirection.Vertical))
            return Math.Min(room, size);
        if (PivotControl)
            Transform.AnchorMin = Transform.AnchorMax = Transform.Pivot = new Vector2(0.5f, room <= size ? 1 : 0.5f);
        return size;
    }
}
