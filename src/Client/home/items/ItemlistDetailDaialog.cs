using System.Globalization;
using Brannock.ScreenManagement;
using Engine;

/// <summary>Describes a thing that the player owns. It answers Yes, with the thing under "item", when they want to use it.</summary>
public sealed class ItemlistDetailDaialog : CommonDialog
{
    [Fill] private ItemIcon itemImage;
    [Fill] private Label itemTitle;
    [Fill] private Label itemCount;
    [Fill] private Label itemDescription;
    [Fill] private Label itemExpireDate;

    public override void StartLoading(ScreenData screenData)
    {
        if (screenData.GetValue<ItemlistItemData>("item") is { } item)
        {
            itemImage.Show(item);
            itemTitle.Text = item.FindName();
            itemCount.Text = $"×{item.Num}";
            itemDescription.Text = item.Description;
            itemExpireDate.SceneObject.SetActive(item.ExpiredAt is not null);
            if (item.ExpiredAt is { } end)
                itemExpireDate.Text = ServerTime.Local(end).ToString(Localization.Get("Item/Item_Expired"), CultureInfo.InvariantCulture);
        }

        FinishLoading();
    }

    public override void OnYesClicked() => DialogClose(DialogResult.Yes, ScreenData);

    public override void OnNoClicked() => DialogClose(DialogResult.None, null);

    /// <summary>It is gone before it answers, since the answer closes the dialogs below it.</summary>
    public override void DialogClose(DialogResult result, ScreenData? screenData) =>
        CloseScreen(() => screenCallback?.Invoke(new DialogResultData(result, screenData)));
}
