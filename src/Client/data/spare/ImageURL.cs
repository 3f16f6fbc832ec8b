/*
 * Builds banner addresses from GameDatabase.ResourceConfig.Url, read at each call, so a changed
 * host takes effect at once. Login and invitation pictures share Banner, and so one numbering: id
 * 1 ends in /banner/shop/shop_banner_id_1.png for both.
 */
using System.Globalization;

namespace Game.Const;

/// <summary>The addresses of banners, on the host that the server names.</summary>
public static class ImageURL
{
    public static string LoginBonusBackground => LoginFullScreenImage(1);

    public static string LoginBonusBackgroundFrame => $"{GameDatabase.ResourceConfig.Url}/banner/Login.png";

    public static string LoginFullScreenImage(int id) => Banner(id);

    public static string InviteFriendBanner(int id) => Banner(id);

    private static string Banner(int id) => string.Create(CultureInfo.InvariantCulture, $"{GameDatabase.ResourceConfig.Url}/banner/shop/shop_banner_id_{id}.png");
}
