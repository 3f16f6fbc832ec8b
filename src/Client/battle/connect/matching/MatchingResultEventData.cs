/// <summary>What the lobby has said. Only a success has a room.</summary>
public sealed record MatchingResultEventData(MatchingStatus Status, long RoomId = -1, string Token = "", string Url = "", (string Name, int PlateId)? Opponent = null)
{
    /// <summary>
    /// Room id stays -1 and the strings empty, as no room exists yet.
    /// </summary>
    public static MatchingResultEventData Started() => new(MatchingStatus.Started);

    public static MatchingResultEventData Success(long roomId, string token, string url, (string Name, int PlateId)? opponent) =>
        new(MatchingStatus.Success, roomId, token, url, opponent);

    /// <summary>
    /// The channel passes true for a refused join or an unreadable message, and false when the
    /// lobby ends this player's search in another way.
    /// </summary>
    public static MatchingResultEventData Failed(bool isError) => new(isError ? MatchingStatus.Error : MatchingStatus.Failed);
}
