/// <summary>
/// Tells ShopDeckDialog how the confirmation ended; None leaves that dialog open.
/// </summary>
public sealed class ShopDeckConfirmDialogData(DialogResult result) : DialogResultData(result);
