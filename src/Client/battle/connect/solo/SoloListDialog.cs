using Requests.Http;
using System.Collections;
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>A list of set battles. A tap on one tells what it is about and asks whether to begin; so does opening the list with a battle's id.</summary>
public abstract class SoloListDialog : ScreenBase
{
    private const double LongestWaitForIcon = 5;

    [Fill] private AdvScrollView Scroller;
    [Fill] private ButtonBase CloseButton;

    private List<SoloListData> battles = [];
    private int preselectedId;

    public override void OnInitialize(ScreenData screenData)
    {
        preselectedId = screenData.GetValue<int>(SoloBattleDialog.BattleScenarioIdKey);
        CloseButton.SetClickCallback(CloseScreen);
    }

    public override void OnScreenActivated()
    {
        if (preselectedId > 0 && battles.Find(battle => battle.BattleScenarioId == preselectedId) is { Rewards.Count: > 0 } wanted)
            StartTask(Preselect(wanted));
        preselectedId = 0;
    }

    /// <summary>Asks the server for the list, and ends the loading.</summary>
    protected void Load<T>(string url, Func<T, IEnumerable<SoloListData>> read)
        where T : class
        => new ApiCall(url) { Owner = this, OnFailure = FinishLoading }.Send<T>(record =>
        {
            battles = [.. read(record)];
            var rows = new SoloListScrollData(Confirm);
            rows.SetData(battles);
            // The first that the player has not won is the next to play.
            Scroller.OnInit(rows, () => Scroller.StartAt(Math.Max(0, battles.FindIndex(battle => !battle.IsWon))));
            FinishLoading();
        });

    protected virtual void Begin(SoloListData battle) => BattleConnectManager.Solo.Connect(battle.BattleScenarioId);

    private IEnumerator Preselect(SoloListData battle)
    {
        var deadline = Stage.Current.Clock.Time + LongestWaitForIcon;
        yield return Wait.Until(() => battle.Rewards[0].Sprite is not null || Stage.Current.Clock.Time >= deadline);
        Confirm(battle);
    }

    private void Confirm(SoloListData battle) =>
        ScreenManager.DisplayDialog(BattleCommonRewardDialog.ScreenName, BattleCommonRewardDialogData.CreateScreenData(battle), ScreenOption.OnScreen, result =>
        {
            if (result is DialogResultData { Result: DialogResult.Yes })
                Begin(battle);
        });
}
