using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>A group that lets pass what lies between two numbers, both included. While it spans all that it offers, it filters nothing.</summary>
public abstract class UIRangedDropdownFilterBase(RangeDropDownFilterData bounds) : UIFilterBase
{
    /// <summary>For HP, AT and DF.</summary>
    protected static readonly RangeDropDownFilterData Points = new(0, 999, 10);

    /// <summary>For AGI and RNG.</summary>
    protected static readonly RangeDropDownFilterData Grades = new(0, 5, 1);

    [Fill]
    public RangedDropDownFilter RangedDropDownFilter { get; private set; }

    [Fill]
    public RangedDropDownDisplayFilter? RangedDropDownDisplayFilter { get; private set; }

    public override void OnInitialize(FilterSetupData? setupData)
    {
        base.OnInitialize(null);
        RangedDropDownFilter.Initialize(bounds);
        RangedDropDownDisplayFilter?.Initialize(RangedDropDownFilter, bounds);
    }

    public override List<ICard> ExecuteFilters(List<ICard> cards) => Narrow(cards, ValueOf);

    public override List<IShield> ExecuteFilters(List<IShield> shields) => Narrow(shields, ValueOf);

    /// <summary>The number that the group judges; none where it has no rule for cards.</summary>
    protected virtual int? ValueOf(ICard card) => null;

    /// <summary>The same for shields.</summary>
    protected virtual int? ValueOf(IShield shield) => null;

    protected override void onReset() => RangedDropDownFilter.Reset();

    private List<T> Narrow<T>(List<T> items, Func<T, int?> valueOf) =>
        RangedDropDownFilter is { Min.Number: { } min, Max.Number: { } max } && (min > bounds.Min || max < bounds.Max)
            ? items.FindAll(item => valueOf(item) is not { } value || (min <= value && value <= max))
            : items;
}
