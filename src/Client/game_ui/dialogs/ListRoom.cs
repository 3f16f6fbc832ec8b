using Engine;

/// <summary>Asks for as much room as the rows of its list need. What goes beyond the limit can be scrolled.</summary>
public sealed class ListRoom : Component, ILayoutSize
{
    [Fill]
    private float highest;

    private float needed;

    public float PreferredWidth => -1;

    public float PreferredHeight => needed;

    public int LayoutPriority => 1;

    protected override void OnLateUpdated()
    {
        var height = Math.Min(GetComponent<ScrollView>()!.Content!.Transform.Rect.Height, highest);
        if (height == needed)
            return;
        needed = height;
        Stage.Current.MarkLayout(SceneObject);
    }
}
