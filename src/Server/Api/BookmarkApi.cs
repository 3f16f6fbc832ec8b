using Server.Cards;

namespace Server.Api;

/// <summary>The cards and shields that the player has marked.</summary>
internal static class BookmarkApi
{
    public static void AddTo(ApiRoutes api) => api.Add("bookmark/index", Index);

    private static object Index(Call call)
    {
        var bookmarks = call.Load<Bookmarks>();
        return new { card_bookmarks = bookmarks.Cards, shield_bookmarks = bookmarks.Shields };
    }
}
