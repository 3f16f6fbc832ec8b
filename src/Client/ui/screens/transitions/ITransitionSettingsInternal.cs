using Brannock.Utility;

namespace Brannock.Transitions;

/// <summary>What a running transition and its loading screen read of their settings.</summary>
public interface ITransitionSettingsInternal
{
    bool HasTriggers { get; }

    LoadingProgress? ProgressQueue { get; }

    IReadOnlyList<ILoadable> WaitForLoadingObjects { get; }

    object? CustomData { get; }

    IReadOnlyList<Action> OnEnterComplete { get; }

    IReadOnlyList<Action> OnExitComplete { get; }

    bool HasTriggerType(TriggerTypes type);

    TransitionSettings WaitForLoading(ILoadable? loadable);
}
