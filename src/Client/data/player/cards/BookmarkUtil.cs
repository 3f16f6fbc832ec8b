using Requests.Http;

/// <summary>Asks the server which cards and shields the player has marked.</summary>
public static class BookmarkUtil
{
    /// <summary>Brings the marks of <see cref="GameDatabase.UserCard"/> up to date. The callback runs only when that has succeeded.</summary>
    public static void UpdateBookmarkData(Action? callback) => bookmarkRequest(callback);

    /// <inheritdoc cref="UpdateBookmarkData"/>
    public static void bookmarkRequest(Action? callback, Action? onFailure = null) => new ApiCall(GameUrlBuilder.Bookmark.Index()) { IsMasked = true, OnFailure = onFailure }.SendForOptional<BookmarksReceiveData>(marks =>
    {
        if (marks?.Cards is { } cards)
            GameDatabase.UserCard.SetBookmarkCard(cards);
        if (marks?.Shields is { } shields)
            GameDatabase.UserCard.SetBookmarkShield(shields);
        callback?.Invoke();
    });
}
