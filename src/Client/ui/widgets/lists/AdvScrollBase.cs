using System.Numerics;
using Brannock.UI;
using Engine;

namespace Brannock.AdvScroll;

/// <summary>One element of a recycling list: it moves along with the view and shows the items of ever other indices, one for each updater on or below it.</summary>
public abstract class AdvScrollBase : Component
{
    private List<IAdvScrollUpdater>? updaterList;

    public virtual int UpdaterCount => GetUpdaterList().Count;

    public Transform RectTransform => Transform;

    /// <summary>The element's place in the endless row of elements.</summary>
    public int ElementIndex { get; private set; }

    public bool Initialized { get; private protected set; }

    /// <summary>The index of the item that the first updater shows.</summary>
    protected internal int dataIndex { get; private set; }

    /// <summary>The updaters on this object and below, switched-off parts left out, as they were found the first time.</summary>
    public virtual List<IAdvScrollUpdater> GetUpdaterList() => updaterList ??= GetComponentsBelow<IAdvScrollUpdater>();

    /// <summary>Looks for the updaters anew.</summary>
    public void RefreshUpdaterList() => updaterList = GetComponentsBelow<IAdvScrollUpdater>();

    public virtual void OnInit(AdvScrollData? scrollData, Action? callback = null)
    {
        Initialized = true;
        callback?.Invoke();
    }

    public virtual void OnInit(int index, AdvScrollData? scrollData, Action? callback)
    {
        dataIndex = index;
        OnInit(scrollData, callback);
    }

    /// <summary>Runs once for every element that a list makes, then <see cref="OnUpdate"/> whenever it moves on.</summary>
    public virtual void OnSetup(ScrollOption scrollOption, int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos = null)
    {
        Begin(elementIndex, dataIndex, scrollData, pos);
        OnUpdate(scrollOption, elementIndex, dataIndex, scrollData);
    }

    public void OnUpdate(ScrollOption scrollOption, int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos = null)
    {
        Place(elementIndex, dataIndex, pos);
        onUpdate(scrollOption, dataIndex, scrollData);
    }

    /// <summary>Shows the same items anew.</summary>
    public virtual void OnRefresh(ScrollOption scrollMode, AdvScrollData? scrollData, bool isUpdateView) =>
        OnUpdate(scrollMode, ElementIndex, dataIndex, scrollData);

    /// <summary>The index within a list that repeats; -1 when the list is empty.</summary>
    internal static int Wrap(int index, int count) => count == 0 ? -1 : (index % count + count) % count;

    /// <summary>Moves the element on without showing the new items yet.</summary>
    internal void Place(int elementIndex, int dataIndex, Vector2? pos)
    {
        ElementIndex = elementIndex;
        this.dataIndex = dataIndex;
        if (pos is { } position)
            Transform.AnchoredPosition = position;
    }

    protected virtual void onSetup(ScrollOption scrollOption, int index, AdvScrollData? scrollData)
    {
        var updaters = GetUpdaterList();
        for (var i = 0; i < updaters.Count; i++)
            updaters[i].OnSetup(index + i, scrollData, scrollOption);
    }

    protected virtual void onUpdate(ScrollOption scrollOption, int index, AdvScrollData? scrollData)
    {
        var updaters = GetUpdaterList();
        for (var i = 0; i < updaters.Count; i++)
            updaters[i].OnUpdate(index + i, scrollData, scrollOption);
    }

    private protected void Begin(int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos)
    {
        Place(elementIndex, dataIndex, pos);
        if (!Initialized)
            OnInit(dataIndex, scrollData, null);
    }
}
