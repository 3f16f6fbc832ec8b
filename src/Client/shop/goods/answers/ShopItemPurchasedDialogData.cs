/// <summary>
/// Answer of the item's purchased notice; Complete goes on without reading it.
/// </summary>
public sealed class ShopItemPurchasedDialogData(DialogResult result) : DialogResultData(result);
