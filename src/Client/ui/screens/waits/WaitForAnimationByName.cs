using Engine;

namespace Brannock.Utility;

/// <summary>Waits until a state has begun and played.</summary>
public sealed class WaitForAnimationByName(Animator animator, string animeName = "", int layerNo = 0, float waitTime = 1)
    : WaitForAnimation(animator, layerNo, waitTime)
{
    protected override bool MustPlay() => CurrentAnimationInfo.Name != animeName || IsCurrentAnimationEnd;
}
