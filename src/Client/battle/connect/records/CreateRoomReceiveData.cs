namespace Requests.Http;

/// <summary>What lets a host or a guest into a private room.</summary>
public sealed class CreateRoomReceiveData : RoomTicket;
