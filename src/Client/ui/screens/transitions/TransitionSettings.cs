using Brannock.Utility;

namespace Brannock.Transitions;

/// <summary>Says what a transition waits for, shows and calls. Without anything to wait for it goes as soon as it has covered the screen.</summary>
public sealed class TransitionSettings : ITransitionSettingsInternal
{
    private readonly List<ILoadable> loadableObjects = [];
    private readonly List<Action> onEnterCompleteCallbacks = [];
    private readonly List<Action> onExitCompleteCallback = [];
    private TriggerTypes triggerTypes;
    private object? customData;

    public LoadingProgress? ProgressQueue { get; private set; }

    public bool IsTriggerTransition => HasTriggerType(TriggerTypes.WaitForTrigger);

    public bool HasTriggers => triggerTypes != TriggerTypes.None;

    IReadOnlyList<ILoadable> ITransitionSettingsInternal.WaitForLoadingObjects => loadableObjects;

    object? ITransitionSettingsInternal.CustomData => customData;

    IReadOnlyList<Action> ITransitionSettingsInternal.OnEnterComplete => onEnterCompleteCallbacks;

    IReadOnlyList<Action> ITransitionSettingsInternal.OnExitComplete => onExitCompleteCallback;

    public bool HasTriggerType(TriggerTypes type) => (triggerTypes & type) == type;

    /// <summary>Stays until somebody calls <see cref="Transition.Trigger"/>.</summary>
    public TransitionSettings WaitForTrigger()
    {
        triggerTypes |= TriggerTypes.WaitForTrigger;
        return this;
    }

    /// <summary>Stays until this, and whatever else was named, has loaded. With null it waits for what is named later.</summary>
    public TransitionSettings WaitForLoading(ILoadable? loadable)
    {
        triggerTypes |= TriggerTypes.WaitForLoading;
        if (loadable is not null)
            loadableObjects.Add(loadable);
        return this;
    }

    public TransitionSettings DisplayProgress(LoadingProgress progress)
    {
        ProgressQueue = progress;
        return this;
    }

    /// <summary>Keeps anything for whoever asks the running transition for it.</summary>
    public TransitionSettings CustomData(object? data)
    {
        customData = data;
        return this;
    }

    /// <summary>Calls back once the loading screen covers everything.</summary>
    public TransitionSettings OnEnterComplete(Action callback)
    {
        onEnterCompleteCallbacks.Add(callback);
        return this;
    }

    /// <summary>Calls back once the loading screen has gone.</summary>
    public TransitionSettings OnExitComplete(Action callback)
    {
        onExitCompleteCallback.Add(callback);
        return this;
    }
}
