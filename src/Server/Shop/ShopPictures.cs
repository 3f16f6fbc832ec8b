using Server.Resources;

namespace Server.Shop;

/// <summary>Where the content has the shop's pictures. Each offer has a banner with its name and one without words.</summary>
internal static class ShopPictures
{
    public static string Banner(string server, string picture) => $"{ResourceHost.PictureAddress(server)}/banner/shop/{picture}.webp";

    public static string Scene(string server, string picture) => Banner(server, picture + "_scene");

    public static string Poster(string server, string picture) => Banner(server, picture + "_poster");
}
