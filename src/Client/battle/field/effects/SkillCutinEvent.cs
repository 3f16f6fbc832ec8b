using Engine;

namespace Game.Battle;

/// <summary>Passes on the two moments of a cut-in's animation: it is fully seen, and it begins to leave.</summary>
[AnimationEvents(nameof(DispatchShowCutinEvent), nameof(DispatchEndCutinEvent))]
public sealed class SkillCutinEvent : Component
{
    private Action? showCallback;
    private Action? endCallback;

    public void ShowEventListener(Action? callback) => showCallback = callback;

    public void EndEventListener(Action? callback) => endCallback = callback;

    public void RemoveEventListener() => showCallback = endCallback = null;

    public void DispatchShowCutinEvent() => showCallback?.Invoke();

    public void DispatchEndCutinEvent() => endCallback?.Invoke();
}
