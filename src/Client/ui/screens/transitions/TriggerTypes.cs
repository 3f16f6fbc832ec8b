namespace Brannock.Transitions;

/// <summary>What ends a transition.</summary>
[Flags]
public enum TriggerTypes
{
    None = 0,

    /// <summary>Somebody's call.</summary>
    WaitForTrigger = 1,

    /// <summary>All that loads has loaded.</summary>
    WaitForLoading = 2,
}
