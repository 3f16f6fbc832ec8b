using Server.Api;
using Server.Resources;

namespace Server.Shop;

/// <summary>Where the content has the shop's pictures. Each offer has a banner with its name, in the player's language, and one without words.</summary>
internal static class ShopPictures
{
    public static string Banner(Call call, string picture) => AddressOf(call.Address, $"{picture}_{call.Player.Language}");

    public static string Scene(Call call, string picture) => Scene(call.Address, picture);

    public static string Scene(string server, string picture) => AddressOf(server, picture + "_scene");

    public static string Poster(Call call, string picture) => Banner(call, picture + "_poster");

    private static string AddressOf(string server, string file) => $"{ResourceHost.PictureAddress(server)}/banner/shop/{file}.webp";
}
