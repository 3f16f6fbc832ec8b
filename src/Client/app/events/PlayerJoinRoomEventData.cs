using Brannock.StateManagement;

namespace Game.Events;

/// <summary>A player has come into the room.</summary>
public sealed class PlayerJoinRoomEventData(long userId) : StateEventData(GameEvents.PLAYER_JOIN_ROOM)
{
    public long UserId => userId;
}
