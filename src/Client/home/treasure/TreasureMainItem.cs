using System.Collections;
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Requests.Http;

/// <summary>A slot with its box, which counts down by the server's clock; or a single box that a dialog asks about.</summary>
public sealed class TreasureMainItem : Component
{
    [Fill] private Label boxStatusText;
    [Fill] private Label boxTimerText;
    [Fill] private Label boxEmptyText;
    [Fill] private Label titleText;
    [Fill] private Picture boxImage;

    /// <summary>Shown over the plain ground once the box is unlocked.</summary>
    [Fill] private SceneObject unlockedBase;
    [Fill] private SceneObject emptySign;

    /// <summary>Fills while the box is being unlocked; its parent is the whole gauge.</summary>
    [Fill] private Picture progressImage;
    [Fill] private ButtonBase myButton;
    [Fill] private TreasureEffect templateTreasureEffect;
    private ScreenManager screenManager;
    private TreasureBoxData treasureBoxData;
    private TreasureBoxItemData? treasureBoxItemData;
    private bool isSingle;

    /// <summary>Called when its countdown has reached zero.</summary>
    public Action? onCompleteExtend { get; set; }

    public InProgressData? inProgressData => treasureBoxData.GetSelectedInProgressData();

    public TreasureBoxStatus status => treasureBoxItemData is not null ? TreasureBoxStatus.SETCONFIRM : inProgressData switch
    {
        { Master: not null, isUnlocked: true } => TreasureBoxStatus.UNLOCKED,
        { Master: not null } => TreasureBoxStatus.PICKING,
        _ => TreasureBoxStatus.EMPTY,
    };

    private TreasureBoxMasterData? Master => treasureBoxItemData?.Master ?? inProgressData?.Master;

    /// <summary>Hours, minutes and seconds; the hours go on beyond a day.</summary>
    public static string FormatDuration(TimeSpan span) => $@"{(long)span.TotalHours}:{span:mm\:ss}";

    /// <param name="data">Its selected slot is this one.</param>
    /// <param name="screenManager">Where it opens dialogs.</param>
    /// <param name="isSingle">Whether it stands in a dialog of its own, and takes no taps.</param>
    /// <param name="stock">A box to show in place of the slot's.</param>
    public void Setup(TreasureBoxData data, ScreenManager screenManager, bool isSingle = true, TreasureBoxItemData? stock = null)
    {
        (treasureBoxData, this.screenManager, this.isSingle, treasureBoxItemData) = (data, screenManager, isSingle, stock);
        myButton.SetClickCallback(OnClicked, true);
        myButton.SetActive(!isSingle);
        titleText.Text = Master?.Name ?? "";
        if (Master is { } master)
            TreasurePictures.ShowClosed(master, boxImage);
        ShowStatus();
        if (status == TreasureBoxStatus.PICKING)
            StartTask(CountDown(inProgressData!));
    }

    /// <summary>Has the server put the box that it shows into its slot.</summary>
    public void postTreasureBoxPut(Action callback) =>
        new ApiCall(GameUrlBuilder.TreasureBox.Put(treasureBoxData.selectedSlotNo, Master!.TreasureBoxId)) { IsMasked = true }.Send(callback);

    /// <summary>Has the server open the box, with a key unless it is unlocked by now; then plays the chest and shows the result.</summary>
    public void Open(Action? opened = null)
    {
        if (status == TreasureBoxStatus.UNLOCKED)
            postTreasureBoxOpen(answer => PlayChest(answer, opened));
        else
            postTreasureBoxForceOpen(answer => PlayChest(answer, opened));
    }

    private void postTreasureBoxOpen(Action<TreasureBoxOpenReceiveData?> callback) =>
        new ApiCall(GameUrlBuilder.TreasureBox.Open(treasureBoxData.selectedSlotNo)) { IsMasked = true }.SendForOptional(callback);

    private void postTreasureBoxForceOpen(Action<TreasureBoxOpenReceiveData?> callback) =>
        new ApiCall(GameUrlBuilder.TreasureBox.ForceOpen(treasureBoxData.selectedSlotNo)) { IsMasked = true }.SendForOptional<TreasureBoxForceOpenReceiveData>(answer =>
        {
            treasureBoxData.TreasureBoxKeyNum--;
            UnlockNotices.Cancel(treasureBoxData.selectedSlotNo);
            callback(answer);
        });

    private void ShowStatus()
    {
        var shown = status;
        emptySign.SetActive(shown == TreasureBoxStatus.EMPTY);
        boxImage.SceneObject.SetActive(shown != TreasureBoxStatus.EMPTY);
        unlockedBase.SetActive(shown == TreasureBoxStatus.UNLOCKED);
        progressImage.SceneObject.Parent!.SetActive(shown == TreasureBoxStatus.PICKING);
        (boxStatusText.Text, boxTimerText.Text, boxEmptyText.Text) = shown switch
        {
            TreasureBoxStatus.SETCONFIRM => (Localization.Get("Treasure/TreasureOpenTime"), FormatDuration(TimeSpan.FromMinutes(Master!.OpenMinutes)), ""),
            TreasureBoxStatus.PICKING => (Localization.Get("Treasure/TreasurePicking"), "", ""),
            TreasureBoxStatus.UNLOCKED when isSingle => ("", "", Localization.Get("Treasure/TreasureUnlocked")),
            TreasureBoxStatus.UNLOCKED => (Localization.Get("Treasure/TreasureUnlocked"), Localization.Get("Treasure/TreasureMessageTap"), ""),
            _ => ("", "", Localization.Get("Treasure/empty")),
        };
    }

    private IEnumerator CountDown(InProgressData box)
    {
        while (box.LeftSpan is { Ticks: > 0 } left)
        {
            // The second that has begun counts, so that no zero shows while there is time.
            boxTimerText.Text = FormatDuration(left + TimeSpan.FromSeconds(1));
            progressImage.FillAmount = 1 - (float)(left.TotalMinutes / box.Master!.OpenMinutes);
            yield return Wait.Until(() => box.isUnlocked || (long)box.LeftSpan.TotalSeconds != (long)left.TotalSeconds);
        }

        ShowStatus();
        onCompleteExtend?.Invoke();
    }

    private void OnClicked()
    {
        switch (status)
        {
            case TreasureBoxStatus.EMPTY when treasureBoxData.TreasureBoxItems.Length == 0:
                ConfirmDialog.ShowYesDialog(Localization.Get("Treasure/TreasureTitle"), Localization.Get("Treasure/Treasure1"), Localization.Get("Treasure/TreasureOk"), null);
                break;
            case TreasureBoxStatus.EMPTY:
                screenManager.DisplayDialog("TreasureSelectDialog", treasureBoxData.ToScreenData(), ScreenOption.OnScreen);
                break;
            case TreasureBoxStatus.PICKING when treasureBoxData.TreasureBoxKeyNum > 0:
                screenManager.DisplayDialog("TreasureForceOpenDialog", treasureBoxData.ToScreenData(), ScreenOption.OnScreen);
                break;
            case TreasureBoxStatus.UNLOCKED:
                Open();
                break;
        }
    }

    private void PlayChest(TreasureBoxOpenReceiveData? answer, Action? opened)
    {
        answer?.Holdings?.ApplyToPlayer();
        if (IsDestroyed)
            return;
        var rewards = answer?.Rewards ?? [];
        GameUtility.MakeClone(templateTreasureEffect, screenManager.Transform)!.Setup(rewards, treasureBoxData, () =>
        {
            var data = treasureBoxData.ToScreenData();
            data.SetValue("ItemData", rewards);
            opened?.Invoke();
            screenManager.DisplayDialog("TreasureResultDialog", data, ScreenOption.OnScreen);
        });
    }
}
