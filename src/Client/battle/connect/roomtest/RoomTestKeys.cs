/// <summary>What the developers' room screens hand to each other.</summary>
internal static class RoomTestKeys
{
    public const string MockBattle = "mockBattle";
    public const string IsHost = "isHost";
    public const string RoomId = "roomId";
    public const string Url = "url";
    public const string Token = "token";

    /// <summary>Whether the way ends in the lobby whose messages are sent by hand.</summary>
    public const string IsManual = "isManual";
}
