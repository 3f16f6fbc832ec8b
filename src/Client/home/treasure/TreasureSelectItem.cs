/*
 * Fills one row of the stock list with a kind of box, its limit and its count, and passes a tap to
 * the callback that it is given.
 */
using Brannock.UI;
using Engine;

/// <summary>The boxes of one kind that are in stock.</summary>
public sealed class TreasureSelectItem : Component
{
    [Fill] private ButtonBase myButton;
    [Fill] private Picture boxImage;
    [Fill] private Label titleText;
    [Fill] private Label dateTimeText;
    [Fill] private Label leftCountText;

    public void Setup(TreasureBoxItemData stock, ButtonBase.OnClickCallback chosen)
    {
        TreasurePictures.ShowClosed(stock.Master, boxImage);
        titleText.Text = stock.Master.Name ?? "";
        // Where LocalText gives no date, the row says that the boxes keep for ever.
        dateTimeText.Text = ServerTime.LocalText(stock.strLimitAt, "yyyy/MM/dd") ?? Localization.Get("Treasure/TreasureEndless");
        leftCountText.Text = Localization.Format("Treasure/TreasurekeyCount", stock.Num);
        myButton.SetClickCallback(chosen);
    }
}
