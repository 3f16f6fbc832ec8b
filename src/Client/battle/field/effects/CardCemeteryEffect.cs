using System.Collections;
using Brannock.Effect;
using Brannock.Utility;
using Engine;

namespace Game.Battle;

/// <summary>One half of a card's way off the field: the light that rises, or the one that falls.</summary>
public abstract class CardCemeteryEffect : Component
{
    [Fill]
    private Animator animator;

    /// <summary>The tag of the animation's last state.</summary>
    [Fill]
    private string tagName = "End";

    public bool IsPlay => SceneObject.ActiveSelf;

    public virtual void Play(string triggerName, Action? callback) => StartTask(PlaySteps(triggerName, callback));

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    private IEnumerator PlaySteps(string triggerName, Action? callback)
    {
        Show();
        animator.SetTrigger(triggerName);
        EffectManager.SetMultiplyPlayByAnimator(animator);
        yield return new WaitForAnimationByTag(animator, tagName);
        callback?.Invoke();
        Hide();
    }
}
