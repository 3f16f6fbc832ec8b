using Brannock.StateManagement;
using Game.Battle;
using Requests;

namespace Game.States;

/// <summary>A battle that is ready to be fought.</summary>
public sealed class BattleStateData(IBattlePlayer[] players, BattleRequestData? battleData) : StateData
{
    public IBattlePlayer[] Players => players;

    public BattleRequestData? BattleData => battleData;
}
