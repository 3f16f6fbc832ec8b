/// <summary>
/// Answer of the deck's purchased notice; Complete goes on without reading it.
/// </summary>
public sealed class ShopDeckPurchasedDialogData(DialogResult result) : DialogResultData(result);
