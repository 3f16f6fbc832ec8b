using Brannock.StateManagement;

namespace Game.States;

/// <summary>What is handed on once the game has loaded.</summary>
public sealed class LoadingStateData(OpeningStateData? openingStateData = null) : StateData
{
    public OpeningStateData? OpeningStateData => openingStateData;
}
