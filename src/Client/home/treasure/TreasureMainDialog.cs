using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>The four slots in which treasure boxes are unlocked.</summary>
public sealed class TreasureMainDialog : TreasureDialogBase
{
    private const string Tutorial = "TreasureTutorialScreen";
    private const int MAX_SLOT_NUMBER = 4;

    [Fill] private Label informationText;
    [Fill] private Label keyCountText;
    [Fill] private Label stockCountText;
    [Fill] private TreasureMainItem templateTreasureMainItem;
    [Fill] private Transform gridLayoutTransform;
    [Fill] private ButtonBase tutorialButton;

    /// <summary>The term that tells the player what there is to do.</summary>
    public static string AdviceFor(TreasureBoxData data) =>
        data.GetMostEarlyTime() == TimeSpan.Zero ? "Treasure/TreasureMessageTakeIt"
        : data.InProgress.Length < MAX_SLOT_NUMBER && data.TreasureBoxItems.Length > 0 ? "Treasure/TreasureEmptyInformation"
        : data.InProgress.Length > 0 ? "Treasure/TreasurePicking"
        : "Treasure/TreasureMessageGetIt";

    /// <summary>Empty slots would be a lie where the server has not answered, so then it does not open.</summary>
    public override void StartLoading(ScreenData screenData)
    {
        var call = new ApiCall(GameUrlBuilder.TreasureBox.Index()) { Owner = this, OnFailure = CloseScreen };
        call.Send<TreasureBoxEntry>(entry =>
        {
            // The server decides whether a box still costs a key, so the game goes by its clock.
            GameEngine.TimestampTimer.SetTimestamp(call.ServerTime);
            refresh(new TreasureBoxData(entry) { Refresh = refresh });
            FinishLoading();
        });
    }

    protected override void onStart()
    {
        tutorialButton.SetClickCallback(() => SimpleTutorialScreen.Show(Tutorial));
        SimpleTutorialScreen.ShowOnce(Tutorial, GameDatabase.PlayerSettings.FinishTreasureTutorial, _ => GameDatabase.PlayerSettings.FinishTreasureTutorial = true);
    }

    private void refresh(TreasureBoxData data)
    {
        treasureBoxData = data;
        keyCountText.Text = $"{data.TreasureBoxKeyNum}";
        stockCountText.Text = $"{data.TreasureBoxItems.Sum(stock => stock.Num)}";
        ShowAdvice();
        foreach (var old in gridLayoutTransform.SceneObject.Children)
            old.Destroy();
        for (var number = 1; number <= MAX_SLOT_NUMBER; number++)
        {
            var slot = GameUtility.MakeClone(templateTreasureMainItem, gridLayoutTransform)!;
            slot.onCompleteExtend = ShowAdvice;
            slot.Setup(data with { selectedSlotNo = number }, ScreenManager, isSingle: false);
        }
    }

    private void ShowAdvice()
    {
        var advice = AdviceFor(treasureBoxData);
        informationText.Text = Localization.Get(advice);
        GameDatabase.Badge.SetBadge(GameBadgeType.Treasure, advice is "Treasure/TreasureMessageTakeIt" or "Treasure/TreasureEmptyInformation");
    }
}
