/// <summary>
/// Tells ShopFixedPack whether to start over, close or stay as it is.
/// </summary>
public sealed class ShopFixedPackConfirmDialogData(DialogResult result) : DialogResultData(result);
