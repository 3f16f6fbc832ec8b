using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.PresentBox;
using Requests.Http;

/// <summary>
/// The presents that wait, to be received one by one or all at once, and those that were received.
/// It answers Yes, with an item under "goto", when the player wants to go where that is used.
/// </summary>
public sealed class PresentBoxDialog : ScreenBase
{
    [Fill] private ToggleGroupBase ToggleGroup;
    [Fill] private RewardTab RewardTab;
    [Fill] private HistoryTab HistoryTab;
    [Fill] private ButtonBase CloseButton;
    private List<PresentRewardItem> currentRewardItems = [];

    /// <summary>The history has to be asked for before it is shown next.</summary>
    private bool historyRefresh = true;

    public override void StartLoading(ScreenData screenData) => LoadPresents();

    protected override void OnBack() => Close(DialogResult.None, null);

    protected override void OnStarted()
    {
        CloseButton.SetClickCallback(OnBack);
        ToggleGroup.OnActiveToggleChanged += toggle => SwitchTab(toggle.Name == "History");
        RewardTab.OnClickEvent += present => Receive([present], "PresentBoxResultDialog", "receiveItem", present);
        RewardTab.OnClickAllReceive += () => Receive(currentRewardItems, "PresentBoxSummaryResultDialog", "receiveData", currentRewardItems);
    }

    private void LoadPresents() =>
        new ApiCall(GameUrlBuilder.Present.Index()) { Owner = this, OnFailure = FinishLoading }.Send<PresentIndexReceiveData>(record =>
        {
            ShowPresents((record.Presents ?? []).Select(entry => new PresentRewardItem(entry)));
            FinishLoading();
        });

    private void LoadHistory() => new ApiCall(GameUrlBuilder.Present.History()) { Owner = this }.Send<PresentHistoryReceiveData>(record =>
    {
        HistoryTab.Show([.. (record.Presents ?? []).Select(entry => new PresentHistoryItem(entry))]);
        historyRefresh = false;
    });

    private void ShowPresents(IEnumerable<PresentRewardItem> presents)
    {
        currentRewardItems = [.. presents];
        RewardTab.Show(currentRewardItems);
        if (currentRewardItems.Count == 0)
            GameDatabase.Badge.SetBadge(GameBadgeType.Present, false);
    }

    private void SwitchTab(bool isHistory)
    {
        RewardTab.SetActive(!isHistory);
        HistoryTab.SetActive(isHistory);
        if (isHistory && historyRefresh)
            LoadHistory();
    }

    private void Receive(List<PresentRewardItem> presents, string resultDialog, string key, object shown)
    {
        historyRefresh = true;
        var call = new ApiCall(GameUrlBuilder.Present.Receive(), new PresentReceiveSendData(presents)) { IsMasked = true, Takes = ReloadAfterRefusal };
        call.SendForOptional<PresentReceiveRequestReceiveData>(holdings =>
        {
            holdings?.ApplyToPlayer();
            if (IsDestroyed)
                return;
            var data = ScreenData.Of((key, shown));
            ScreenManager.DisplayDialog(resultDialog, data, ScreenOption.OnScreen, PassOnDestination);
            ShowPresents(currentRewardItems.Except(presents));
        });
    }

    /// <summary>A present has expired since it was listed, and would spoil every later try. The common dialog tells the player.</summary>
    private bool ReloadAfterRefusal(int result)
    {
        if (ApiErrorHandler.WithoutDetails(result) == HttpRequestResult.Other)
            LoadPresents();
        return false;
    }

    private void PassOnDestination(ScreenResultBase result)
    {
        if (result.GetDialogResult() is { Result: DialogResult.Yes, Data: { } destination })
            Close(DialogResult.Yes, destination);
    }

    private void Close(DialogResult result, ScreenData? data) => CloseScreen(() => screenCallback?.Invoke(new DialogResultData(result, data)));
}
