using Brannock.StateManagement;

namespace Game.States;

/// <summary>Where the opening begins.</summary>
public sealed class OpeningStateData(string? startScreen = null) : StateData
{
    /// <summary>The screen that opens first; null or empty for none.</summary>
    public string? StartScreen => startScreen;
}
