using Engine;

/// <summary>Asks for as much room as the text inside needs. What goes beyond the limit can be scrolled.</summary>
public sealed class TextRoom : Component, ILayoutSize
{
    private Label? text;

    /// <summary>What lies between the edges and the text.</summary>
    [Fill]
    private Sides margin;

    [Fill]
    private float highest;

    public float PreferredWidth => -1;

    public float PreferredHeight => text is null ? -1 : Math.Min(text.HeightAt(Transform.Rect.Width - margin.Left - margin.Right) + margin.Top + margin.Bottom, highest);

    public int LayoutPriority => 1;

    protected override void OnCreated() => text = GetComponentBelow<Label>();
}
