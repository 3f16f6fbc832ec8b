/*
 * Shows one past battle in a scrolling list and offers its replay. The scroller calls onUpdate
 * with an index, which fetches that entry and passes it to SetInfo to fill the whole row. The
 * entry is also kept in a field, because the icon's click handler gets no argument of its own.
 */
using System.Globalization;
using Brannock.AdvScroll;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Requests;
using static Requests.Http.BattleHistoryIndexData;

/// <summary>A row of the battle history.</summary>
public sealed class BattleHistoryItem : AdvScrollUpdaterBase
{
    [Fill] private SceneObject win, lose, draw;
    [Fill] private ButtonBase replayButton;
    [Fill] private Picture userIcon;
    [Fill] private Label userName, userLevel, battleTime, battleName;
    private HistoryDetail? detailData;

    public void SetInfo(HistoryDetail detail)
    {
        detailData = detail;
        userName.Text = detail.Name;
        userLevel.Text = $"{detail.Level}";
        GameUtility.LoadPlateSprite(detail.PlateId, userIcon.Expect());
        win.SetActive(detail.BattleResult == BattleResultType.Win);
        lose.SetActive(detail.BattleResult == BattleResultType.Lose);
        draw.SetActive(detail.BattleResult == BattleResultType.Draw);
        battleName.Text = BattleTypeNames.Of(detail.BattleType);
        // The pattern does not match null, so a battle dated after the server's present time
        // leaves the label blank.
        battleTime.Text = formattedTime(detail.CreatedAt, ServerTime.Instant(GameEngine.TimestampTimer.Now)) is var (term, count) ? Localization.Format(term, count) : "";
        replayButton.SetActive(detail.ReplayId is not null);
        replayButton.SetClickCallback(() => ConfirmReplay(detail), true);
    }

    public void OnClickIcon() => Brannock.UI.Profile.Open(detailData?.OpenId);

    /// <summary>How long ago a battle was, as a term and its number; nothing for one in the future.</summary>
    internal static (string Term, int Count)? formattedTime(string? createdAt, DateTimeOffset now)
    {
        // A missing or unreadable date counts as no time elapsed, and so ends up as one minute
        // below.
        var elapsed = DateTimeOffset.TryParse(createdAt, CultureInfo.InvariantCulture, out var time) ? now - time : TimeSpan.Zero;
        // The largest unit that is not zero wins, and the rest is dropped: 26 hours give 1 day, 90
        // minutes give 1 hour. After 20 seconds Minutes is 0, which is raised to 1.
        return elapsed switch
        {
            { Ticks: < 0 } => null,
            { Days: > 0 } => ("History/BattleHistory_ElapsedTime_Days", elapsed.Days),
            { Hours: > 0 } => ("History/BattleHistory_ElapsedTime_Hours", elapsed.Hours),
            _ => ("History/BattleHistory_ElapsedTime_Mins", Math.Max(1, elapsed.Minutes)),
        };
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        SetInfo(scrollData.GetData<HistoryDetail>(index)!);
        GameUtility.DoFadeIn(SceneObject, null);
    }

    private static void ConfirmReplay(HistoryDetail detail) => ConfirmDialog.ShowReplayConfirmDialog(answer =>
    {
        // ReplayId may be null, but SetInfo shows the button that leads here only when there is
        // one.
        if (answer.GetDialogResult()?.Result == DialogResult.Yes)
            BattleConnectManager.Watching.ConnectReplay(detail.ReplayId!.Value, GameDatabase.Player.OpenID, detail.BattleType, null);
    });
}
