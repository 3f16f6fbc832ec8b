using Engine;
using Game.Const;

namespace Game.Shop;

/// <summary>Puts the shop's pictures into images.</summary>
public static class ShopSprites
{
    private const string Ticket = "Commons_Icon_Item_Ticket_";

    public static void LoadShopSprite(this Picture image, string? name) =>
        GameUtility.LoadSpriteOrStandIn(AssetBundleConst.Shop.BundleName, name ?? "Basic", "Basic", image.Expect());

    public static void LoadTicketSprite(this Picture image, int masterId) =>
        GameUtility.LoadSpriteOrStandIn(AssetBundleConst.Shop.BundleName, Ticket + masterId, Ticket + 100, image.Expect());
}
