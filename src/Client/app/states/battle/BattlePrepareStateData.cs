using Brannock.StateManagement;
using Game.Events;
using Newtonsoft.Json.Linq;
using Requests;

namespace Game.States;

/// <summary>The battle that is to be built: who fights, and where it stands.</summary>
public sealed class BattlePrepareStateData(
    PlayerRequestData[] playerData,
    BattleRequestData? battleData,
    BattleProfileData? profileData,
    JArray? receiveHistoryData = null,
    bool isReconnect = false) : StateData
{
    public PlayerRequestData[] PlayerData => playerData;

    public BattleRequestData? BattleData => battleData;

    public BattleProfileData? ProfileData => profileData;

    /// <summary>What the server has told of a resumed battle, oldest first.</summary>
    public JArray? ReceiveHistoryData => receiveHistoryData;

    public bool IsReconnect => isReconnect;

    /// <summary>The battle that an event of the battle channel has announced.</summary>
    public static BattlePrepareStateData Of(GameStartEventData start) =>
        new(start.PlayerData, start.BattleReceiveData, start.ProfileData, (start as ReconnectGameStartEventData)?.ReceiveHistoryData, start is ReconnectGameStartEventData);
}
