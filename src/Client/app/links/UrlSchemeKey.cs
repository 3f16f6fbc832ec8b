/// <summary>What a launch link can be about: its host.</summary>
public static class UrlSchemeKey
{
    /// <summary>A friend's invitation; its code stands under "code".</summary>
    public const string Invite = "invite";
}
