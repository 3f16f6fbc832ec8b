using Engine;

namespace Brannock.Transitions;

/// <summary>Runs the loading screens between two places of the game; one at a time.</summary>
public sealed class TransitionManager : Component
{
    private Action<Transition>? completeOnce;

    public static TransitionManager? Instance { get; private set; }

    public bool IsTransitioning => CurrentTransition is not null;

    public Transition? CurrentTransition { get; private set; }

    /// <summary>Calls back once, when the current transition has completed.</summary>
    public void RegisterOnTransitionCompleteOnce(Action<Transition> callback) => completeOnce += callback;

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}
