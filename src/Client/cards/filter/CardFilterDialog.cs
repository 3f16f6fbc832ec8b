using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Requests.Http;

namespace Game.CardFilter;

/// <summary>
/// Narrows the cards of "data" and sorts them in the direction of "order"; Apply answers Yes with a new list as "result".
/// The dialog is only put aside when it is done, so the player finds their choices again. Whoever opened it closes it when they go.
/// </summary>
public class CardFilterDialog : ScreenBase
{
    [Fill]
    public UISortCategory UISortCategory;

    [Fill]
    public CardFilterController CardFilterController;

    [Fill]
    public ButtonBase ApplyButton, ResetButton, CloseButton;

    [Fill]
    public ButtonBase? Background;

    protected SortOrder sortOrder;

    private List<ICard>? targetData;
    private FilterSetupData? setupData;

    public override void OnInitialize(ScreenData screenData)
    {
        sortOrder = screenData.GetValue<SortOrder>("order");
        setupData = new FilterSetupData(screenData.GetValue<CallingScreen>("callingScreen"));
        if (!TryTakeList(screenData))
            Cancel();
    }

    public override void Android_OnEnterBackButton()
    {
        if (!canClose)
            return;
        if (GetComponentsBelow<PopUpPanel>().Find(panel => panel.IsOpen) is { } open)
            open.HidePopUpContent();
        else
            Cancel();
    }

    protected override void OnStarted()
    {
        ResetButton.SetClickCallback(CardFilterController.AllReset, true);
        ApplyButton.SetClickCallback(() => CardFilterController.Prepare(OnExecuteFilter), true);
        CloseButton.SetClickCallback(Cancel, true);
        Background?.SetClickCallback(Cancel, true);
        CardFilterController.Initialize(setupData);
        UISortCategory.Initialize();
    }

    protected virtual bool TryTakeList(ScreenData screenData) => (targetData = screenData.GetValue<IEnumerable<ICard>>("data")?.ToList()) is not null;

    protected virtual void OnExecuteFilter()
    {
        var cards = CardFilterController.Execute(targetData!);
        FetchRates(
            totals => cards.ForEach(card => card.RateTotal = Find(totals.Cards, card.BaseId, total => total, card.RateTotal)),
            averages => cards.ForEach(card => card.RateAverage = Find(averages.Cards, card.BaseId, rate => rate.Average, card.RateAverage)),
            () => Answer(CardSortUtil.SortCard(cards, UISortCategory.SortCategory, sortOrder)));
    }

    /// <summary>Asks the server for the ratings if the list is to be sorted by them, each time anew; then goes on.</summary>
    protected void FetchRates(Action<ReviewStarCountData> takeTotals, Action<ReviewStartAverageData> takeAverages, Action then)
    {
        switch (UISortCategory.SortCategory)
        {
            case SortCategory.RateTotal:
                Request(GameUrlBuilder.Review.StarCount(), takeTotals, then);
                break;
            case SortCategory.RateAverage:
                Request(GameUrlBuilder.Review.StarAverage(), takeAverages, then);
                break;
            default:
                then();
                break;
        }
    }

    /// <summary>The rating of a base id in an answer; the old one where the answer has none.</summary>
    protected static TValue Find<TRate, TValue>(Dictionary<string, TRate>? rates, int baseId, Func<TRate, TValue> read, TValue old) =>
        rates is not null && rates.TryGetValue(baseId.ToString(CultureInfo.InvariantCulture), out var rate) && rate is not null ? read(rate) : old;

    protected void Answer<T>(List<T> result) =>
        Close(DialogResult.Yes, ScreenData.Of(("result", result)));

    private void Request<T>(string path, Action<T> take, Action then)
        where T : class
        => new ApiCall(path) { Owner = this, IsMasked = true, OnFailure = () => Log.Warning("[CardFilterDialog]: 評価取得でエラーが発生しました。") }.Send<T>(rates =>
        {
            take(rates);
            then();
        });

    private void Cancel() => Close(DialogResult.None, null);

    private void Close(DialogResult result, ScreenData? data)
    {
        screenCallback?.Invoke(new DialogResultData(result, data));
        HideScreen(null);
    }
}
