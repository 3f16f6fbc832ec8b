/// <summary>
/// Answer of the deck shortage notice, which ShowShortage does not read.
/// </summary>
public sealed class ShopDeckAlertDialogData(DialogResult result) : DialogResultData(result);
