using Brannock.StateManagement;

namespace Game.Events;

/// <summary>A player has lost the battle's connection.</summary>
public sealed class PlayerDisconnectedEventData(long userId) : StateEventData(GameEvents.PLAYER_DISCONNECTED)
{
    public long UserId => userId;
}
