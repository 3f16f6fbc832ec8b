/*
 * Describes handlers that receive the battle id of a disconnected player.
 */
namespace Game.Battle;

public delegate void OnPlayerDisconnectEventHandler(int playerId);
