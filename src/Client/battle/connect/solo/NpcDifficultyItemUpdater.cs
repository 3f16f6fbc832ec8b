/*
 * Fills a row of the scroll list with one level of the computer. A tap hands the level to the
 * callback in NpcDifficultyScrollData, which connects to its battle. A level already cleared is
 * masked along with its reward, and one not yet cleared carries the new icon.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;
using Game.Items;
using Requests.Http;

/// <summary>A row of the computer's levels.</summary>
public sealed class NpcDifficultyItemUpdater : AdvScrollUpdaterBase
{
    [Fill] private ButtonBase ItemButton;
    [Fill] private Picture BackgroundImage;

    /// <summary>One for each level; higher levels share the last.</summary>
    [Fill] private Sprite[] backgrounds = [];
    [Fill] private Label TitleText;
    [Fill] private Label DescriptionText;
    [Fill] private Label LevelText;
    [Fill] private SceneObject Reward;
    [Fill] private ItemIcon RewardIcon;
    [Fill] private Label NumText;
    [Fill] private SceneObject NewIcon;
    [Fill] private SceneObject ItemMask;
    [Fill] private SceneObject RewardIconMask;
    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        var level = scrollData.GetData<FreeBattleTypeEntry>(index)!;
        ItemButton.SetClickCallback(() => ((NpcDifficultyScrollData)scrollData).ButtonClickCallback(level), true);
        // Levels count from 1, the array from 0: with three backgrounds, level 2 takes index 1 and
        // level 5 takes index 2. The array must not be empty, or Clamp throws.
        BackgroundImage.Sprite = backgrounds[Math.Clamp(level.Level, 1, backgrounds.Length) - 1];
        TitleText.Text = level.Name;
        DescriptionText.Text = level.Description;
        LevelText.Text = $"{level.Level}";
        NewIcon.SetActive(!level.IsClear);
        ItemMask.SetActive(level.IsClear);
        RewardIconMask.SetActive(level.IsClear);
        Reward.SetActive(level.Rewards.Length > 0);
        // Only the first reward is shown; without one the whole reward part is already hidden.
        if (level.Rewards is not [var first, ..])
            return;
        var reward = new Item(first);
        RewardIcon.Show(reward);
        NumText.Text = reward.ToNumText();
    }
}
