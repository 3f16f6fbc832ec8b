using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Game.Const;

namespace Game.Shop;

/// <summary>Tells the player that an offer has gone, and then opens the shop anew without it.</summary>
public static class ShopNotices
{
    /// <param name="limit">How many of it a player may buy.</param>
    public static void OnLimitedCountDialog(int limit) => Tell("Shop/shop_69", Localization.Format("Shop/shop_70", limit));

    public static void OnLimitedTimeDialog() => Tell("Shop/shop_47", Localization.Get("Shop/shop_48"));

    public static void ReopenShop() => ScreenManager.Main?.ChangeScreen(ScreenConst.SHOP, ScreenOption.UseTransition);

    private static void Tell(string title, string text) => DecideDialog.ShowDialog(Localization.Get(title), text, yesCallback: ReopenShop);
}
