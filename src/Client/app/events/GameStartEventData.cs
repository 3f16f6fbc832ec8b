/*
 * Carries the data a battle starts from to the state that receives it. The event number is a
 * parameter so that a resumed battle's event can derive from this one.
 */
using Brannock.StateManagement;
using Requests;

namespace Game.Events;

/// <summary>A battle begins, with these players.</summary>
public class GameStartEventData(PlayerRequestData[] playerData, BattleRequestData? battleReceiveData, BattleProfileData? profileData, int eventType)
    : StateEventData(eventType)
{
    public PlayerRequestData[] PlayerData => playerData;

    public BattleRequestData? BattleReceiveData => battleReceiveData;

    public BattleProfileData? ProfileData => profileData;
}
