using Requests;

/// <summary>An event of the room, with the message that told of it if there was one.</summary>
public sealed record RoomEventData(RoomEvent EventName, ReceiveBaseData? ReceiveData);
