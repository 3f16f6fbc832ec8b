/*
 * Fills a box with one cloned cell per reward. Raw item data is first wrapped in an Item, and both
 * the list and single forms end in the single-item SetItem, which drops nulls. Cells are only ever
 * added here, so a second call appends to those already shown.
 */
using Engine;
using Game.Items;

/// <summary>A titled box of reward cells. It passes over whatever is null.</summary>
public sealed class RewardBox : Component
{
    [Fill] private RewardItem rewardItem;
    [Fill] private Transform parent;
    [Fill] private ScrollView scrollRect;
    [Fill] private Label title;

    /// <summary>An empty text leaves the title as it is.</summary>
    public void SetTitle(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            title.Text = text;
    }

    public void SetItemData(IEnumerable<ItemData?>? itemDataList, bool isDetail) =>
        SetItem(itemDataList?.Select(itemData => itemData is null ? null : new Item(itemData)).ToList(), isDetail);

    public void SetItemData(ItemData? itemData, bool isDetail) => SetItem(itemData is null ? null : new Item(itemData), isDetail);

    public void SetItem(List<Item?>? itemList, bool isDetail)
    {
        // Null entries count too, so one item plus one null leaves scrolling as it was.
        if (itemList is { Count: <= 1 })
            scrollRect.Enabled = false;
        itemList?.ForEach(item => SetItem(item, isDetail));
    }

    public void SetItem(Item? item, bool isDetail)
    {
        if (item is not null)
            GameUtility.MakeClone(rewardItem, parent)?.SetItem(item, isDetail);
    }
}
