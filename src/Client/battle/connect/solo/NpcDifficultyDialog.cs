using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>The levels at which the computer plays. A tap on one starts the battle; whoever then chooses no deck is here again.</summary>
public sealed class NpcDifficultyDialog : ScreenBase
{
    [Fill] private AdvScrollView Scroller;
    [Fill] private ButtonBase CloseButton;

    public override void OnInitialize(ScreenData screenData) => CloseButton.SetClickCallback(CloseScreen);

    public override void StartLoading(ScreenData screenData) =>
        new ApiCall(GameUrlBuilder.FreeBattle.Index()) { Owner = this, OnFailure = FinishLoading }.Send<FreeBattleSoloIndexReceiveData>(Show);

    private void Show(FreeBattleSoloIndexReceiveData record)
    {
        var levels = new NpcDifficultyScrollData(level => BattleConnectManager.Solo.Connect(level.BattleScenarioId));
        levels.SetData([.. record.FreeBattles]);
        Scroller.OnInit(levels);
        FinishLoading();
    }
}
