/*
 * Pairs the row labels with the received series by position; labels or series beyond the shorter
 * list are skipped.
 */
using Engine;
using Game.Story;

/// <summary>The titles of the board's rows.</summary>
public sealed class StoryHeader : Component
{
    [Fill] private Label[] HeaderTitles = [];

    public void SetReceivedHeaderData(StoryIndexData.StorySeries[] series)
    {
        foreach (var (title, row) in HeaderTitles.Zip(series))
            title.Text = row.SeriesName ?? "";
    }
}
