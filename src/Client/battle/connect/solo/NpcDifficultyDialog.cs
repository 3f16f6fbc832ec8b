using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>The levels at which the computer plays. A tap on one starts the battle.</summary>
public sealed class NpcDifficultyDialog : ScreenBase
{
    [Fill] private AdvScrollView Scroller;
    [Fill] private ButtonBase CloseButton;

    public override void OnInitialize(ScreenData screenData)
    {
        CloseButton.SetClickCallback(CloseScreen);
        if (GameUtility.HasSafeAreaInsets())
            SetSafeAreaInsets();
    }

    public override void StartLoading(ScreenData screenData) =>
        new ApiCall(GameUrlBuilder.FreeBattle.Index()) { Owner = this, OnFailure = FinishLoading }.Send<FreeBattleSoloIndexReceiveData>(Show);

    private void Show(FreeBattleSoloIndexReceiveData record)
    {
        var levels = new NpcDifficultyScrollData(Fight);
        levels.SetData([.. record.FreeBattles]);
        Scroller.OnInit(levels);
        FinishLoading();
    }

    private void Fight(FreeBattleTypeEntry level)
    {
        CloseScreen();
        BattleConnectManager.Solo.Connect(level.BattleScenarioId);
    }
}
