using System.Collections;
using Engine;
using Game.Items;

namespace Brannock.UI;

/// <summary>Lets rewards rise one after another. Each stays for some seconds, or until the player taps.</summary>
public sealed class TreasurePopupItem : UIBase
{
    private const double autoWait = 3;

    [Fill] private Animator animator;
    [Fill] private RewardItem rewardItem;
    [Fill] private ButtonBase skipButton;
    private bool tapped;

    /// <summary>After the last reward it calls back and removes itself.</summary>
    public void Setup(ItemData[] rewards, Action finishCallback)
    {
        skipButton.SetClickCallback(() => tapped = true);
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
            var end = clock.Time + autoWait;
            yield return Wait.Until(() => tapped || clock.Time >= end);
        }

        finishCallback();
        SceneObject.Destroy();
    }
}
