/*
 * Requests the battle history while the screen loads, and fills the list from the answer before
 * loading is reported as finished; a failed request closes the screen instead.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Engine;
using Requests.Http;

/// <summary>The player's last battles, with the ways to their opponents and their replays.</summary>
public sealed class BattleHistoryDialog : ScreenBase
{
    [Fill] private AdvScrollView scroller;
    [Fill] private Label description;

    public override void StartLoading(ScreenData screenData) =>
        new ApiCall(GameUrlBuilder.BattleHistory.Index(), new BattleHistorySendData()) { Owner = this, OnFailure = CloseScreen }.Send<BattleHistoryIndexData>(Show);

    private void Show(BattleHistoryIndexData record)
    {
        // A missing list counts as an empty one: the description stays blank, and the scroller
        // still gets a list to show.
        var details = record.Histories ?? [];
        description.Text = details.Length == 0 ? "" : Localization.Format("History/BattleHistory_Description", details.Length);
        scroller.OnInit(AdvScrollUtility.GetScrollData(details.ToList()));
        FinishLoading();
    }
}
