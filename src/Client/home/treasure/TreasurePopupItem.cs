using System.Collections;
using Engine;
using Game.Items;

namespace Brannock.UI;

/// <summary>Lets rewards rise one after another. Each stays for some seconds, or until the player taps.</summary>
public sealed class TreasurePopupItem : UIBase
{
    private const double autoWait = 3;

    /// <summary>Seconds in which a reward takes no tap: it was meant for the one before, which has just gone by itself.</summary>
    private const double ShortestLook = 0.5;

    [Fill] private Animator animator;
    [Fill] private RewardItem rewardItem;
    [Fill] private ButtonBase skipButton;
    private bool tapped;
    private double shownAt;

    /// <summary>After the last reward it calls back and removes itself.</summary>
    public void Setup(ItemData[] rewards, Action finishCallback)
    {
        skipButton.SetClickCallback(() => tapped = Stage.Current.Clock.Time >= shownAt + ShortestLook);
        StartTask(Play(rewards, finishCallback));
    }

    private IEnumerator Play(ItemData[] rewards, Action finishCallback)
    {
        var clock = Stage.Current.Clock;
        foreach (var reward in rewards)
        {
            tapped = false;
            rewardItem.SetItemData(reward, true);
            animator.SetTime(0);
            shownAt = clock.Time;
            yield return Wait.Until(() => tapped || clock.Time >= shownAt + autoWait);
        }

        finishCallback();
        SceneObject.Destroy();
    }
}
