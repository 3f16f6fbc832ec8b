/*
 * Fills the list with one clone of rewardItem for each reward, or shows the object for an empty
 * list when the array is null or has no entries.
 */
using Engine;
using Requests;

namespace Game.Battle;

/// <summary>Lists what the player has earned.</summary>
public sealed class BattleRewards : Component
{
    private const int CellsWithoutScrolling = 2;

    [Fill] private RewardItem rewardItem;
    [Fill] private Transform parent;
    [Fill] private ScrollView rewardScrollRect;
    [Fill] private SceneObject main, nothing;

    public void SetRewards(BattleResultData.RewardData[]? rewards)
    {
        rewards ??= [];
        main.SetActive(rewards.Length > 0);
        nothing.SetActive(rewards.Length == 0);
        // Two rewards stand still; from the third on the list can be scrolled.
        rewardScrollRect.Enabled = rewards.Length > CellsWithoutScrolling;
        foreach (var reward in rewards)
        {
            var cell = GameUtility.MakeClone(rewardItem, parent)!;
            cell.SetItemData(reward, false);
            cell.SetDescription(reward?.Description);
            cell.SetClearStamp(true);
        }
    }
}
