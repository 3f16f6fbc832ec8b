using Brannock.Network;
using Engine;
using Newtonsoft.Json.Linq;
using Requests.Http;

/// <summary>Asks the server which cards and shields the player has marked.</summary>
public static class BookmarkUtil
{
    /// <summary>Brings the marks of <see cref="GameDatabase.UserCard"/> up to date. The callback runs only when that has succeeded.</summary>
    public static void UpdateBookmarkData(Action? callback) => bookmarkRequest(callback);

    /// <inheritdoc cref="UpdateBookmarkData"/>
    public static void bookmarkRequest(Action? callback) => NetworkManager.HttpPostJson(GameUrlBuilder.Bookmark.Index(), new JObject(), response =>
    {
        if (ApiCommonErrorHandler.Call(response.StatusCode, () => bookmarkRequest(callback)))
        {
            Log.Error("[BookmarkUtil]: エラーが発生しました。");
            return;
        }

        if (!response.TryDeserializeJson<HttpReceiveData<BookmarksReceiveData>>(out var data) || ApiCommonErrorHandler.Call(data, () => bookmarkRequest(callback)))
            return;
        if (data.Payload?.Cards is { } cards)
            GameDatabase.UserCard.SetBookmarkCard(cards);
        if (data.Payload?.Shields is { } shields)
            GameDatabase.UserCard.SetBookmarkShield(shields);
        callback?.Invoke();
    });
}
