using System.Text.Json;

namespace Server.Battle;

/// <summary>What goes on in a room once all players are ready. Calls come one at a time.</summary>
internal interface IBattle
{
    /// <summary>The state of a player as the contract's player record has it.</summary>
    object Describe(Seat seat);

    void Begin(Room room);

    /// <summary>A player has answered a step, or wants something of his own accord.</summary>
    void OnMessage(Room room, Seat seat, int actionCode, JsonElement payload);
}
