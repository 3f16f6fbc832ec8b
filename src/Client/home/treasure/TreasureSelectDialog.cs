using Brannock.ScreenManagement;
using Engine;

/// <summary>Lets the player choose the box for an empty slot.</summary>
public sealed class TreasureSelectDialog : TreasureDialogBase
{
    [Fill] private TreasureSelectItem templateTreasureSelectItem;
    [Fill] private Transform gridLayoutTransform;

    public override void StartLoading(ScreenData screenData)
    {
        foreach (var stock in treasureBoxData.TreasureBoxItems.OrderByDescending(stock => stock.LimitAt))
            GameUtility.MakeClone(templateTreasureSelectItem, gridLayoutTransform)!.Setup(stock, () => Choose(stock));
        FinishLoading();
    }

    private void Choose(TreasureBoxItemData stock)
    {
        var data = treasureBoxData.ToScreenData();
        data.SetValue("TreasureBoxItemData", stock);
        DialogClose(DialogResult.None, null);
        ScreenManager.DisplayDialog("TreasureOpenDialog", data, ScreenOption.OnScreen);
    }
}
