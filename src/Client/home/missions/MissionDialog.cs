/*
 * Lists missions under three tabs, all drawn from one server answer. StartLoading asks for it; on
 * success the badge is cleared, the tab handlers are attached, the daily list is shown and any
 * rewards are announced. Each tab handler rebuilds the rows through initItems, without asking the
 * server again. The handlers are detached when the dialog is destroyed.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Engine;
using Game.Const;

/// <summary>The daily, lasting and event missions. Opening it fetches the rewards of the completed ones, and shows them.</summary>
public sealed class MissionDialog : ScreenBase
{
    private readonly List<MissionItem> itemList = [];
    private readonly MissionData missionData = new();

    [Fill] private MissionItem missionItemTemplate;
    [Fill] private Transform parent;
    [Fill] private ScrollView scrollRect;
    [Fill] private EmptyMessageObject emptyMessageObject;

    /// <summary>
    /// A failed request also finishes loading, but attaches no tab handlers and builds no rows.
    /// </summary>
    public override void StartLoading(ScreenData screenData) => missionData.API_PostIndex(onReceiveDataCompleted, FinishLoading);

    public void OnClickCloseButton() => CloseScreen();

    protected override void OnDestroyed()
    {
        // Removing a handler that was never added does nothing, so this also holds when no answer
        // came.
        MissionTabs.Delegate_OnSwapDailyTab -= setDailyMissions;
        MissionTabs.Delegate_OnSwapMainTab -= setTotalMissions;
        MissionTabs.Delegate_OnSwapEventTab -= setEventMissions;
    }

    /// <summary>
    /// A missing end time makes the subtraction null and the result zero, which initItems treats as
    /// over.
    /// </summary>
    private static TimeSpan currentRemainingTime(MissionIndexData.DailyMission? mission) =>
        ServerTime.Parse(mission?.EndAt) - GameEngine.TimestampTimer.Now ?? TimeSpan.Zero;

    private void onReceiveDataCompleted()
    {
        GameDatabase.Badge.SetBadge(GameBadgeType.Mission, false);
        // The answer may come after the dialog is gone. The badge is cleared regardless, but
        // attaching handlers now would leave them behind, since OnDestroyed has already run.
        if (IsDestroyed)
            return;
        MissionTabs.Delegate_OnSwapDailyTab += setDailyMissions;
        MissionTabs.Delegate_OnSwapMainTab += setTotalMissions;
        MissionTabs.Delegate_OnSwapEventTab += setEventMissions;
        setDailyMissions();
        FinishLoading();
        if (missionData.FinishedMissions.Length > 0)
            showRewardDialog();
    }

    private void showRewardDialog()
    {
        var state = new RewardDialog.RewardStateData(missionData.FinishedMissions, Localization.Get("Mission/mission_14"));
        ScreenManager.DisplayDialog(DialogConst.REWARD_DIALOG, state.ScreenData(), ScreenOption.OnScreen);
    }

    private void setDailyMissions() => initItems(missionData.DailyMissions, false);

    private void setTotalMissions() => initItems(missionData.TotalMissions, false);

    private void setEventMissions() => initItems(missionData.EventMissions, true);

    private void initItems(MissionIndexData.DailyMission[] missions, bool hasRemainingTime)
    {
        itemList.ForEach(row => row.SceneObject.Destroy());
        itemList.Clear();
        scrollRect.VerticalPosition = 1;
        foreach (var mission in missions)
        {
            var remainingTime = currentRemainingTime(mission);
            // A mission ending in five minutes gets a row; one that has ended, or has no end time,
            // gets none.
            if (remainingTime <= TimeSpan.Zero)
                continue;
            var row = GameUtility.MakeClone(missionItemTemplate, parent)!;
            // Only event missions pass on their real remaining time; the other tabs pass zero.
            row.SetMissionData(mission, hasRemainingTime ? remainingTime : TimeSpan.Zero);
            itemList.Add(row);
        }

        emptyMessageObject.Refresh(missions.Length == 0);
    }
}
