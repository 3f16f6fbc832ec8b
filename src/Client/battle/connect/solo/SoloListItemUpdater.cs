/*
 * Fills the parts that practice and puzzle rows have in common, then lets the subclass add its own
 * through Show. A tap passes the row's battle to the callback in SoloListScrollData, which leads
 * to the confirmation.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>A row of the practices or of the puzzles. Rows are recycled, so each part is set for every entry.</summary>
public abstract class SoloListItemUpdater : AdvScrollUpdaterBase
{
    [Fill] protected ButtonBase ItemButton;
    [Fill] protected SceneObject NewIcon;

    [Fill] private Label NumberText, TitleText, NumText;
    [Fill] private SceneObject Reward, RewardIconMask, ClearIcon;
    [Fill] private ItemIcon RewardIcon;

    protected abstract void Show(int index, SoloListData battle);

    protected sealed override void onUpdate(int index, AdvScrollData scrollData)
    {
        var battle = scrollData.GetData<SoloListData>(index)!;
        ItemButton.SetClickCallback(() => ((SoloListScrollData)scrollData).ButtonClickCallback(battle), true);
        // Rows count from 0, the shown numbers from 1.
        NumberText.Text = $"{index + 1}";
        TitleText.Text = battle.Name;
        Reward.SetActive(battle.Rewards.Count > 0);
        if (battle.Rewards is [var reward, ..])
        {
            RewardIcon.Show(reward);
            NumText.Text = reward.ToNumText();
        }
        RewardIconMask.SetActive(battle.IsWon);
        ClearIcon.SetActive(battle.IsWon);
        NewIcon.SetActive(!battle.IsWon);
        // Called last, so that a subclass can overrule what was set above, as PracticeItemUpdater
        // does when it hides the new icon of a locked practice.
        Show(index, battle);
    }
}
