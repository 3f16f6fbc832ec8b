/*
 * Makes one toggle per row of the first tribe table, and none while that table is not loaded; a
 * card matches by EntryId, a shield always.
 */
using Game.Cards;
using Game.Master;

namespace Game.CardFilter;

public sealed class UIFilterTribe1 : UIToggleFilterBase
{
    protected override void Setup(FilterSetupData? setupData, List<ToggleFilterData> dataList) =>
        base.Setup(setupData, [.. (MasterDataManager.CardTribe1Sources.Latest?.All ?? []).Select(row => new ToggleFilterData(row.EntryId, row.Name_JP))]);

    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => card.Tribe1 == toggle.ID;
}
