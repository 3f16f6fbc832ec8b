namespace Engine;

/// <summary>Says by hand what size its object would like to have, or keeps it out of the group's layout. Sizes below 0 say nothing.</summary>
public sealed class LayoutElement : Component, ILayoutSize
{
    private bool ignoresLayout;
    private float minWidth = -1;
    private float minHeight = -1;
    private float preferredWidth = -1;
    private float preferredHeight = -1;
    private float flexibleWidth = -1;
    private float flexibleHeight = -1;

    /// <summary>Whether the group above leaves the object alone.</summary>
    [Fill]
    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set => Set(ref ignoresLayout, value);
    }

    [Fill]
    public float MinWidth
    {
        get => minWidth;
        set => Set(ref minWidth, value);
    }

    [Fill]
    public float MinHeight
    {
        get => minHeight;
        set => Set(ref minHeight, value);
    }

    [Fill]
    public float PreferredWidth
    {
        get => preferredWidth;
        set => Set(ref preferredWidth, value);
    }

    [Fill]
    public float PreferredHeight
    {
        get => preferredHeight;
        set => Set(ref preferredHeight, value);
    }

    /// <summary>Its share of the room that is left.</summary>
    [Fill]
    public float FlexibleWidth
    {
        get => flexibleWidth;
        set => Set(ref flexibleWidth, value);
    }

    [Fill]
    public float FlexibleHeight
    {
        get => flexibleHeight;
        set => Set(ref flexibleHeight, value);
    }

    public int LayoutPriority => 1;

    private void Set<T>(ref T field, T value)
    {
        if (IsDestroyed || EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        SceneObject?.Stage?.MarkLayout(SceneObject);
    }
}
