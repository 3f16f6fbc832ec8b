using Brannock.AdvScroll;
using Game.CardScroller;

namespace Game.CardTab;

/// <summary>A page that shows the list which its screen gives it, and tells that screen what the player wants of it.</summary>
public abstract class ListTab<TItem, TResponse> : CardTabBase
{
    private int wholeCount;

    /// <summary>A cell was tapped; tells its place in the list that is shown, and that list.</summary>
    public event Action<int, List<TItem>>? OnClickEvent;

    public event Action? OnFilterClickEvent;

    public event Action? OnSortOrderClickEvent;

    protected List<TItem> Items { get; private set; } = [];

    protected abstract CellScroller<TResponse> Scroller { get; }

    /// <summary>Sets the page up, once; calls back when its rows are there.</summary>
    public virtual void Initialize(List<TItem> items, Action? callback)
    {
        Items = items;
        wholeCount = items.Count;
        Scroller.OnInit(AdvScrollUtility.GetScrollData(Items), () =>
        {
            Scroller.FollowRows();
            callback?.Invoke();
        });
        Scroller.OnClickEvent += response => OnClickEvent?.Invoke(IndexOf(response), Items);
        SetupSortOrderButton(() => OnSortOrderClickEvent?.Invoke());
        SetupFilterButton(() => OnFilterClickEvent?.Invoke());
    }

    /// <summary>Takes back what the player has switched on the page.</summary>
    public virtual void SetDefault()
    {
    }

    /// <summary>Reads the counts anew; the list stays where it is.</summary>
    public void OnRefresh() => Scroller.OnRefresh(AdvScrollUtility.GetScrollData(Items));

    /// <summary>Shows another list, from its beginning.</summary>
    public void OnRefresh(List<TItem> items)
    {
        Items = items;
        FilterButton.ShowFiltering(items.Count < wholeCount);
        Scroller.JumpToTop();
        OnRefresh();
    }

    /// <summary>Turns the very list round that the page was given.</summary>
    public void OnRefreshReverse()
    {
        Items.Reverse();
        OnRefresh(Items);
    }

    protected abstract int IndexOf(TResponse response);
}
