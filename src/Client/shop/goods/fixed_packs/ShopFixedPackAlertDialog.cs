/*
 * Binds the shortage notice to the fixed pack key and answers None.
 */
using Game.Shop;

public sealed class ShopFixedPackAlertDialog() : ShortageDialog(ShopFixedPack.Key, new ShopFixedPackAlertDialogData(DialogResult.None));
