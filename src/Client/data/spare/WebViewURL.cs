namespace Game.Const;

/// <summary>The addresses of pages that no other place names.</summary>
public static class WebViewURL
{
    /// <summary>What a player should know before they invite friends.</summary>
    public static string HELP_INVITE_FRIEND_NOTES => GameUtility.WebviewURL.CreateUrl("invite", "notes.html");
}
