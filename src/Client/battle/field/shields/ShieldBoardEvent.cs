using Engine;

namespace Game.Battle;

/// <summary>Passes on the moment of a shield's animation at which its skill goes on.</summary>
[AnimationEvents(nameof(DispatchStartEffectEnd))]
public sealed class ShieldBoardEvent : Component
{
    private Action? startEffectCallback;

    public void StartEffectEndEventListener(Action? callback) => startEffectCallback = callback;

    public void StartEffectEndRemoveListener() => startEffectCallback = null;

    public void DispatchStartEffectEnd() => startEffectCallback?.Invoke();
}
