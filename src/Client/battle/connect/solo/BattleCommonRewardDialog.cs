/*
 * Fills one dialog from either of two sources, packed into the screen data by
 * BattleCommonRewardDialogData. An entry of a solo list brings its own texts and items, while a
 * running battle's rewards are first turned into items. Both then go through ShowTexts and
 * ShowRewards.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Items;

/// <summary>Tells what a battle against the server is about and what it pays. Before the battle, Yes begins it.</summary>
public sealed class BattleCommonRewardDialog : CommonDialog
{
    public const string ScreenName = "BattleCommonRewardDialog";

    [Fill] private RewardItem cell;
    [Fill] private Transform parent;
    [Fill] private ScrollView rewardScrollRect;
    [Fill] private Label winText;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        // Each factory of the data sets just one of the two properties. If that one is null,
        // neither case matches, and texts and rewards stay as they are.
        switch (screenData.GetValue<BattleCommonRewardDialogData>(BattleCommonRewardDialogData.Key))
        {
            case { ListData: { } offered }:
                ShowTexts(offered.Name, offered.Description, offered.WinningCondition);
                ShowRewards(offered.Rewards, offered.IsWon);
                break;
            case { BattleReceiveData: { } running }:
                ShowTexts(Localization.Get("Single/Single34"), running.Description?.Text, running.WinningCondition?.Text);
                ShowRewards([.. (running.Rewards ?? []).Select(reward => new Item(reward.Type, reward.MasterId, reward.Name?.Text, reward.Num, ""))], false);
                // The battle is already running, so there is nothing left to begin.
                YesButton?.SetActive(false);
                break;
        }
    }

    private void ShowTexts(string title, string? description, string? winningCondition)
    {
        SetText(TitleText, title);
        SetText(DescriptionText, description);
        SetText(winText, winningCondition);
    }

    private void ShowRewards(List<Item> rewards, bool areEarned)
    {
        foreach (var reward in rewards)
        {
            var shown = GameUtility.MakeClone(cell, parent)!;
            shown.SetItem(reward, false);
            shown.SetClearStamp(areEarned);
        }
        // A single reward needs no scrolling, so the view and its bars are switched off; with none
        // or several they stay as they were.
        if (rewards.Count != 1)
            return;
        rewardScrollRect.Enabled = false;
        rewardScrollRect.HorizontalBar?.SceneObject.SetActive(false);
        rewardScrollRect.VerticalBar?.SceneObject.SetActive(false);
    }
}
