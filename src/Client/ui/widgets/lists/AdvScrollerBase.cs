using System.Collections;
using System.Numerics;
using Brannock.Extensions;
using Brannock.UI;
using Engine;

namespace Brannock.AdvScroll;

/// <summary>
/// A list of any length that has only as many elements as can be seen, and a few more: whatever leaves the view at one end comes in at the other
/// with new items. Give it data once with <see cref="OnInit(AdvScrollData, Action)"/> and whenever they change with <see cref="OnRefresh(AdvScrollData)"/>.
/// </summary>
public abstract class AdvScrollerBase : AdvScrollBase
{
    /// <summary>The part of the elements' whole length that waits before the view's start.</summary>
    private const float PartBefore = 0.25f;

    /// <summary>The one on the same object where none is set.</summary>
    [Fill]
    protected CustomScrollRect? scrollRect;

    [Fill]
    protected ScrollOption scrollOption;

    /// <summary>Whether the elements move along with the view. Else there is one for every item, or as many as are made.</summary>
    [Fill]
    protected bool elementLoop;

    [Fill]
    protected EmptyMessageObject? emptyMessageObject;

    protected ScrollerBase.BaseSettings? settings;

    protected AdvScrollData? scrollData;

    /// <summary>Whether it sets itself up, without data, when it starts.</summary>
    [Fill]
    private bool onStart;

    /// <summary>Whether what stands in the content already becomes its elements.</summary>
    [Fill]
    private bool handleAllChild;

    private LayoutGroup? layoutGroup;
    private SizeFitter? contentSizeFitter;
    private LayoutElement? layoutElement;
    private Action? initialized;
    private bool isInitializing;

    /// <summary>The distance from the content's start to the first element; negative, as the content's own position becomes while the list is scrolled on.</summary>
    private float diff;

    /// <summary>The item and the element that would come after the last element.</summary>
    private int nextDataIndex;
    private int nextElementIndex;

    /// <summary>What the elements are made from, in turn.</summary>
    [Fill]
    public List<AdvScrollBase> ElementTemplates { get; set; } = [];

    /// <summary>How many elements are made from each template; 0 for as many as are needed.</summary>
    [Fill]
    public int ElementSet { get; set; }

    /// <summary>In the order in which they are seen.</summary>
    public LinkedList<AdvScrollBase> Elements { get; } = [];

    public EmptyMessageObject? EmptyMessageObject => emptyMessageObject;

    /// <summary>The rectangle in which the elements stand.</summary>
    protected virtual Transform ScrollContent => scrollRect!.Content!.Transform;

    /// <summary>How many elements were found in the content.</summary>
    protected int groupCount { get; private set; }

    /// <summary>Whether the content is as long as all items would be, and not just as its elements.</summary>
    private bool HasLengthOfAll => scrollOption == ScrollOption.None && scrollData is not null && ElementTemplates.Count > 0 && ShownAtOnce > 0;

    /// <summary>How many items the elements show together.</summary>
    private int ShownAtOnce => nextDataIndex - (Elements.First?.Value.dataIndex ?? 0);

    /// <summary>With the gaps, also one behind the last.</summary>
    private float ElementsLength
    {
        get
        {
            var length = 0f;
            foreach (var element in Elements)
                length += StepOf(element);
            return length;
        }
    }

    private bool IsHorizontal => scrollRect!.Horizontal;

    private float Spacing => layoutGroup is StackGroup stack ? stack.Spacing : 0;

    private float TotalPadding => layoutGroup is not { Padding: var padding } ? 0 : IsHorizontal ? padding.Left + padding.Right : padding.Top + padding.Bottom;

    /// <summary>Makes the elements and shows the items; then calls back. Works once: later data go to <see cref="OnRefresh(AdvScrollData)"/>.</summary>
    public override void OnInit(AdvScrollData? scrollData, Action? callback = null)
    {
        if (Initialized || !scrollRect.Exists())
            return;
        initialized += callback;
        if (!isInitializing || scrollData is not null)
            this.scrollData = scrollData;
        if (isInitializing)
            return;
        isInitializing = true;
        StartTask(Initialize());
    }

    /// <summary>Shows other data.</summary>
    public void OnRefresh(AdvScrollData? scrollData)
    {
        this.scrollData = scrollData;
        if (!Initialized)
        {
            OnInit(scrollData);
            return;
        }

        var hadItems = scrollRect!.NumItems > 1;
        TellItems();
        SetContentSize(calcContentLength());
        OnRefresh();
        var isWholeContent = ScrollContent.SceneObject == scrollRect.Content;
        if (isWholeContent && !hadItems && scrollRect.NumItems > 1)
            scrollRect.Initialize(settings!, 0, scrollRect.NumItems);
        else
            scrollRect.StayInside();
        RefreshEmptyMessage();
    }

    /// <summary>Shows the same data anew, after changes in them.</summary>
    public void OnRefresh()
    {
        if (!Initialized)
        {
            OnInit(scrollData);
            return;
        }

        foreach (var element in Elements)
            element.OnRefresh(scrollOption, scrollData, false);
    }

    public void MoveToNext() => scrollRect!.ScrollToNext();

    public void MoveToPrev() => scrollRect!.ScrollToPrev();

    public void MoveToFirst() => scrollRect!.ScrollToFirst();

    public void MoveToLast() => scrollRect!.ScrollToLast();

    /// <summary>Begins a column with the item before that one, or as far down as it goes, so that no item is cut off at the top.</summary>
    public void StartAt(int index)
    {
        var hidden = calcContentLength() - scrollRect!.Viewport!.Transform.Rect.Height;
        if (Elements.First is { Value: var first } && hidden > 0)
            scrollRect.VerticalPosition = 1 - Math.Clamp(StepOf(first) * (index - 1) / hidden, 0, 1);
    }

    /// <summary>Takes an element that was made elsewhere.</summary>
    public void SetElementAddFirst(AdvScrollBase element) => Elements.AddFirst(element);

    /// <inheritdoc cref="SetElementAddFirst"/>
    public void SetElementAddLast(AdvScrollBase element) => Elements.AddLast(element);

    /// <summary>The element of a place, counted from the first that is there.</summary>
    public bool TryGetElementByIndex(int index, out AdvScrollBase? element)
    {
        element = index < 0 ? null : Elements.ElementAtOrDefault(index);
        return element is not null;
    }

    /// <summary>Those of some things in the content that can be seen, be it in part.</summary>
    public IEnumerable<T> GetViewportOverlapElements<T>(IEnumerable<T> nodes)
        where T : Component
    {
        var place = scrollRect!.Content!.Transform.AnchoredPosition;
        var size = scrollRect.Viewport!.Transform.Rect.Size;
        var view = new Rect(-place.X, place.Y, size.X, size.Y);
        foreach (var node in nodes)
        {
            var corner = node.Transform.LeftTopPosition(Vector2.Zero);
            if (new Rect(corner.X, -corner.Y, node.Transform.Rect.Width, node.Transform.Rect.Height).Overlaps(view))
                yield return node;
        }
    }

    /// <summary>Where the elements' rectangle begins in all that is scrolled.</summary>
    public float GetStartPosition()
    {
        var start = 0f;
        for (var at = ScrollContent.SceneObject; at is not null && at != scrollRect!.Content; at = at.Parent)
        {
            at.Transform.SetPivot(new Vector2(0, 1));
            start += IsHorizontal ? at.Transform.AnchoredPosition.X : at.Transform.AnchoredPosition.Y;
        }

        return start;
    }

    /// <summary>Says that the elements' rectangle has moved within what is scrolled.</summary>
    public void RefreshDiffValue(float beforeStartPos)
    {
        diff += GetStartPosition() - beforeStartPos;
        OnRefresh();
    }

    public void SetMovementType(ScrollMovement movementType) => scrollRect!.Movement = movementType;

    public void EnableHorizontal(bool value) => scrollRect!.Horizontal = value;

    public void EnableVertical(bool value) => scrollRect!.Vertical = value;

    public void LayoutRebuild() => Stage.Current.MarkLayout(ScrollContent.SceneObject);

    public void EnableLayout(bool value)
    {
        layoutGroup?.Enabled = value;
        contentSizeFitter?.Enabled = value;
    }

    /// <summary>Sets the length of the content along the way of scrolling.</summary>
    public void SetContentSize(float value)
    {
        if (layoutElement.Exists())
        {
            if (IsHorizontal)
                layoutElement.PreferredWidth = value;
            else
                layoutElement.PreferredHeight = value;
        }
        else if (IsHorizontal)
        {
            ScrollContent.SetSizeX(value);
        }
        else
        {
            ScrollContent.SetSizeY(value);
        }

        scrollRect!.Restructure();
    }

    protected override void OnCreated() => onAwake();

    protected override void OnStarted()
    {
        if (onStart)
            OnInit(null, null);
    }

    protected virtual void onAwake()
    {
        if (!scrollRect.Exists())
            scrollRect = GetComponent<CustomScrollRect>();
        if (!scrollRect.Exists())
        {
            Log.Error("[AdvScrollerBase]: ScrollRectが見つかりません");
            return;
        }

        layoutGroup = ScrollContent.SceneObject.GetComponent<StackGroup>();
        contentSizeFitter = ScrollContent.SceneObject.GetComponent<SizeFitter>();
        layoutElement = ScrollContent.SceneObject.GetComponent<LayoutElement>();
    }

    protected virtual void OnScrollValueChanged(Vector2 normalizedPosition)
    {
        if (elementLoop)
            OnElementLoop();
    }

    protected virtual void OnScrollItemChange(CustomScrollRect.ScrollEventData eventData)
    {
    }

    protected virtual void OnScrollItemChangeCompleted(CustomScrollRect.ScrollEventData eventData)
    {
    }

    /// <summary>Moves elements from the end that has left the view to the other one.</summary>
    protected void OnElementLoop()
    {
        var length = ElementsLength;
        if (!Initialized || !Enabled || length <= 0)
            return;
        var place = scrollRect!.Content!.Transform.AnchoredPosition;
        var spot = IsHorizontal ? place.X : -place.Y;
        var threshold = -PartBefore * (length + TotalPadding);
        var moved = 0;
        for (; spot - diff + StepOf(Elements.First!.Value) <= threshold; moved++)
            MoveFirstToEnd();
        if (moved > 0)
        {
            ShowItems(moved, true);
            return;
        }

        for (; spot - diff > threshold; moved++)
            MoveLastToStart();
        ShowItems(moved, false);
    }

    private float calcContentLength()
    {
        if (HasLengthOfAll)
            return MeasureItems().Length + TotalPadding;
        return ElementsLength - Spacing + TotalPadding;
    }

    private IEnumerator Initialize()
    {
        var firstData = scrollData;
        if (handleAllChild)
            TakeChildren();
        if (ElementTemplates.Count > 0)
        {
            var ready = 0;
            for (var i = 0; i < ElementTemplates.Count; i++)
                Prepare(ElementTemplates[i], i, () => ready++);
            yield return Wait.Until(() => ready >= ElementTemplates.Count);
            CreateElements();
        }

        // A single element has nothing to go on to, and springs back.
        if (scrollOption is ScrollOption.Loop or ScrollOption.Unlimited && Elements.Count > 1)
            scrollRect!.Movement = ScrollMovement.Free;
        TellItems();
        scrollRect!.Initialize(settings ??= new ScrollerBase.BaseSettings(), 0, scrollRect.NumItems);
        scrollRect.OnValueChangeEvent += OnScrollValueChanged;
        scrollRect.OnItemChangeDetected += OnScrollItemChange;
        scrollRect.OnItemChanged += OnScrollItemChangeCompleted;
        diff = GetStartPosition();
        if (scrollRect.Viewport!.GetComponent<ClipArea>() is { } mask)
            mask.Enabled = true;
        LayoutRebuild();
        yield return Wait.EndOfFrame;

        if (elementLoop)
            EnableLayout(false);
        if (scrollData is not null && ElementTemplates.Count > 0 && ShownAtOnce > 0)
            SetContentSize(calcContentLength());
        Initialized = true;
        if (scrollData != firstData)
            OnRefresh(scrollData);
        else
            RefreshEmptyMessage();
        initialized?.Invoke();
        initialized = null;
    }

    /// <summary>Lets a template get ready to be copied. A scroller among them needs its own items for that, which only the copies have.</summary>
    private void Prepare(AdvScrollBase template, int index, Action ready)
    {
        if (template is AdvScrollerBase)
            ready();
        else
            template.OnInit(index, scrollData, ready);
        if (!template.SceneObject.IsTemplate)
            template.SceneObject.SetActive(false);
    }

    private void TakeChildren()
    {
        groupCount = scrollRect!.Content!.Children.Count(child => !child.IsTemplate);
        foreach (var child in ScrollContent.SceneObject.Children)
        {
            if (!child.IsTemplate)
                Add(child.GetComponent<AdvScrollBase>() ?? child.AddComponent<AdvScrollElement>(), null);
        }
    }

    private void CreateElements()
    {
        var position = layoutGroup is { Padding: var padding } ? new Vector2(padding.Left, -padding.Top) : Vector2.Zero;
        for (var made = 0; NeedsMore(made); made++)
        {
            var element = (AdvScrollBase)ElementTemplates[made % ElementTemplates.Count].CopyObject(ScrollContent.SceneObject);
            element.SceneObject.SetActive(true);
            element.Transform.PinToCorner();
            Add(element, position);
            position = Behind(element);
        }
    }

    private bool NeedsMore(int made)
    {
        if (ElementSet > 0)
            return made < ElementTemplates.Count * ElementSet;
        // The templates take turns, so only whole turns can go round.
        if (made == 0 || made % ElementTemplates.Count != 0)
            return true;
        if (!elementLoop)
            return ShownAtOnce > 0 && ShownAtOnce < scrollData?.Count;
        var length = ElementsLength;
        var view = scrollRect!.Viewport!.Transform.Rect.Size;
        return length > 0 && length * (1 - PartBefore) < (IsHorizontal ? view.X : view.Y) + 2 * length / made;
    }

    private void Add(AdvScrollBase element, Vector2? position)
    {
        element.OnSetup(scrollOption, nextElementIndex, nextDataIndex, scrollData, position);
        Elements.AddLast(element);
        nextDataIndex += element.UpdaterCount;
        nextElementIndex++;
    }

    private void MoveFirstToEnd()
    {
        var node = Elements.First!;
        var element = node.Value;
        diff -= StepOf(element);
        element.Place(nextElementIndex, nextDataIndex, Behind(Elements.Last!.Value));
        nextElementIndex++;
        nextDataIndex += element.UpdaterCount;
        Elements.Remove(node);
        Elements.AddLast(node);
    }

    private void MoveLastToStart()
    {
        var node = Elements.Last!;
        var element = node.Value;
        var first = Elements.First!.Value;
        var step = StepOf(element);
        diff += step;
        nextElementIndex--;
        nextDataIndex -= element.UpdaterCount;
        element.Place(nextElementIndex, first.dataIndex - element.UpdaterCount, first.Transform.AnchoredPosition - Along(step));
        Elements.Remove(node);
        Elements.AddFirst(node);
    }

    /// <summary>Lets elements that have moved show their new items; of a long way only the end counts.</summary>
    private void ShowItems(int moved, bool atEnd)
    {
        var count = Math.Min(moved, Elements.Count);
        var node = Elements.First;
        for (var i = atEnd ? Elements.Count - count : 0; i > 0; i--)
            node = node!.Next;
        for (; count > 0; count--)
        {
            var element = node!.Value;
            element.OnUpdate(scrollOption, element.ElementIndex, element.dataIndex, scrollData);
            node = node.Next;
        }
    }

    /// <summary>How many elements all items would need, and how long these would be.</summary>
    private (int Count, float Length) MeasureItems()
    {
        var node = Elements.First!;
        // Elements of several kinds take turns, beginning with the first kind.
        for (var i = Wrap(-node.Value.ElementIndex, Elements.Count); i > 0; i--)
            node = node.Next!;
        var count = 0;
        var length = 0f;
        for (var items = scrollData!.Count; items > 0; count++)
        {
            items -= node.Value.UpdaterCount;
            length += StepOf(node.Value);
            node = node.Next ?? Elements.First!;
        }

        return (count, Math.Max(0, length - Spacing));
    }

    private void TellItems()
    {
        scrollRect!.HasLengthOfAll = HasLengthOfAll;
        scrollRect.UpdateNumItems(HasLengthOfAll ? MeasureItems().Count : scrollData?.Count ?? Elements.Count);
    }

    private void RefreshEmptyMessage() => emptyMessageObject?.Refresh(scrollData is not { Count: > 0 });

    /// <summary>The place of whatever follows an element.</summary>
    private Vector2 Behind(AdvScrollBase element) => element.Transform.AnchoredPosition + Along(StepOf(element));

    private Vector2 Along(float way) => IsHorizontal ? new Vector2(way, 0) : new Vector2(0, -way);

    /// <summary>The length of an element with the gap behind it.</summary>
    private float StepOf(AdvScrollBase element) => (IsHorizontal ? element.Transform.GetSizeX() : element.Transform.GetSizeY()) + Spacing;
}
