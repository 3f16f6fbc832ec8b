/*
 * Swaps the card list of the base dialog for shields, while buttons, rating requests and closing
 * stay with the base.
 */
using Brannock.ScreenManagement;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>The filter dialog for a list of shields.</summary>
public sealed class ShieldFilterDialog : CardFilterDialog
{
    private List<IShield>? targetData;

    /// <summary>
    /// False, when "data" is missing, makes OnInitialize cancel the dialog.
    /// </summary>
    protected override bool TryTakeList(ScreenData screenData) => (targetData = screenData.GetValue<IEnumerable<IShield>>("data")?.ToList()) is not null;

    protected override void OnExecuteFilter()
    {
        var shields = CardFilterController.Execute(targetData!);
        // Ratings are written into the shields before the last callback sorts by them.
        FetchRates(
            totals => shields.ForEach(shield => shield.RateTotal = Find(totals.Shields, shield.BaseId, total => total, shield.RateTotal)),
            averages => shields.ForEach(shield => shield.RateAverage = Find(averages.Shields, shield.BaseId, rate => rate.Average, shield.RateAverage)),
            () => Answer(CardSortUtil.SortShield(shields, UISortCategory.SortCategory, sortOrder)));
    }
}
