using Newtonsoft.Json.Linq;
using Requests;

namespace Game.Events;

/// <summary>A battle goes on that the connection had left.</summary>
public sealed class ReconnectGameStartEventData(PlayerRequestData[] playerData, BattleRequestData? battleReceiveData, BattleProfileData? profileData, JArray? receiveHistoryData)
    : GameStartEventData(playerData, battleReceiveData, profileData, GameEvents.RECONNECT_GAME_START)
{
    /// <summary>What the server has already told of this battle, oldest first.</summary>
    public JArray? ReceiveHistoryData => receiveHistoryData;
}
