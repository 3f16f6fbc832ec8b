/// <summary>What the lobby has said. Only a success has a room.</summary>
public sealed record MatchingResultEventData(MatchingStatus Status, long RoomId = -1, string Token = "", string Url = "")
{
    public static MatchingResultEventData Started() => new(MatchingStatus.Started);

    public static MatchingResultEventData Success(long roomId, string token, string url) => new(MatchingStatus.Success, roomId, token, url);

    public static MatchingResultEventData Failed(bool isError) => new(isError ? MatchingStatus.Error : MatchingStatus.Failed);
}
