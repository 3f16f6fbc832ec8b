/*
 * Lists the stock as rows and hands the chosen box on to TreasureOpenDialog, closing itself first.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Lets the player choose the box for an empty slot.</summary>
public sealed class TreasureSelectDialog : TreasureDialogBase
{
    [Fill] private TreasureSelectItem templateTreasureSelectItem;
    [Fill] private Transform gridLayoutTransform;

    public override void StartLoading(ScreenData screenData)
    {
        // The callback goes on a copy, so the data that came in does not get it.
        treasureBoxData = treasureBoxData with { RefreshStock = ShowStock };
        ShowStock(treasureBoxData);
        FinishLoading();
    }

    private void ShowStock(TreasureBoxData data)
    {
        foreach (var row in gridLayoutTransform.SceneObject.GetComponentsBelow<TreasureSelectItem>())
            row.SceneObject.Destroy();
        // The latest limit comes first; boxes without one count as DateTime.MinValue and so come
        // last.
        foreach (var stock in data.TreasureBoxItems.OrderByDescending(stock => stock.LimitAt))
            GameUtility.MakeClone(templateTreasureSelectItem, gridLayoutTransform)!.Setup(stock, () => Choose(stock));
    }

    private void Choose(TreasureBoxItemData stock)
    {
        // RefreshStock is dropped from the copy because it points to this dialog's list, which is
        // about to close.
        var data = (treasureBoxData with { RefreshStock = null }).ToScreenData();
        data.SetValue("TreasureBoxItemData", stock);
        DialogClose(DialogResult.None, null);
        ScreenManager.DisplayDialog("TreasureOpenDialog", data, ScreenOption.OnScreen);
    }
}
