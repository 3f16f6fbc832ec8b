using Engine;
using Game.CardFilter;
using Game.Cards;

/// <summary>Runs the groups of one filter dialog in their order, so that only what passes all of them is left.</summary>
public sealed class CardFilterController : Component
{
    [Fill]
    public List<UIFilterBase> Filters = [];

    public void Initialize(FilterSetupData? setupData)
    {
        foreach (var filter in Filters.Where(filter => filter.SceneObject.ActiveSelf))
            filter.OnInitialize(setupData);
    }

    /// <summary>Lets the groups fetch what the player's choices need. Calls back once all have it: at once when nothing is needed, never when one fails.</summary>
    public void Prepare(Action callback) => UIFilterBase.PrepareAll(Filters, (filter, ready) => filter.Prepare(ready), callback);

    public List<ICard> Execute(List<ICard> cards) => Filters.Aggregate(cards, (left, filter) => filter.ExecuteFilters(left));

    public List<IShield> Execute(List<IShield> shields) => Filters.Aggregate(shields, (left, filter) => filter.ExecuteFilters(left));

    public void AllReset() => Filters.ForEach(filter => filter.AllReset());
}
