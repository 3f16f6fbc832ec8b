using System.Numerics;
using Brannock.Extensions;
using Brannock.Sound;
using Brannock.UI;
using Engine;

namespace Brannock.AdvScroll;

/// <summary>A list that can also be a pager: it rests at its items, changes them by itself, sounds and tells the change. It may stand as an element in another list.</summary>
public class AdvScrollView : AdvScrollerBase
{
    /// <summary>The sound when an item becomes the current one; none when empty.</summary>
    [Fill(Names = "sound")]
    private string ItemChangeSE = "";

    /// <summary>The sound when the content has come to rest at it; none when empty.</summary>
    [Fill(Names = "sound")]
    private string ItemChangeCompleteSE = "";

    public delegate void ItemChangeHandler(int newIndex, int oldIndex);

    public event ItemChangeHandler? OnItemChangeDetected;

    public event ItemChangeHandler? OnItemChangeCompleted;

    [Fill]
    public ScrollerBase.ScrollerMode Pager { get; set; }

    /// <summary>The part of an item that a drag must pass to change it.</summary>
    [Fill]
    public float PagerThreshold { get; set; } = 0.45f;

    /// <summary>Whether the items change by themselves.</summary>
    [Fill]
    public bool Auto { get; set; }

    [Fill]
    public float AutoStartDelay { get; set; } = 3;

    [Fill]
    public float AutoDuration { get; set; } = 3;

    [Fill]
    public Ease ChangeItemEase { get; set; } = Ease.ExpoOut;

    [Fill]
    public float ChangeItemTime { get; set; } = 0.5f;

    /// <summary>Whether drags across its own way go to the list around.</summary>
    [Fill]
    public bool Nest { get; set; } = true;

    public int Count => groupCount;

    /// <summary>In a list around it, it stands for one item.</summary>
    public override int UpdaterCount => 1;

    public void SetEnable(bool value) => scrollRect!.SetEnable(value);

    /// <summary>Brings the elements to where they are needed now.</summary>
    public void ForceItemLoop() => OnElementLoop();

    public override void OnInit(AdvScrollData? scrollData = null, Action? callback = null)
    {
        if (!Initialized)
        {
            settings = new ScrollerBase.BaseSettings
            {
                Mode = Pager,
                Option = scrollOption,
                DragThreshold = PagerThreshold,
                Auto = Auto,
                AutoStartDelay = AutoStartDelay,
                AutoDuration = AutoDuration,
                ChangeItemEase = ChangeItemEase,
                ChangeItemTime = ChangeItemTime,
                EnableNest = Nest,
            };
        }

        base.OnInit(scrollData, callback);
    }

    /// <summary>Begins as an element of another list, whose item is the list to show.</summary>
    public override void OnInit(int index, AdvScrollData? scrollData, Action? callback)
    {
        Transform.SetPivotAndAnchors(new Vector2(0, 1));
        OnInit(NestedList(index, scrollData), callback);
    }

    protected override void onUpdate(ScrollOption option, int index, AdvScrollData? data)
    {
        if (data is null)
            return;
        var hasItem = data.Count > 0 && (option is ScrollOption.Loop or ScrollOption.Unlimited || (index >= 0 && index < data.Count));
        SceneObject.SetActive(hasItem);
        if (!hasItem)
            return;
        var list = NestedList(index, data);
        if (list == scrollData)
        {
            OnRefresh();
            return;
        }

        OnRefresh(list);
        if (Initialized)
            scrollRect!.Initialize(settings!, 0, scrollRect.NumItems);
    }

    protected override void OnScrollItemChange(CustomScrollRect.ScrollEventData eventData)
    {
        PlaySE(ItemChangeSE);
        OnItemChangeDetected?.Invoke(eventData.NewIndex, eventData.OldIndex);
    }

    protected override void OnScrollItemChangeCompleted(CustomScrollRect.ScrollEventData eventData)
    {
        // The item to begin with is no change.
        if (eventData.OldIndex < 0)
            return;
        PlaySE(ItemChangeCompleteSE);
        OnItemChangeCompleted?.Invoke(eventData.NewIndex, eventData.OldIndex);
    }

    private static AdvScrollData? NestedList(int index, AdvScrollData? lists) =>
        lists is { Count: > 0 } ? lists.GetData<AdvScrollData>(Wrap(index, lists.Count)) : null;

    private static void PlaySE(string name)
    {
        if (name.Length > 0)
            SoundManager.Instance?.PlaySE(name);
    }
}
