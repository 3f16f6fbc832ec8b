using Game.Cards;
using Game.Master;

namespace Game.CardFilter;

public sealed class UIFilterExpansion : UIToggleFilterBase
{
    protected override void Setup(FilterSetupData? setupData, List<ToggleFilterData> dataList) =>
        base.Setup(setupData, [.. (MasterDataManager.CardExpansionSources.Latest?.All ?? []).Select(row => new ToggleFilterData(row.EntryId, row.Name_JP))]);

    protected override List<ICard> executeToggleFilter(List<ICard> cards, ToggleFilter toggle) => cards.FindAll(card => card.ExpansionId == toggle.ID);

    protected override List<IShield> executeToggleFilter(List<IShield> shields, ToggleFilter toggle) => shields.FindAll(shield => shield.ExpansionId == toggle.ID);
}
