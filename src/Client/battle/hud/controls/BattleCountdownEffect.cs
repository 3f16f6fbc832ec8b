using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>Counts down the last seconds of a choice. Once started, its animation runs on by itself.</summary>
public sealed class BattleCountdownEffect : UIBase
{
    private const float AnimationSeconds = 9;

    [Fill] private Animator animator;

    public void Play(float secondsLeft)
    {
        if (ActiveSelf)
            return;
        Show(true);
        SyncAnimation(secondsLeft);
    }

    public void Stop() => Hide(true);

    /// <summary>Brings a running countdown back in line with the clock.</summary>
    public void SyncAnimation(float secondsLeft)
    {
        if (ActiveSelf)
            animator.SetTime(Math.Clamp(1 - secondsLeft / AnimationSeconds, 0, 1));
    }
}
