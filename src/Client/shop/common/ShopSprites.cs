using Engine;
using Game.Const;

namespace Game.Shop;

/// <summary>Puts the shop's pictures into images. Where a picture and its stand-in are missing, the image stays as it is.</summary>
public static class ShopSprites
{
    private const string Ticket = "Commons_Icon_Item_Ticket_";

    public static void LoadShopSprite(this Picture image, string? name) => GameUtility.LoadSpriteOrStandIn(AssetBundleConst.Shop.BundleName, name ?? "Basic", "Basic", image.Take);

    public static void LoadTicketSprite(this Picture image, int masterId) =>
        GameUtility.LoadSpriteOrStandIn(AssetBundleConst.Shop.BundleName, Ticket + masterId, Ticket + 100, image.Take);

    public static void LoadExpansionSprite(this Picture image, int expansionId) => GameUtility.LoadExpansionSprite(expansionId, image.Take);

    private static void Take(this Picture image, Sprite? sprite)
    {
        if (sprite is not null && image.Exists())
            (image.Sprite, image.Color) = (sprite, Color.White);
    }
}
