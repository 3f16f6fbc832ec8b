using System.Globalization;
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
        dateTimeText.Text = stock.LimitAt == DateTime.MinValue
            ? Localization.Get("Treasure/TreasureEndless")
            : ServerTime.Local(stock.LimitAt).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
        leftCountText.Text = Localization.Format("Treasure/TreasurekeyCount", stock.Num);
        myButton.SetClickCallback(chosen);
    }
}
