using Brannock.StateManagement;

namespace Game.States;

/// <summary>What the title is to do first.</summary>
public sealed class TopScreenStateData(bool isBundleUpdate = false) : StateData
{
    /// <summary>Whether the game's content is updated before the player can go on.</summary>
    public bool IsBundleUpdate => isBundleUpdate;
}
