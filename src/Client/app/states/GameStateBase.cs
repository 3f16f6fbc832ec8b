using System.Collections;
using Brannock.Effect;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;
using Game.Events;

namespace Game.States;

/// <summary>
/// A place in the flow of the game. It lives from its entry until another state follows, loads the sounds and effects that it needs, and says where
/// the game goes from here.
/// </summary>
public abstract class GameStateBase : Component, IStateBase
{
    /// <summary>The scene that the state needs; empty when any will do.</summary>
    [Fill]
    public string DefaultScene { get; set; } = "";

    [Fill]
    public string[] SoundCategories { get; set; } = [];

    [Fill]
    public EffectCategory[] EffectCategories { get; set; } = [];

    /// <summary>Where the state wants to go, as soon as the game can.</summary>
    protected StateTransition? nextStateTransition;

    [Fill]
    private string gameUrlName = "";

    public SceneObject StateObject => SceneObject;

    /// <summary>The state's name in addresses.</summary>
    public string GameUrlname => gameUrlName.Length > 0 ? gameUrlName : Name;

    public bool IsDone => IsInternalLoadingDone && IsCustomLoadingDone;

    /// <summary>Whether sounds, effects and the screens of the scene have loaded.</summary>
    protected bool IsInternalLoadingDone { get; private set; }

    /// <summary>Whether the loading screen may go as far as the state itself is concerned.</summary>
    protected virtual bool IsCustomLoadingDone => true;

    protected static bool IsTransitioning => TransitionManager.Instance is { IsTransitioning: true };

    public void Initialize(StateData? data)
    {
        OnInitialize(data);
        StartTask(LoadStateResources(data, OnInitializeComplete));
    }

    public IEnumerator LoadStateResources(StateData? stateData, Action<StateData?>? callback)
    {
        var isSoundLoaded = SoundCategories.Length == 0 || SoundManager.Instance is null;
        if (!isSoundLoaded)
            SoundManager.Instance!.LoadSounds(SoundCategories, _ => isSoundLoaded = true);
        var isEffectLoaded = EffectCategories.Length == 0 || EffectManager.Instance is null;
        if (!isEffectLoaded)
            EffectManager.Instance!.LoadEffects(EffectCategories, _ => isEffectLoaded = true);
        yield return Wait.Until(() => isSoundLoaded && isEffectLoaded && ScreenManager.Main is not { IsLoadingDone: false });
        IsInternalLoadingDone = true;
        callback?.Invoke(stateData);
    }

    public void UnloadStateResources()
    {
        if (SoundManager.Instance is { } sounds)
            Array.ForEach(SoundCategories, sounds.UnloadSoundCateogry);
        if (EffectManager.Instance is { } effects)
            Array.ForEach(EffectCategories, effects.UnloadEffects);
    }

    public virtual void OnExit()
    {
    }

    public virtual void OnEvent(StateEventData eventData)
    {
    }

    public virtual StateTransition? NextState() => nextStateTransition;

    /// <summary>The state begins; its screens and sounds may still be on their way.</summary>
    protected virtual void OnInitialize(StateData? stateData)
    {
    }

    /// <summary>All is there that the state needs.</summary>
    protected virtual void OnInitializeComplete(StateData? stateData)
    {
    }

    /// <summary>A change behind a loading screen that stays until somebody lets it go; one that is there already serves as well.</summary>
    protected static StateTransition BehindTrigger(string stateName, StateData? stateData) =>
        IsTransitioning ? new StateTransition(stateName, stateData, true) : new StateTransition(stateName, stateData, new TransitionSettings().WaitForTrigger());

    /// <summary>Understands the wish for another state. Any other event takes back a wish that has not been met yet.</summary>
    /// <param name="eventData">The event.</param>
    /// <param name="transition">The change that is wanted; null for other events.</param>
    /// <param name="noTransition">Whether it comes without a loading screen when the event leaves that open.</param>
    protected static bool HandleRequestStateChange(StateEventData eventData, out StateTransition? transition, bool noTransition)
    {
        transition = eventData is RequestStateChange request
            ? new StateTransition(request.StateName, request.StateData, request.NoTransition ?? noTransition)
            : null;
        return transition is not null;
    }
}
