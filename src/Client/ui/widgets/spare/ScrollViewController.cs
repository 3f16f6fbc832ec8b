using System.Numerics;
using Brannock.Extensions;
using Brannock.UI;
using Engine;
using R3;

namespace Brannock.ScrollView;

/// <summary>A long list in which a few elements of one size move along with the content, each with several items.</summary>
public class ScrollViewController : ScrollRectBase
{
    private readonly ObservableValue<int> maxItemIndex = new(30);
    private LinkedList<ScrollViewElement>? scrollElementList;
    private ScrollData? scrollData;
    private Action<int>? scrollCallback;
    private int scrollElementIndex;
    private int maxElementIndex;
    private int itemNumInOneElement;
    private float thresholdSize;

    /// <summary>How far the elements have moved on from the start of the content.</summary>
    private float diffPosition;

    [Fill]
    private Axis scrollDirection;

    /// <summary>The template of the elements.</summary>
    [Fill]
    private ScrollViewElement? scrollElement;

    /// <summary>Whether the content moves on beyond its ends, and shows elements there.</summary>
    [Fill]
    private bool Unlimited;

    [Fill]
    private bool hideScrollBar;

    [Fill]
    private bool SetupOnStart;

    [Fill]
    private int baseElementNum = 5;

    /// <summary>The part of an element by which a drag must move it to go on to the next.</summary>
    [Fill]
    private float adjustSensitivity = 0.5f;

    public Axis ScrollDirection => scrollDirection;

    public ScrollViewElement? ScrollElement => scrollElement;

    public Transform ScrollElementRect => scrollElement!.Transform;

    public bool IsVertical => scrollDirection == Axis.Vertical;

    /// <summary>The last element that there are items for.</summary>
    public int MaxScrollElementIndex => maxElementIndex - 1;

    /// <summary>How many items there are.</summary>
    public int MaxItemIndex
    {
        get => maxItemIndex.Value;
        set => maxItemIndex.Value = value;
    }

    /// <summary>Grows below 0 as the content scrolls on.</summary>
    public float ContentAnchoredPosition
    {
        get => IsVertical ? -Content.AnchoredPosition.Y : Content.AnchoredPosition.X;
        set => Content.AnchoredPosition = IsVertical ? new Vector2(0, -value) : new Vector2(value, 0);
    }

    /// <summary>The element that stands at the view's start.</summary>
    public int DisplayedElementIndex
    {
        get
        {
            var index = (int)MathF.Round(-ContentAnchoredPosition / thresholdSize, MidpointRounding.ToEven);
            return Math.Clamp(index, 0, Math.Max(0, MaxScrollElementIndex));
        }
    }

    private Transform Content => scrollRect!.Content!.Transform;

    private float LastElementPosition => -thresholdSize * Math.Max(0, MaxScrollElementIndex);

    /// <summary>Makes the elements, the first time, and shows the list.</summary>
    public void Initialize(Action<int>? callback)
    {
        if (scrollElementList is null)
        {
            SetupScrollView();
            CreateScrollElements(baseElementNum, callback);
        }

        SceneObject.SetActive(true);
    }

    /// <summary>Takes the measures of the elements and gives the content its length.</summary>
    public void SetupScrollView()
    {
        if (scrollElement is null)
        {
            Log.Error("[ScrollViewController]: ScrollElement not found.");
            return;
        }

        itemNumInOneElement = scrollElement.ItemUpdaterList.Count;
        thresholdSize = IsVertical ? ScrollElementRect.Rect.Height : ScrollElementRect.Rect.Width;
        maxItemIndex.Subscribe(FitContent).AddTo(this);
        if (Unlimited)
            setScrollBar(false);
    }

    /// <param name="num">How many elements to add.</param>
    /// <param name="callback">Is handed to the items.</param>
    public void CreateScrollElements(int num, Action<int>? callback)
    {
        scrollElementList ??= [];
        if (scrollElement is null)
            return;
        for (var i = 0; i < num; i++)
        {
            var element = (ScrollViewElement)scrollElement.CopyObject(Content.SceneObject);
            element.Initialize();
            element.OnSetupElements(callback);
            Place(element, scrollElementIndex);
            element.SetActive(true);
            scrollElementList.AddLast(element);
            scrollElementIndex++;
        }
    }

    public void SetData(ScrollData? scrollData, int itemCount, bool reload)
    {
        this.scrollData = scrollData;
        if (!reload)
            return;
        MaxItemIndex = itemCount;
        ReloadScrollElements();
    }

    /// <summary>Shows the items of all elements anew.</summary>
    public void ReloadScrollElements()
    {
        if (scrollElementList is null)
            return;
        foreach (var element in scrollElementList)
        {
            element.Refresh(scrollData, -1, 0, MaxItemIndex, Unlimited);
            ShowIfInside(element, element.ElementIndex);
        }
    }

    /// <summary>Is told the displayed element after every movement.</summary>
    public void SetScrollCallback(Action<int>? callback) => scrollCallback = callback;

    public void SkipToNextElement()
    {
        AdjustElementPosition();
        MoveAlong(Math.Max(ContentAnchoredPosition - thresholdSize, LastElementPosition));
    }

    public void SkipToPrevElement()
    {
        AdjustElementPosition();
        MoveAlong(Math.Min(ContentAnchoredPosition + thresholdSize, 0));
    }

    public void SkipToFirstElement()
    {
        scrollRect!.StopMovement();
        Content.AnchoredPosition = Vector2.Zero;
    }

    public void SkipToLastElement()
    {
        scrollRect!.StopMovement();
        MoveAlong(Math.Max(ContentAnchoredPosition + LastElementPosition, LastElementPosition));
    }

    /// <summary>Moves the content to the nearest element.</summary>
    public void AdjustElementPosition()
    {
        scrollRect!.StopMovement();
        var position = ContentAnchoredPosition;
        var rest = position % thresholdSize;
        position -= rest;
        if (Math.Abs(rest) > 0.5f * thresholdSize)
            position += rest > 0 ? thresholdSize : -thresholdSize;
        ContentAnchoredPosition = position;
    }

    /// <summary>Lets the content come to rest after a drag: one element on, or back where the drag began.</summary>
    public void ChangeElementPosition(float beginDragPosition, float endDragPosition)
    {
        var way = endDragPosition - beginDragPosition;
        var least = thresholdSize * adjustSensitivity;
        if (way < -least)
            ContentAnchoredPosition += (endDragPosition > 0 ? thresholdSize : -thresholdSize) - way;
        else if (way > least)
            ContentAnchoredPosition -= ContentAnchoredPosition % thresholdSize;
        else
            ContentAnchoredPosition -= way;
    }

    /// <summary>Moves elements from the end that has left the view to the other one.</summary>
    public void UpdateScrollElements()
    {
        if (scrollElementList is not { Count: > 0 } || thresholdSize <= 0)
            return;
        while (ContentAnchoredPosition - diffPosition < -2 * thresholdSize)
        {
            diffPosition -= thresholdSize;
            var first = scrollElementList.First!;
            scrollElementList.Remove(first);
            scrollElementList.AddLast(first);
            MoveElement(first.Value, scrollElementIndex);
            scrollElementIndex++;
        }

        while (ContentAnchoredPosition - diffPosition > -thresholdSize)
        {
            scrollElementIndex--;
            diffPosition += thresholdSize;
            var last = scrollElementList.Last!;
            scrollElementList.Remove(last);
            scrollElementList.AddFirst(last);
            MoveElement(last.Value, scrollElementIndex - scrollElementList.Count);
        }
    }

    protected override void onSetup()
    {
        base.onSetup();
        Content.SetPivotAndAnchors(new Vector2(0, 1));
        Content.AnchoredPosition = Vector2.Zero;
        scrollRect!.Movement = Unlimited ? ScrollMovement.Free : ScrollMovement.Elastic;
        setScrollBar(!hideScrollBar);
    }

    protected override void onInitialize()
    {
        if (scrollElement is { SceneObject.IsTemplate: false })
            scrollElement.SetActive(false);
        scrollRect!.Vertical = IsVertical;
        scrollRect.Horizontal = !IsVertical;
    }

    protected override void onStart()
    {
        if (!SetupOnStart)
            return;
        SetupScrollView();
        CreateScrollElements(baseElementNum, null);
    }

    protected override void onValueChanged(Vector2 value)
    {
        if (scrollElementList is not { Count: > 0 })
            return;
        UpdateScrollElements();
        scrollCallback?.Invoke(DisplayedElementIndex);
    }

    private void FitContent(int items)
    {
        var perElement = Math.Max(1, itemNumInOneElement);
        maxElementIndex = (items + perElement - 1) / perElement;
        var length = thresholdSize * maxElementIndex;
        RectTransformExtension.SetSize(Content, IsVertical ? new Vector2(0, length) : new Vector2(length, 0));
    }

    private void MoveElement(ScrollViewElement element, int index)
    {
        ShowIfInside(element, index);
        Place(element, index);
    }

    private void Place(ScrollViewElement element, int index)
    {
        element.AnchoredPosition = IsVertical ? new Vector2(0, -thresholdSize * index) : new Vector2(thresholdSize * index, 0);
        element.OnUpdateElements(scrollData, index, 0, MaxItemIndex, false);
    }

    private void ShowIfInside(ScrollViewElement element, int index) => element.SetActive(Unlimited || (index >= 0 && index < maxElementIndex));

    /// <summary>Moves the content on its way, and leaves it across.</summary>
    private void MoveAlong(float position) =>
        Content.AnchoredPosition = IsVertical ? Content.AnchoredPosition with { Y = -position } : Content.AnchoredPosition with { X = position };
}
