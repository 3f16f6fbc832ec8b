using System.Collections;
using Brannock.UI;
using Brannock.Utility;
using Engine;

namespace Game.Battle;

/// <summary>Proclaims the outcome. For a spectator it holds still until they tap it.</summary>
[AnimationEvents(nameof(StopSplashByWatching))]
public sealed class BattleResultSplash : Component
{
    [Fill] private Animator animator;
    [Fill] private ButtonBase stopButton;
    [Fill] private Label words;

    private Action? clickCallback;

    public void SetWords(string text) => words.Text = text;

    /// <summary>Ends when the splash has gone again.</summary>
    public IEnumerator Play(Action? onStopClick)
    {
        clickCallback = onStopClick;
        SceneObject.SetActive(true);
        yield return new WaitForAnimation(animator);
        SceneObject.SetActive(false);
    }

    /// <summary>The animation calls this where it looks its best.</summary>
    public void StopSplashByWatching()
    {
        if (!BattleManager.Instance!.Watching.IsWatching)
            return;
        animator.Speed = 0;
        stopButton.Show(true);
    }

    public void StopClickEvent() => clickCallback?.Invoke();
}
