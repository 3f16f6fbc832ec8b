using System.Numerics;

namespace Engine;

/// <summary>
/// Moves its content behind a viewport, by drag, wheel, bars or code. A drag belongs to the view that scrolls the way in which it sets out:
/// this one or the next above it. Switched off it no longer obeys the player, while code still moves it.
/// </summary>
public class ScrollView : Component, IPotentialDragHandler, IDragHandler, IWheelHandler
{
    /// <summary>How far one step of the wheel scrolls, in canvas units.</summary>
    private const float WheelStep = 120;

    /// <summary>In units a second; slower is standing still.</summary>
    private const float LeastSpeed = 1;

    /// <summary>The part of its speed that the content keeps a second after a drag.</summary>
    private const float KeptSpeed = 0.135f;

    /// <summary>About how many seconds the content takes to spring back.</summary>
    private const float SpringTime = 0.1f;

    private readonly Action<float> moveHorizontally;
    private readonly Action<float> moveVertically;
    private SceneObject? viewport;
    private SceneObject? content;
    private ScrollBar? horizontalBar;
    private ScrollBar? verticalBar;
    private PointerEvent? drag;
    private Vector2 dragStartPointer;
    private Vector2 dragStartPosition;
    private Vector2 sampledPosition;
    private Vector2 wheelWay;
    private Vector2? awaited;
    private ScrollBounds? told;
    private bool isShowingBars;

    public ScrollView()
    {
        moveHorizontally = value => FollowBar(0, value);
        moveVertically = value => FollowBar(1, value);
    }

    /// <summary>
    /// Tells the normalised position: once after the set-up, then at the end of each frame in which the content or the viewport has another place or size.
    /// </summary>
    [Fill]
    public EventList<Vector2> Changed { get; } = new();

    /// <summary>The rectangle through which the content is seen; by default the first child.</summary>
    [Fill]
    public SceneObject? Viewport
    {
        get => viewport ??= content?.Parent ?? ChildAt(SceneObject, 0);
        set => viewport = value;
    }

    /// <summary>What is scrolled, a child of the viewport; by default its first.</summary>
    [Fill]
    public SceneObject? Content
    {
        get => content ??= ChildAt(Viewport, 0);
        set => content = value;
    }

    [Fill]
    public bool Horizontal { get; set; }

    [Fill]
    public bool Vertical { get; set; } = true;

    [Fill]
    public ScrollMovement Movement { get; set; }

    /// <summary>Whether a drag across its own way goes to the next view above that scrolls that way.</summary>
    [Fill]
    public bool SharesDrags { get; set; } = true;

    /// <summary>By default the one on the second child. It hides while there is nothing to scroll.</summary>
    [Fill]
    public ScrollBar? HorizontalBar
    {
        get => horizontalBar;
        set => SetBar(ref horizontalBar, value, moveHorizontally);
    }

    /// <summary>By default the one on the third child.</summary>
    [Fill]
    public ScrollBar? VerticalBar
    {
        get => verticalBar;
        set => SetBar(ref verticalBar, value, moveVertically);
    }

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging => drag is { IsDragging: true };

    /// <summary>The content's anchored position when the drag began. Shift it with the content when that grows under the player's finger.</summary>
    public Vector2 DragStartPosition
    {
        get => dragStartPosition;
        set
        {
            sampledPosition += value - dragStartPosition;
            dragStartPosition = value;
        }
    }

    /// <summary>From 0 at the left and bottom to 1 at the right and top; beyond these as far as the movement lets it.</summary>
    public Vector2 NormalizedPosition
    {
        get => awaited ?? (TryMeasure(out var bounds) ? new Vector2(bounds.Normalized(0), bounds.Normalized(1)) : default);
        set => MoveTo(value);
    }

    public float HorizontalPosition
    {
        get => NormalizedPosition.X;
        set => MoveTo(NormalizedPosition with { X = value });
    }

    /// <summary>1 at the top.</summary>
    public float VerticalPosition
    {
        get => NormalizedPosition.Y;
        set => MoveTo(NormalizedPosition with { Y = value });
    }

    public void StopMovement()
    {
        Velocity = default;
        wheelWay = default;
    }

    public virtual void PotentialDrag(PointerEvent pointer)
    {
        StopMovement();
        // The finger holds the view around this one too.
        if (SharesDrags)
            FindAbove(Vertical ? 0 : 1)?.StopMovement();
    }

    public virtual void BeginDrag(PointerEvent pointer)
    {
        if (SharesDrags && FindOwner(pointer) is { } owner)
        {
            pointer.Dragged = owner.SceneObject;
            owner.PotentialDrag(pointer);
            owner.BeginDrag(pointer);
            return;
        }

        if (!IsRunning || !TryMeasure(out _))
            return;
        StopMovement();
        drag = pointer;
        dragStartPointer = pointer.PlaceOn(Viewport!, pointer.Position);
        dragStartPosition = sampledPosition = Content!.Transform.AnchoredPosition;
    }

    public virtual void Drag(PointerEvent pointer)
    {
        if (!IsRunning || !IsDragging || !TryMeasure(out var bounds))
            return;
        var position = dragStartPosition + pointer.PlaceOn(Viewport!, pointer.Position) - dragStartPointer;
        var shift = position - Content!.Transform.AnchoredPosition;
        for (var axis = 0; axis < 2; axis++)
        {
            if (Movement == ScrollMovement.Free || !Scrolls(axis))
                continue;
            var wayBack = bounds.WayBack(axis, shift[axis]);
            position[axis] += wayBack;
            if (Movement == ScrollMovement.Elastic)
                position[axis] -= Yield(wayBack, bounds.View.Size[axis]);
        }

        SetContentPosition(position);
    }

    public virtual void EndDrag(PointerEvent pointer) => drag = null;

    public virtual void Wheel(PointerEvent pointer)
    {
        if (!TryMeasure(out var bounds) || IsDragging)
            return;
        var axis = Vertical ? 1 : 0;
        if ((axis == 0 || bounds.Hidden(1) <= 0) && FindAbove(1) is { } outer)
        {
            outer.Wheel(pointer);
            return;
        }

        Velocity = default;
        wheelWay[axis] += (axis == 1 ? -WheelStep : WheelStep) * pointer.Wheel;
        if (Movement != ScrollMovement.Free)
            wheelWay[axis] += bounds.WayBack(axis, wheelWay[axis]);
    }

    protected internal override void OnCreated()
    {
        HorizontalBar ??= ChildAt(SceneObject, 1)?.GetComponent<ScrollBar>();
        VerticalBar ??= ChildAt(SceneObject, 2)?.GetComponent<ScrollBar>();
        SceneObject.Stage!.Service<ScrollViewList>().Add(this);
    }

    protected internal override void OnEnabled()
    {
        if (Content.Exists())
            sampledPosition = Content.Transform.AnchoredPosition;
    }

    protected internal override void OnDisabled() => StopMovement();

    protected internal override void OnDestroyed() => SceneObject.Stage!.Service<ScrollViewList>().Remove(this);

    /// <summary>Places the content, whoever moves it. It keeps to its line where the view doesn't scroll that way.</summary>
    protected virtual void SetContentPosition(Vector2 anchoredPosition)
    {
        if (!Content.Exists())
            return;
        var present = Content.Transform.AnchoredPosition;
        Content.Transform.AnchoredPosition = new Vector2(Horizontal ? anchoredPosition.X : present.X, Vertical ? anchoredPosition.Y : present.Y);
    }

    /// <summary>Moves what is in motion and tells what has changed since the last frame.</summary>
    internal void Step(float seconds)
    {
        if (awaited is { } normalized && SceneObject.IsActive)
            MoveTo(normalized);
        if (!IsRunning || !TryMeasure(out var bounds))
            return;
        if (IsDragging)
            SampleVelocity(seconds);
        else if (Glide(bounds, seconds))
            TryMeasure(out bounds);
        if (told == bounds)
            return;
        told = bounds;
        ShowBar(horizontalBar, bounds, 0);
        ShowBar(verticalBar, bounds, 1);
        Changed.Raise(NormalizedPosition);
    }

    private static SceneObject? ChildAt(SceneObject? parent, int index) => parent is not null && index < parent.Children.Count ? parent.Children[index] : null;

    /// <summary>How far content gives way that is pulled beyond its end: ever less, and never by a whole viewport.</summary>
    private static float Yield(float wayBack, float viewSize) => viewSize > 0 ? wayBack / (MathF.Abs(wayBack) / viewSize + 1 / 0.55f) : 0;

    private bool Scrolls(int axis) => axis == 0 ? Horizontal : Vertical;

    private bool TryMeasure(out ScrollBounds bounds)
    {
        var isComplete = Viewport.Exists() && Content.Exists();
        bounds = isComplete ? ScrollBounds.Measure(Viewport!, Content!) : default;
        return isComplete;
    }

    /// <summary>The view above that a drag belongs to; null when it belongs to this one.</summary>
    private ScrollView? FindOwner(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        var axis = way.X > way.Y ? 0 : 1;
        return Scrolls(axis) ? null : FindAbove(axis);
    }

    private ScrollView? FindAbove(int axis)
    {
        var view = SceneObject.Parent?.GetComponentAbove<ScrollView>();
        while (view is not null && !(view.IsRunning && view.Scrolls(axis)))
            view = view.SceneObject.Parent?.GetComponentAbove<ScrollView>();
        return view;
    }

    private void MoveTo(Vector2 normalized)
    {
        StopMovement();
        // Hidden content has no sizes yet; it is moved when it shows.
        awaited = SceneObject.IsActive ? null : normalized;
        // What was put into the content just now must count.
        SceneObject.Stage?.LayoutNow();
        if (awaited is null && TryMeasure(out var bounds))
            SetContentPosition(Content!.Transform.AnchoredPosition + new Vector2(bounds.WayTo(0, normalized.X), bounds.WayTo(1, normalized.Y)));
    }

    private void SampleVelocity(float seconds)
    {
        if (seconds <= 0)
            return;
        var position = Content!.Transform.AnchoredPosition;
        Velocity = Vector2.Lerp(Velocity, (position - sampledPosition) / seconds, 1 - MathF.Exp(-20 * seconds));
        sampledPosition = position;
    }

    /// <summary>Answers whether the content has moved.</summary>
    private bool Glide(in ScrollBounds bounds, float seconds)
    {
        var shift = new Vector2(Glide(bounds, 0, seconds), Glide(bounds, 1, seconds));
        if (shift == default)
            return false;
        SetContentPosition(Content!.Transform.AnchoredPosition + shift);
        return true;
    }

    private float Glide(in ScrollBounds bounds, int axis, float seconds)
    {
        if (!Scrolls(axis))
            return 0;
        var velocity = Velocity;
        var wayBack = Movement == ScrollMovement.Free ? 0 : bounds.WayBack(axis);
        float shift;
        if (wayBack != 0 && Movement == ScrollMovement.Elastic)
        {
            var speed = velocity[axis];
            shift = Damping.Step(0, wayBack, ref speed, SpringTime, seconds);
            velocity[axis] = speed;
            if (MathF.Abs(wayBack - shift) < 0.1f && MathF.Abs(speed) < LeastSpeed * 10)
            {
                shift = wayBack;
                velocity[axis] = 0;
            }
        }
        else
        {
            velocity[axis] = MathF.Abs(velocity[axis]) > LeastSpeed ? velocity[axis] * MathF.Pow(KeptSpeed, seconds) : 0;
            shift = velocity[axis] * seconds + TakeWheelWay(axis, seconds);
            if (Movement == ScrollMovement.Clamped)
                shift += bounds.WayBack(axis, shift);
        }

        Velocity = velocity;
        return shift;
    }

    /// <summary>The wheel scrolls in steps; the eye follows better when each becomes a short run.</summary>
    private float TakeWheelWay(int axis, float seconds)
    {
        var rest = wheelWay[axis];
        var part = Damping.Take(ref rest, 1, seconds);
        wheelWay[axis] = rest;
        return part;
    }

    private void SetBar(ref ScrollBar? bar, ScrollBar? value, Action<float> follow)
    {
        if (ReferenceEquals(bar, value))
            return;
        bar?.Changed.Remove(follow);
        bar = value;
        bar?.Changed.Add(follow);
        told = null;
    }

    private void FollowBar(int axis, float value)
    {
        if (!isShowingBars && IsRunning)
            MoveTo(axis == 0 ? NormalizedPosition with { X = value } : NormalizedPosition with { Y = value });
    }

    private void ShowBar(ScrollBar? bar, in ScrollBounds bounds, int axis)
    {
        if (!bar.Exists())
            return;
        bar.SceneObject.SetActive(bounds.Hidden(axis) > 0);
        bar.Size = (bounds.View.Size[axis] - MathF.Abs(bounds.WayBack(axis))) / bounds.Content.Size[axis];
        isShowingBars = true;
        try
        {
            bar.Value = bounds.Normalized(axis);
        }
        finally
        {
            isShowingBars = false;
        }
    }
}
