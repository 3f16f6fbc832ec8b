/*
 * Shows the outcome, the player and the experience bar, with the rewards set separately. SetData
 * must come before ShowProgressing, which starts the bar and listens for its end or a skip. Both
 * ways lead to OnFinished, which stops listening, hides the skip button and raises
 * Delegate_OnFinishedExpProgress.
 */
using Engine;
using Requests;

namespace Game.Battle;

/// <summary>The page of experience and rewards.</summary>
public sealed class BattleExpResult : BattleResultPage
{
    [Fill] private SceneObject winnersCrown;
    [Fill] private Label userName;
    [Fill] private Picture userIcon;
    [Fill] private BattleExpProgress battleExp;
    [Fill] private BattleRewards battleRewards;

    private BattleResultData.LevelData? levelData;
    private BattleResultData.DetailData[] levels = [];

    /// <summary>
    /// Static, so listeners outlive the page unless they remove themselves.
    /// </summary>
    public static event Action? Delegate_OnFinishedExpProgress;

    public bool HasExp => levels.Length > 0;

    public void SetData(BattleResultType type, BattleResultData.LevelData? level, BattleResultData.ExpData? exp)
    {
        ShowOutcome(type);
        winnersCrown.SetActive(type == BattleResultType.Win);
        var player = BattleManager.Instance?.Players.Self;
        userName.Text = player?.Name ?? "Player";
        if (player is not null)
            GameUtility.LoadPlateSprite(player.Profile.PlateId, userIcon.Expect());
        levelData = level;
        levels = BattleResultRecord.LevelsOf(exp);
        // Starts from the level before the battle, as the bar raises it while it runs: with
        // Current 12 and Increment 2 it shows 10. Without level data the profile's level is used,
        // or 1 without a player.
        battleExp.SetUserLevel(level is null ? player?.Profile.Level ?? 1 : level.Current - level.Increment);
        if (HasExp)
            battleExp.SetValues(levels[0].Before, exp!.Increment, [.. levels.Select(detail => detail.Requirement)]);
        else
            battleExp.SetValues(0, 0, [0]);
    }

    public void SetRewards(BattleResultData.RewardData[]? rewards)
    {
        battleRewards.SetRewards(rewards);
        battleRewards.SceneObject.SetActive(true);
    }

    public override void ShowProgressing()
    {
        // Subscribed before the bar starts, so that an end reported at once is not missed.
        GameProgressing.Delegate_OnFinishAllProgresses += OnFinished;
        GameProgressing.Delegate_OnSkipProgressingBar += OnSkipped;
        skipButton.SetActive(true);
        battleExp.UpdateProgress();
    }

    public override void SkipEffect()
    {
        skipButton.SetActive(false);
        battleExp.SkipProgress();
    }

    protected override void OnDestroyed() => StopListening();

    private void OnSkipped()
    {
        // The bar has not counted the remaining levels, so the final one is set directly. Missing
        // level data gives 0, which SetUserLevel ignores, keeping the level shown.
        battleExp.SetUserLevel(levelData?.Current ?? 0);
        battleExp.SetCurrentValues(levels[^1].Current, levels[^1].Requirement);
        OnFinished();
    }

    private void OnFinished()
    {
        // Comes before the event is raised, so a skip followed by the bar's own end is not
        // reported twice.
        StopListening();
        skipButton.SetActive(false);
        Delegate_OnFinishedExpProgress?.Invoke();
    }

    /// <summary>
    /// The events are static and would keep calling a destroyed page. Removing a handler that is
    /// not subscribed does nothing, so this may run repeatedly.
    /// </summary>
    private void StopListening()
    {
        GameProgressing.Delegate_OnFinishAllProgresses -= OnFinished;
        GameProgressing.Delegate_OnSkipProgressingBar -= OnSkipped;
    }
}
