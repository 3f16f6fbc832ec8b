/// <summary>Whose account it is, for the player to make sure.</summary>
public sealed class LinkagePlayerInfo
{
    /// <summary>
    /// Leaves the three texts empty rather than null and the level at 0; ConfirmNewUserInfo uses
    /// the other constructor, which takes all four from the server's answer.
    /// </summary>
    public LinkagePlayerInfo()
    {
    }

    public LinkagePlayerInfo(string openId, string playerName, string languageCode, int level)
    {
        OpenId = openId;
        PlayerName = playerName;
        LanguageCode = languageCode;
        Level = level;
    }

    public string OpenId { get; set; } = "";

    public string PlayerName { get; set; } = "";

    public string LanguageCode { get; set; } = "";

    public int Level { get; set; }
}
