/*
 * Answers Yes with the confirmation's data type, however it is closed.
 */
using Game.Shop;

public sealed class ShopItemAlertDialog() : ShortageDialog(ShopItemDialog.Key, new ShopItemConfirmDialogData(DialogResult.Yes));
