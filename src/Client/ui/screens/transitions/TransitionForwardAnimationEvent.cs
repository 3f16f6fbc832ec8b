using Engine;
using Game.Screens;

namespace Brannock.Transitions;

/// <summary>Tells the loading screen where the animation of its page is.</summary>
[AnimationEvents(nameof(OnAnimationStart), nameof(OnAnimationComplete))]
public sealed class TransitionForwardAnimationEvent : Component
{
    [Fill]
    private LoadingScreen loadingScreen;

    public void OnAnimationStart() => loadingScreen.OnAnimationStart();

    public void OnAnimationComplete() => loadingScreen.OnAnimationComplete();
}
