using Brannock.Transitions;

namespace Brannock.StateManagement;

/// <summary>The wish to enter a state, behind a loading screen unless it says otherwise.</summary>
public sealed class StateTransition(string newStateName, StateData? stateData, bool noTransition = false)
{
    public StateTransition(string newStateName, StateData? stateData, TransitionSettings? customTransitionSettings)
        : this(newStateName, stateData)
    {
        CustomTransitionSettings = customTransitionSettings;
    }

    public string NewStateName { get; set; } = newStateName;

    public StateData? StateData { get; set; } = stateData;

    public bool NoTransition { get; set; } = noTransition;

    /// <summary>Says what the loading screen shows and waits for besides the new state.</summary>
    public TransitionSettings? CustomTransitionSettings { get; set; }
}
