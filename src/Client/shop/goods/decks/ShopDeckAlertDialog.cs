/*
 * Binds the shortage notice to the deck key and answers None.
 */
using Game.Shop;

public sealed class ShopDeckAlertDialog() : ShortageDialog(ShopDeckDialog.Key, new ShopDeckAlertDialogData(DialogResult.None));
