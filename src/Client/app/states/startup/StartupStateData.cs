using Brannock.StateManagement;

namespace Game.States;

/// <summary>The first state has nothing to know.</summary>
public sealed class StartupStateData : StateData;
