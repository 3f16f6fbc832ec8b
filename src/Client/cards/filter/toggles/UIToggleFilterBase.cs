using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>A group of toggles: what matches any that is on passes, and everything while none is.</summary>
public abstract class UIToggleFilterBase : UIFilterBase
{
    /// <summary>Takes the toggles that are made from data.</summary>
    [Fill]
    public SceneObject? ToggleFilterTransform;

    /// <summary>Takes the summary of what is on; a group whose toggles are always in sight has none.</summary>
    [Fill]
    public SceneObject? DisplayFilterTransform;

    [Fill]
    private ToggleFilterGenerator? toggleFilterGenerator;

    [Fill]
    private SetupOptions setupOptions;

    [Fill]
    public List<ToggleFilter> ToggleFilterObjects { get; private set; } = [];

    private List<ToggleFilter> Chosen => ToggleFilterObjects.FindAll(toggle => toggle.IsOn);

    public void SetToggleFilterObjects(List<ToggleFilter> toggles) => ToggleFilterObjects = toggles;

    public override void OnInitialize(FilterSetupData? setupData)
    {
        base.OnInitialize(null);
        Setup(setupData, []);
    }

    public override void Prepare(Action callback) => PrepareAll(Chosen, OnToggleFilterPrepare, callback);

    public override List<ICard> ExecuteFilters(List<ICard> cards) => Unite(cards, executeToggleFilter);

    public override List<IShield> ExecuteFilters(List<IShield> shields) => Unite(shields, executeToggleFilter);

    protected virtual void Setup(FilterSetupData? setupData, List<ToggleFilterData> dataList)
    {
        if (setupOptions == SetupOptions.CreateFilter)
        {
            toggleFilterGenerator!.GenerateFilters(this, dataList);
            return;
        }

        foreach (var toggle in ToggleFilterObjects)
        {
            toggle.SetFilterCategoryByGameObjectName();
            toggleFilterGenerator?.CreateDisplayFilter(toggle, DisplayFilterTransform!);
        }
    }

    /// <summary>Fetches what a toggle that is on needs.</summary>
    protected virtual void OnToggleFilterPrepare(ToggleFilter toggle, Action callback) => callback();

    protected virtual List<ICard> executeToggleFilter(List<ICard> cards, ToggleFilter toggle) => cards;

    protected virtual List<IShield> executeToggleFilter(List<IShield> shields, ToggleFilter toggle) => shields;

    protected override void onReset() => ToggleFilterObjects.ForEach(toggle => toggle.SetToggleValue(false));

    /// <summary>The matches of the first toggle, then the further ones of the next.</summary>
    private List<T> Unite<T>(List<T> items, Func<List<T>, ToggleFilter, List<T>> match)
        where T : class
    {
        var chosen = Chosen;
        if (chosen.Count == 0)
            return items;
        var (result, remaining) = (new List<T>(items.Count), new List<T>(items));
        foreach (var toggle in chosen)
        {
            var next = result.Count;
            result.AddRange(match(remaining, toggle));
            // The matches keep the order of the list, so one pass takes them out of it.
            remaining.RemoveAll(item =>
            {
                var isMatch = next < result.Count && item == result[next];
                next += isMatch ? 1 : 0;
                return isMatch;
            });
        }

        return result;
    }
}
