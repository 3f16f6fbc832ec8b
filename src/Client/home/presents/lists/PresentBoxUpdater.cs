/*
 * Fills the labels and icon that both lists share, while the derived updaters choose the time and
 * its text key.
 */
using Brannock.AdvScroll;
using Engine;

namespace Game.PresentBox;

/// <summary>What the rows of both lists show of a present.</summary>
public abstract class PresentBoxUpdater : AdvScrollUpdaterBase
{
    [Fill] private ItemIcon ItemImage;
    [Fill] private Label TitleText;
    [Fill] private Label MessageText;
    [Fill] private Label TimeText;

    protected void Show(PresentItem present, string timeTerm, string? time)
    {
        ItemImage.Show(present);
        TitleText.Text = present.ItemName();
        MessageText.Text = present.Message;
        // A present that waits for ever has no time; the empty text also clears what a recycled
        // row showed before.
        TimeText.Text = time is null ? "" : Localization.Format(timeTerm, time);
    }
}
