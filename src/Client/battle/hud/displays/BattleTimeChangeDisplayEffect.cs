/*
 * Passes the time of day to the animator as a number and reports the end once the animation
 * reaches its "End" tag. playBattleTime must be set before Play, which reads it once.
 */
using System.Collections;
using Brannock.Effect;
using Brannock.Utility;

namespace Game.Battle;

/// <summary>Shows the day moving on.</summary>
public sealed class BattleTimeChangeDisplayEffect : EffectUnitAnimator
{
    /// <summary>The time that begins.</summary>
    public BattleEnvironment playBattleTime { get; set; }

    public override void Play()
    {
        base.Play();
        EffectAnimator!.SetNumber("Environment", (int)playBattleTime);
    }

    protected override void SetAnimationEnd() => StartTask(WaitForEnd(), whileActive: true);

    private IEnumerator WaitForEnd()
    {
        yield return new WaitForAnimationByTag(EffectAnimator!, "End");
        // Set before the callback, so that code called back already finds the effect ended.
        animationEnd = true;
        animationEndCallback?.Invoke();
    }
}
