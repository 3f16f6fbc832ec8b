/// <summary>
/// Answer of the fixed pack shortage notice, which ShowShortage does not read.
/// </summary>
public sealed class ShopFixedPackAlertDialogData(DialogResult result) : DialogResultData(result);
