using System.Numerics;
using Brannock.Extensions;
using Engine;

namespace Brannock.ScrollView;

/// <summary>One element of a <see cref="ScrollViewController"/>. Each updater below it shows one item; one on its own object hears of the element as a whole.</summary>
public sealed class ScrollViewElement : Component
{
    private readonly List<IScrollUpdater> itemUpdaterList = [];
    private IScrollUpdater? itemUpdaterSelf;
    private bool hasCollected;
    private int minItemIndex;
    private int maxItemIndex;

    /// <summary>The place in the row of elements; beyond its ends while the element waits there.</summary>
    public int ElementIndex { get; private set; }

    public List<IScrollUpdater> ItemUpdaterList
    {
        get
        {
            Collect();
            return itemUpdaterList;
        }
    }

    public Vector2 AnchoredPosition
    {
        get => Transform.AnchoredPosition;
        set => Transform.AnchoredPosition = value;
    }

    /// <summary>Lets the element be placed by its upper left corner.</summary>
    public void Initialize() => Transform.PinToCorner();

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public void OnSetupElements(Action<int>? callback)
    {
        Collect();
        itemUpdaterSelf?.OnSetupItems(callback);
        foreach (var updater in itemUpdaterList)
            updater.OnSetupItems(callback);
    }

    public void OnUpdateElements(ScrollData? scrollData, int elementIndex, int minItemIndex, int maxItemIndex, bool unLimited)
    {
        ElementIndex = elementIndex;
        this.minItemIndex = minItemIndex;
        this.maxItemIndex = maxItemIndex;
        Refresh(scrollData, -1, -1, -1, false);
    }

    /// <summary>Shows the items of the element anew.</summary>
    /// <param name="scrollData">Their data.</param>
    /// <param name="elementIndex">The element's new place; below 0 to keep the old one, like the next two.</param>
    /// <param name="minItemIndex">The first item that there is.</param>
    /// <param name="maxItemIndex">The end of the items that there are.</param>
    /// <param name="unLimited">Whether items beyond these show too.</param>
    public void Refresh(ScrollData? scrollData, int elementIndex, int minItemIndex, int maxItemIndex, bool unLimited)
    {
        if (scrollData is null)
        {
            Log.Info("[ScrollViewElement]: ScrollData is null.");
            return;
        }

        if (elementIndex >= 0)
            ElementIndex = elementIndex;
        if (minItemIndex >= 0)
            this.minItemIndex = minItemIndex;
        if (maxItemIndex >= 0)
            this.maxItemIndex = maxItemIndex;
        Collect();
        itemUpdaterSelf?.OnUpdateItems(scrollData, ElementIndex);
        var index = ElementIndex * itemUpdaterList.Count;
        foreach (var updater in itemUpdaterList)
        {
            updater.SetActive(unLimited || (index >= this.minItemIndex && index < this.maxItemIndex));
            updater.OnUpdateItems(scrollData, index);
            index++;
        }
    }

    private void Collect()
    {
        if (hasCollected)
            return;
        hasCollected = true;
        foreach (var updater in GetComponentsBelow<IScrollUpdater>())
        {
            if (((Component)updater).SceneObject == SceneObject)
                itemUpdaterSelf = updater;
            else
                itemUpdaterList.Add(updater);
        }
    }
}
