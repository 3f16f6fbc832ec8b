using Engine;

/// <summary>Keeps the map from being dragged at first, and may let it follow the board.</summary>
public sealed class StoryMapScroller : Component
{
    [Fill] private bool syncScrolling;
    [Fill] private ScrollView mapScrollRect, chapterScrollRect;

    private float lastPosition;

    protected override void OnCreated()
    {
        mapScrollRect.Enabled = false;
        Enabled = syncScrolling;
    }

    protected override void OnUpdated()
    {
        if (chapterScrollRect.HorizontalPosition != lastPosition)
            mapScrollRect.HorizontalPosition = lastPosition = chapterScrollRect.HorizontalPosition;
    }
}
