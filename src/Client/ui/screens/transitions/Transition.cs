using Brannock.Transitions;
using Brannock.Utility;

/// <summary>A change of screens, states or scenes behind a loading screen.</summary>
public sealed class Transition(ITransitionObject? transitionObject, ITransitionSettingsInternal settings)
{
    /// <summary>Whether the loading screen goes, or will as soon as it has come.</summary>
    public bool IsTriggered { get; private set; }

    public LoadingProgress? LoadingProgress => transitionObject?.LoadingProgress;

    public void Initiailze() => transitionObject?.OnInitializeTransition(settings);

    public void UpdateLoadingScreenSettings(IReadOnlyList<LoadingScreenSettings> pages) => transitionObject?.UpdateLoadingScreenSettings(pages);

    /// <summary>Names something to wait for after the transition has begun.</summary>
    public void SetLoadableObject(ILoadable? loadable) => settings.WaitForLoading(loadable);

    /// <summary>Lets the loading screen go, whatever it waits for. Only the first call counts.</summary>
    public void Trigger()
    {
        if (IsTriggered)
            return;
        IsTriggered = true;
        transitionObject?.OnTriggered();
    }

    /// <summary>What the caller gave the transition, if it is of the type.</summary>
    public T? GetCustomData<T>()
        where T : class
        => settings.CustomData as T;

    public void Update()
    {
        if (!settings.HasTriggers)
            Trigger();
        settings.ProgressQueue?.Update();
        if (settings.HasTriggerType(TriggerTypes.WaitForLoading) && HasLoadedAll())
            Trigger();
    }

    private bool HasLoadedAll()
    {
        var loadables = settings.WaitForLoadingObjects;
        for (var i = 0; i < loadables.Count; i++)
        {
            if (!loadables[i].IsDone)
                return false;
        }

        return loadables.Count > 0;
    }
}
