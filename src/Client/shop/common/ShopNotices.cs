using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Game.Const;

namespace Game.Shop;

/// <summary>Tells the player that an offer has gone, and then opens the shop anew without it.</summary>
public static class ShopNotices
{
    public static void OnLimitedCountDialog() => Tell("Shop/shop_69", "Shop/shop_70");

    public static void OnLimitedTimeDialog() => Tell("Shop/shop_47", "Shop/shop_48");

    public static void ReopenShop() => ScreenManager.Main?.ChangeScreen(ScreenConst.SHOP, ScreenOption.UseTransition);

    private static void Tell(string title, string text) => DecideDialog.ShowDialog(Localization.Get(title), Localization.Get(text), yesCallback: ReopenShop);
}
