/// <summary>
/// Shared by the item confirmation and the item shortage notice, both with Yes.
/// </summary>
public sealed class ShopItemConfirmDialogData(DialogResult result) : DialogResultData(result);
