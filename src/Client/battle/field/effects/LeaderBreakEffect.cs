using System.Collections;
using Brannock.Utility;
using Engine;

namespace Game.Battle;

/// <summary>The blow that ends a player. Its animation says when the view shakes and when their half is gone.</summary>
[AnimationEvents(nameof(DispatchUIEnabled))]
public sealed class LeaderBreakEffect : Component
{
    private const string ShakeName = "Default";

    [Fill]
    private Animator animator;

    private Action? uIEnabledcallback;

    public void UIEnabledListener(Action? callback) => uIEnabledcallback = callback;

    public void AnimationEndListener(Action? callback) => StartTask(WaitForEnd(callback));

    public void DispatchUIEnabled() => uIEnabledcallback?.Invoke();

    public void DispatchCameraShake() => CameraShakeManager.Instance?.Play(ShakeName);

    private IEnumerator WaitForEnd(Action? callback)
    {
        yield return new WaitForAnimation(animator);
        callback?.Invoke();
    }
}
