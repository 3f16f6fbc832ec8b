using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;

namespace Brannock.UI;

/// <summary>
/// A scroll view that knows the items of its content: it can come to rest at one of them, change them by drag, swipe, code or by itself,
/// and tell what it does. The items are the active children of the content.
/// </summary>
public partial class CustomScrollRect : Engine.ScrollView, IPointerDownHandler
{
    /// <summary>A part of a normalised position that nobody can see.</summary>
    private const float Tolerance = 0.001f;

    [Fill]
    private ScrollerBase.BaseSettings settings = new();

    private LayoutGroup? layoutGroup;
    private SizeFitter? contentSizeFitter;
    private Timer? autoScroll;
    private PointerEvent? currDragEventData;
    private Tween? currTween;
    private ScrollState state;
    private Vector2 startPos;
    private Vector2 targetPos;
    private Vector2 toldPosition;
    private double startDragTime;
    private float itemSize = 1;
    private int numItems;
    private bool parentEvent;

    public delegate void ValueChangedEvent(Vector2 normalizedPosition);

    public delegate void ItemChangeEventHandler(ScrollEventData eventData);

    public delegate void ItemDragEventHandler(DragEventData eventData);

    public delegate void EndDragEventHandler(DragEventData eventData);

    /// <summary>The content has moved, and stands beyond one of the thresholds of the settings.</summary>
    public event ValueChangedEvent? OnValueChangeEvent;

    /// <summary>A change of the item has passed its middle.</summary>
    public event ItemChangeEventHandler? OnItemChangeDetected;

    /// <summary>A change of the item has come to its end.</summary>
    public event ItemChangeEventHandler? OnItemChanged;

    public event ItemDragEventHandler? OnBeginDragEvent;

    public event EndDragEventHandler? OnEndDragEvent;

    public int NumItems => numItems;

    /// <summary>False while the item changes.</summary>
    public bool CanDrag { get; private set; } = true;

    public bool IsVertical => Vertical;

    public bool IsHorizontal => Horizontal;

    public bool IsTweening => state == ScrollState.Tweening;

    /// <summary>Where on the screen the last drag began.</summary>
    public Vector2 BeginDragPosition { get; private set; }

    /// <summary>Whether the content has the length of all items, whatever objects stand in it. Else its active children are the items.</summary>
    internal bool HasLengthOfAll { get; set; }

    /// <summary>The index of the current item; where the items loop it runs on beyond their number.</summary>
    protected int currIndex { get; private set; }

    /// <summary>Begins anew at an item.</summary>
    public virtual void Initialize(ScrollerBase.BaseSettings settings, int startIndex, int numItems)
    {
        FinishItemChange();
        currTween?.Kill();
        autoScroll?.Dispose();
        state = ScrollState.None;
        this.settings = settings;
        this.numItems = numItems;
        currIndex = 0;
        startPos = NormalizedPosition;
        if (numItems < 1)
            return;
        Restructure();
        currIndex = Math.Max(0, startIndex);
        startPos = GetCurrNormalizedPosition(currIndex);
        SetNormalizedPosition(startPos);
        OnItemChanged?.Invoke(new ScrollEventData(currIndex, -1, null));
        if (settings.Auto)
            startAutoScroll(settings.AutoStartDelay);
    }

    public void UpdateNumItems(int value) => numItems = value;

    /// <summary>Counts the items of the content anew.</summary>
    public void Restructure() => itemSize = ScrollRectUtil.GetNormalizedPosition(1, CountItems());

    public void SetCanDrag(bool value) => CanDrag = value;

    public void SetEnable(bool value) => Enabled = value;

    /// <summary>Moves to an item.</summary>
    /// <param name="index">The item; what an index beyond the ends means, the settings say.</param>
    /// <param name="scrollData">Travels with the events of this change.</param>
    /// <returns>False when there is no such item: the content then returns to the current one.</returns>
    public virtual bool ScrollTo(int index, ScrollData? scrollData = null)
    {
        FinishItemChange();
        var isBound = settings.Option is not (ScrollOption.Loop or ScrollOption.Unlimited or ScrollOption.BackToTop);
        if (numItems < 1 || (isBound && (index < 0 || index >= numItems)))
        {
            ReturnToStartPosition();
            return false;
        }

        var oldIndex = currIndex;
        var newIndex = updateItemIndex(index);
        targetPos = GetCurrNormalizedPosition(currIndex);
        CanDrag = false;
        state = ScrollState.Tweening;
        StartTween(
            targetPos,
            settings.ChangeItemTime,
            settings.ChangeItemEase,
            () => OnChangeScreenTweenUpdate(newIndex, oldIndex, scrollData),
            () => OnChangeScreenTweenComplete(newIndex, oldIndex, scrollData));
        return true;
    }

    public void ScrollToNext(int value = 1) => ScrollTo(currIndex + value);

    public void ScrollToPrev(int value = 1) => ScrollTo(currIndex - value);

    public void ScrollToFirst() => ScrollToEnd(0, 0);

    public void ScrollToLast() => ScrollToEnd(numItems - 1, 1);

    /// <summary>Moves back to where the current item rests.</summary>
    public void ReturnToStartPosition()
    {
        state = ScrollState.Tweening;
        StartTween(startPos, settings.ReturnTime, settings.ReturnEase, null, () => state = ScrollState.None);
    }

    public void SetNormalizedPosition(Vector2 position) => NormalizedPosition = position;

    /// <summary>Moves the content without regard to items.</summary>
    public void ScrollContentNormalizedPosition(Vector2 pos, float duration, Ease ease, Action? updateCallback, Action? completeCallback) =>
        StartTween(pos, duration, ease, updateCallback, completeCallback);

    /// <summary>Leaves the content where it is, also on its way to a position. A change of the item has to come to its end instead.</summary>
    public void StopScrolling()
    {
        currTween?.Kill();
        StopMovement();
    }

    /// <summary>Where an item rests; across the way of scrolling the present position.</summary>
    public Vector2 GetCurrNormalizedPosition(int newIndex)
    {
        var count = CountItems();
        var along = count < 2 ? 0 : ScrollRectUtil.GetNormalizedPosition(newIndex, count);
        return Horizontal ? NormalizedPosition with { X = along } : NormalizedPosition with { Y = 1 - along };
    }

    /// <summary>What the pointer does in the drag that is under way.</summary>
    public bool TryGetDragEventData([NotNullWhen(true)] out PointerEvent? eventData)
    {
        eventData = currDragEventData;
        return eventData is not null;
    }

    public void ForceUpdateDragEventData(PointerEvent eventData)
    {
        if (state == ScrollState.Dragging)
            Drag(eventData);
    }

    /// <summary>Takes the content out of the player's hand.</summary>
    public void ClearDraggingObject()
    {
        if (state != ScrollState.Dragging || currDragEventData is not { } pointer)
            return;
        pointer.Dragged = null;
        Drag(pointer);
    }

    /// <inheritdoc cref="Engine.ScrollView.DragStartPosition"/>
    public void SetContentStartPosition(Vector2 position) => DragStartPosition = position;

    public void UpdateContentAnchoredPosition(Vector2 position) => SetContentPosition(position);

    /// <summary>Moves the content so that an object in it comes to where the content began.</summary>
    public void SetContentAnchoredPositionByObject(SceneObject obj)
    {
        var way = Transform.ToLocal(Content!.Transform.Position) - Transform.ToLocal(obj.Transform.Position);
        Content.Transform.AnchoredPosition = new Vector2(way.X, way.Y);
    }

    /// <summary>Switches the content's own layout on or off.</summary>
    public void EnableLayout(bool value = true)
    {
        layoutGroup!.Enabled = value;
        contentSizeFitter!.Enabled = value;
    }

    public void DisableLayout(bool v = true) => EnableLayout(!v);

    void IPointerDownHandler.PointerDown(PointerEvent pointer) => OnPointerDown(pointer);

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!settings.UseDragThreshold)
            pointer.UsesDragThreshold = false;
    }

    public override void PotentialDrag(PointerEvent pointer)
    {
        // A finger holds what still runs, whoever the drag will belong to.
        base.PotentialDrag(pointer);
        if (settings.EnableNest)
            PointerSystem.PassUp<IPotentialDragHandler>(this, pointer, static (above, pointer) => above.PotentialDrag(pointer));
        else
            currDragEventData = pointer;
    }

    public override void BeginDrag(PointerEvent pointer)
    {
        parentEvent = settings.EnableNest && IsInvalidDirection(pointer);
        if (parentEvent)
        {
            PointerSystem.PassUp<IDragHandler>(this, pointer, static (above, pointer) => above.BeginDrag(pointer));
            return;
        }

        FinishItemChange();
        if (!CanDrag || !IsRunning)
            return;
        currTween?.Kill();
        base.BeginDrag(pointer);
        currDragEventData = pointer;
        BeginDragPosition = pointer.Position;
        startDragTime = Stage.Current.Clock.UnscaledTime;
        state = ScrollState.Dragging;
        OnBeginDragEvent?.Invoke(new DragEventData(currIndex));
    }

    public override void Drag(PointerEvent pointer)
    {
        if (parentEvent)
        {
            PointerSystem.PassUp<IDragHandler>(this, pointer, static (above, pointer) => above.Drag(pointer));
        }
        else if (CanDrag && state == ScrollState.Dragging)
        {
            currDragEventData = pointer;
            base.Drag(pointer);
        }
    }

    public override void EndDrag(PointerEvent pointer)
    {
        if (parentEvent)
        {
            parentEvent = false;
            PointerSystem.PassUp<IDragHandler>(this, pointer, static (above, pointer) => above.EndDrag(pointer));
            return;
        }

        base.EndDrag(pointer);
        if (state != ScrollState.Dragging)
            return;
        if (settings.Mode == ScrollerBase.ScrollerMode.Snap)
            OnSnapScrolling();
        else
            state = ScrollState.None;
        OnEndDragEvent?.Invoke(new DragEventData(currIndex));
        currDragEventData = null;
    }

    /// <summary>Where the content rests at items, a step of the wheel changes the item, unless a scroller around takes the wheel.</summary>
    public override void Wheel(PointerEvent pointer)
    {
        if (settings.Mode != ScrollerBase.ScrollerMode.Snap)
            base.Wheel(pointer);
        else if (!Vertical && SceneObject.Parent?.GetComponentAbove<IWheelHandler>() is not null)
            PointerSystem.PassUp<IWheelHandler>(this, pointer, static (above, pointer) => above.Wheel(pointer));
        else if (state == ScrollState.None)
            ScrollTo(currIndex - Math.Sign(pointer.Wheel));
    }

    /// <summary>Comes back to what there is when the items have become fewer.</summary>
    internal void StayInside()
    {
        if (settings.Option == ScrollOption.None && currIndex >= numItems && numItems > 0)
            Initialize(settings, numItems - 1, numItems);
        var position = NormalizedPosition;
        var nearest = Vector2.Clamp(position, Vector2.Zero, Vector2.One);
        if (Movement != ScrollMovement.Free && !IsDragging && position != nearest)
            SetNormalizedPosition(nearest);
    }

    protected override void OnCreated()
    {
        SharesDrags = false;
        base.OnCreated();
        layoutGroup = Content?.GetComponent<LayoutGroup>();
        contentSizeFitter = Content?.GetComponent<SizeFitter>();
        Changed.Add(dispatchValueChangeEvent);
    }

    /// <summary>Decides at the end of a drag which item is the next to rest at.</summary>
    protected virtual void OnSnapScrolling()
    {
        Restructure();
        var way = Along(NormalizedPosition) - Along(startPos);
        var length = Math.Abs(way);
        var isSwipe = Stage.Current.Clock.UnscaledTime - startDragTime < settings.SwipeDuration;
        if (numItems < 2 && Movement != ScrollMovement.Free)
        {
            // There is nothing to change to, and the view lets the content spring back by itself.
            state = ScrollState.None;
        }
        else if (length < Tolerance)
        {
            SetNormalizedPosition(startPos);
            state = ScrollState.None;
        }
        else if (numItems > 1 && ((isSwipe && length > itemSize * settings.SwipeThreshold) || length > itemSize * settings.DragThreshold))
        {
            ScrollTo(currIndex + (way >= 0 ? 1 : -1));
        }
        else
        {
            ReturnToStartPosition();
        }
    }

    protected virtual void OnChangeScreenTweenUpdate(int newIndex, int oldIndex, ScrollData? scrollData)
    {
        var current = Along(NormalizedPosition);
        if (!IsTweening || Math.Abs(Along(targetPos) - current) >= Math.Abs(current - Along(startPos)))
            return;
        startPos = targetPos;
        OnItemChangeDetected?.Invoke(new ScrollEventData(newIndex, oldIndex, scrollData));
    }

    protected virtual void OnChangeScreenTweenComplete(int newIndex, int oldIndex, ScrollData? scrollData)
    {
        state = ScrollState.None;
        startPos = NormalizedPosition;
        CanDrag = true;
        OnItemChanged?.Invoke(new ScrollEventData(newIndex, oldIndex, scrollData));
        if (settings.Auto)
            startAutoScroll(settings.AutoDuration);
    }

    /// <summary>Counts up towards later items, whichever way they lie.</summary>
    private float Along(Vector2 normalized) => Horizontal ? normalized.X : -normalized.Y;

    private int CountItems()
    {
        if (HasLengthOfAll)
            return numItems;
        var count = 0;
        foreach (var child in Content!.Children)
        {
            if (child.ActiveSelf && !child.IsTemplate)
                count++;
        }

        return count;
    }

    /// <summary>Makes an item the current one and answers its place in the list.</summary>
    private int updateItemIndex(int index)
    {
        currIndex = index;
        var wrapped = (index % numItems + numItems) % numItems;
        switch (settings.Option)
        {
            case ScrollOption.BackToTop:
                return currIndex = wrapped;
            case ScrollOption.Loop:
                return wrapped;
            default:
                return index;
        }
    }

    private bool IsInvalidDirection(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return (!Horizontal && way.X > way.Y) || (!Vertical && way.X < way.Y);
    }

    /// <summary>Moves to the first or last item; where nobody has counted them, to that end of the content.</summary>
    private void ScrollToEnd(int index, float along)
    {
        if (numItems > 0)
        {
            ScrollTo(index);
            return;
        }

        var end = Horizontal ? NormalizedPosition with { X = along } : NormalizedPosition with { Y = 1 - along };
        ScrollContentNormalizedPosition(end, settings.ChangeItemTime, settings.ChangeItemEase, null, null);
    }

    private void FinishItemChange()
    {
        if (!CanDrag && currTween is { IsPlaying: true })
            currTween.Complete();
    }

    private void StartTween(Vector2 target, float seconds, Ease ease, Action? stepped, Action? ended)
    {
        StopScrolling();
        currTween = TweenExtensions.ScrollTo(this, target, seconds).Eased(ease);
        if (stepped is not null)
            currTween.OnStep(stepped);
        if (ended is not null)
            currTween.OnEnd(ended);
    }

    private void startAutoScroll(float seconds)
    {
        autoScroll?.Dispose();
        if (numItems > 1)
            autoScroll = Timer.After(seconds, () => ScrollTo(currIndex + 1), this);
    }

    private void dispatchValueChangeEvent(Vector2 position)
    {
        var place = Content!.Transform.AnchoredPosition;
        if (OnValueChangeEvent is null || (place == DragStartPosition && place == toldPosition))
            return;
        toldPosition = place;
        if ((Vertical && IsBeyondThreshold(position.Y)) || (Horizontal && IsBeyondThreshold(position.X)))
            OnValueChangeEvent(position);
    }

    private bool IsBeyondThreshold(float position) => position >= settings.OverScrollMaxThreshold || position < settings.OverScrollMinThreshold;
}
