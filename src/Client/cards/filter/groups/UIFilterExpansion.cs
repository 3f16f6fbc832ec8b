/*
 * Builds one toggle per expansion and compares its ID with the expansion of a card or shield.
 */
using Game.Cards;
using Game.Master;

namespace Game.CardFilter;

public sealed class UIFilterExpansion : UIToggleFilterBase
{
    /// <summary>
    /// The list passed in is replaced by the master data rows, or by none while Latest is null.
    /// </summary>
    protected override void Setup(FilterSetupData? setupData, List<ToggleFilterData> dataList) =>
        base.Setup(setupData, [.. (MasterDataManager.CardExpansionSources.Latest?.All ?? []).Select(row => new ToggleFilterData(row.EntryId, row.Name_JP))]);

    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => card.ExpansionId == toggle.ID;

    protected override bool executeToggleFilter(IShield shield, ToggleFilter toggle) => shield.ExpansionId == toggle.ID;
}
