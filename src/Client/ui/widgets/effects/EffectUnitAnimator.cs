using System.Collections;
using Brannock.Utility;
using Engine;

namespace Brannock.Effect;

/// <summary>An effect that ends with the animation of itself or of something below it.</summary>
public class EffectUnitAnimator : EffectUnitBase
{
    private Routine? endWait;
    private float defaultPlaySpeed = 1;
    private float playSpeed = 1;

    /// <summary>The animation; by default the first one found.</summary>
    [Fill]
    public Animator? EffectAnimator { get; set; }

    public override bool IsEffectEnd => animationEnd;

    protected bool animationEnd { get; set; }

    /// <summary>Called when the animation has ended.</summary>
    protected Action? animationEndCallback { get; set; }

    /// <summary>Looks for the animation, and for the speed at which it plays by itself.</summary>
    public void initialize()
    {
        if (!EffectAnimator.Exists())
            EffectAnimator = GetComponentBelow<Animator>(true);
        if (EffectAnimator.Exists())
            playSpeed = defaultPlaySpeed = EffectAnimator.Speed;
    }

    public override void InitializeReleased()
    {
        base.InitializeReleased();
        playSpeed = defaultPlaySpeed;
    }

    public override void Play()
    {
        base.Play();
        animationEnd = false;
        endWait?.Stop();
        if (EffectAnimator.Exists())
        {
            EffectAnimator.Speed = playSpeed;
            EffectAnimator.SetTime(0);
        }

        SetAnimationEnd();
    }

    public override void SetMultiplySpeed(float multiplySpeed)
    {
        playSpeed *= multiplySpeed;
        Unpause();
    }

    public override void Pause() => SetSpeed(0);

    public override void Unpause() => SetSpeed(playSpeed);

    /// <summary>Begins to wait for the end, which <see cref="animationEnd"/> then tells.</summary>
    protected virtual void SetAnimationEnd() => endWait = StartTask(WaitForEnd());

    protected override void OnCreated() => initialize();

    private IEnumerator WaitForEnd()
    {
        if (EffectAnimator.Exists())
            yield return new WaitForAnimation(EffectAnimator, 0, 1);
        animationEnd = true;
        animationEndCallback?.Invoke();
    }

    private void SetSpeed(float speed)
    {
        if (EffectAnimator.Exists())
            EffectAnimator.Speed = speed;
    }
}
