using System.Collections;
using Brannock.Utility;
using Engine;

namespace Game.UI;

/// <summary>Shows under the finger that holding on will do something. It plays once and is then gone.</summary>
public sealed class GameLongTapEffect : Component
{
    [Fill]
    private Animator animator;

    private Routine? playing;

    public void Show()
    {
        playing?.Stop();
        SceneObject.SetActive(true);
        animator.SetTime(0);
        playing = StartTask(PlaySteps());
    }

    public void Hide()
    {
        playing?.Stop();
        SceneObject.SetActive(false);
    }

    private IEnumerator PlaySteps()
    {
        yield return new WaitForAnimation(animator);
        Hide();
    }
}
