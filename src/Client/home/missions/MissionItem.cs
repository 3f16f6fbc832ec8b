using Engine;

/// <summary>A mission with its progress and the first of its rewards.</summary>
public sealed class MissionItem : RewardItem
{
    [Fill] private Label remainingTime;
    [Fill] private SceneObject luckyBoard;
    [Fill] private SceneObject normalBoard;
    [Fill] private GameTweenProgressing progressBar;

    /// <summary>The largest unit of a span; nothing for one that is over.</summary>
    public static string formattedTime(TimeSpan span) => span switch
    {
        { Ticks: <= 0 } => "",
        { Days: >= 1 } => Localization.Format("Mission/mission_6", span.Days),
        { Hours: >= 1 } => Localization.Format("Mission/mission_7", span.Hours),
        { Minutes: >= 1 } => Localization.Format("Mission/mission_8", span.Minutes),
        _ => Localization.Format("Mission/mission_9", span.Seconds),
    };

    /// <param name="mission">What to show.</param>
    /// <param name="remainingTime">Zero shows none.</param>
    public void SetMissionData(MissionIndexData.DailyMission mission, TimeSpan remainingTime)
    {
        SetDescription(mission.Description);
        this.remainingTime.Text = formattedTime(remainingTime);
        SetItemData(mission.Rewards?.FirstOrDefault(), false);
        var progress = mission.UserData?.Progress ?? 0;
        progressBar.UpdateValue(progress, mission.ClearCount, Localization.Format("Mission/mission_15", progress, mission.ClearCount), null);
        luckyBoard.SetActive(mission.DailyLucky);
        normalBoard.SetActive(!mission.DailyLucky);
        SetClearStamp(mission.UserData?.Status is MissionStatus.Completed or MissionStatus.Done);
    }
}
