using Engine;

namespace Brannock.Utility;

/// <summary>Waits until a state with a tag has begun and played.</summary>
public sealed class WaitForAnimationByTag(Animator animator, string tagName = "", int layerNo = 0, float waitTime = 1)
    : WaitForAnimation(animator, layerNo, waitTime)
{
    protected override bool MustPlay() => !CurrentAnimationInfo.HasTag(tagName) || IsCurrentAnimationEnd;
}
