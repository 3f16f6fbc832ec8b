using System.Collections;
using Brannock.UI;
using Brannock.Utility;
using Engine;

namespace Game.Battle;

/// <summary>A display that is played once, before the first turn, and is gone afterwards.</summary>
public abstract class OpeningDisplay : UIBase
{
    private const float RemovalDelay = 2;

    [Fill] private Animator animator;

    /// <summary>Whoever waits for the end.</summary>
    protected Action? callback;

    private protected void Play(PictureWait pictures)
    {
        Show(true);
        StartTask(Steps());

        IEnumerator Steps()
        {
            animator.Speed = 0;
            yield return pictures;
            animator.Speed = 1;
            yield return new WaitForAnimation(animator);
            Hide(true);
            SceneObject.Destroy(RemovalDelay);
            callback?.Invoke();
        }
    }
}
