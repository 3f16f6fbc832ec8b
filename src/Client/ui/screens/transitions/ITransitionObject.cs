namespace Brannock.Transitions;

/// <summary>What covers the screen during a transition.</summary>
public interface ITransitionObject
{
    LoadingProgress? LoadingProgress { get; }

    /// <summary>It may go, as soon as it has come.</summary>
    void OnTriggered();

    void OnInitializeTransition(ITransitionSettingsInternal settings);

    void SetProgressQueue(LoadingProgress? progress);

    void UpdateLoadingScreenSettings(IReadOnlyList<LoadingScreenSettings> settings);

    /// <summary>Calls back once it has gone.</summary>
    void OnTransitionComplete(Action callback);
}
