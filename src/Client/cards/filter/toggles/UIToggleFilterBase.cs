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

    /// <summary>Whether a card matches a toggle that is on.</summary>
    protected virtual bool executeToggleFilter(ICard card, ToggleFilter toggle) => true;

    protected virtual bool executeToggleFilter(IShield shield, ToggleFilter toggle) => true;

    protected override void onReset() => ToggleFilterObjects.ForEach(toggle => toggle.SetToggleValue(false));

    /// <summary>The matches of the first toggle, then the further ones of the next.</summary>
    private List<T> Unite<T>(List<T> items, Func<T, ToggleFilter, bool> matches)
    {
        var chosen = Chosen;
        if (chosen.Count == 0)
            return items;

        var found = chosen.ConvertAll(_ => new List<T>());
        foreach (var item in items)
        {
            var first = 0;
            while (first < chosen.Count && !matches(item, chosen[first]))
                first++;
            if (first < chosen.Count)
                found[first].Add(item);
        }

        return found.SelectMany(part => part).ToList();
    }
}
