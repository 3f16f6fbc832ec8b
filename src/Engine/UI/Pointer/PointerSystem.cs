using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>
/// Finds what lies under the pointer and tells it what the pointer does. Every event meets the screen as the events before it have left it,
/// also when many come in one frame.
/// </summary>
public sealed class PointerSystem
{
    /// <summary>How long something has to lie under the pointer before a click there can be meant for it.</summary>
    public const double SecondsToRead = 0.5;

    /// <summary>How far a press may wander and still be a click, in the units of a canvas that fills the window.</summary>
    private const float DragThreshold = 10;

    private readonly Stage stage;
    private readonly HitTest hitTest;
    private readonly Keyboard keyboard;
    private readonly DoubleClick doubleClick;
    private readonly PointerEvent wheel = new();
    private SceneObject? upTarget;
    private SceneObject? clickTarget;
    private SceneObject? dragTarget;
    private bool isEnabled = true;
    private long pressedFrame;
    private long releasedFrame;
    private PointerEvent? latestPress;

    /// <summary>Where the pointer is held down after a press that was ignored.</summary>
    private Vector2? ignoredPress;

    public PointerSystem(Stage stage)
    {
        this.stage = stage;
        hitTest = new HitTest(stage);
        doubleClick = new DoubleClick(stage);
        keyboard = stage.Service<Keyboard>();
        stage.Service<InputQueue>().Add(Hear);
        stage.AddStep(FramePhase.Input, EndWhatIsGone);
        stage.AddStep(FramePhase.Late, EndWhatIsGone);
    }

    /// <summary>While false no UI event reaches anything; a press that is under way ends at once, without a click.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            if (!value)
                LetGo();
        }
    }

    /// <summary>The press that is under way; null while nothing is pressed.</summary>
    public PointerEvent? Press { get; private set; }

    /// <summary>Whether the latest press was ignored as the second half of a double click.</summary>
    public bool IsSecondHalf { get; private set; }

    /// <summary>Where the pointer is, in window pixels.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Whether the pointer went down in this frame, wherever and whatever <see cref="IsEnabled"/> says.</summary>
    public bool WasPressed => pressedFrame == stage.Clock.FrameCount;

    public bool WasReleased => releasedFrame == stage.Clock.FrameCount;

    /// <summary>Tells the place of every press on the whole screen, after the graphics under it have heard of it, and also while UI events are off.</summary>
    public EventList<Vector2> ScreenPressed { get; } = new();

    /// <inheritdoc cref="ScreenPressed"/>
    public EventList<Vector2> ScreenReleased { get; } = new();

    /// <summary>Hands an event to the next handler of its kind above the one that passes it on.</summary>
    public static void PassUp<T>(Component from, PointerEvent pointer, Action<T, PointerEvent> call)
        where T : class, IPointerHandler
        => Tell(HandlerAbove<T>(from.SceneObject.Parent), pointer, call);

    /// <summary>Lets go of what is pressed or dragged, without a click.</summary>
    public void LetGo()
    {
        ignoredPress = null;
        if (Press is { } press)
            Release(press, false);
    }

    /// <summary>Everything touchable under a window point: the graphics of all canvases, topmost first, then boxes and quads of the 3D view, nearest first.</summary>
    public List<PointerHit> HitAll(Vector2 position) => hitTest.All(position);

    /// <summary>
    /// Something is about to go away with all that is in it. Where the player has just clicked there, the second half of a double click is ignored:
    /// it was not meant for what lay underneath.
    /// </summary>
    public void Leave(SceneObject leaving) => doubleClick.Leave(leaving);

    /// <summary>Something opens over what the player has just clicked. The second half of a double click was not meant for that either.</summary>
    public void Cover() => doubleClick.Cover();

    /// <summary>The player has just switched or chosen what the same click again would take back. The second half of a double click doesn't.</summary>
    public void Settle()
    {
        if (latestPress is not null)
            doubleClick.Settle(latestPress);
    }

    /// <summary>Whether a press there would be such a second half. Whoever moves the pointer away and comes back clicks anew.</summary>
    public bool Ignores(Vector2 position) => doubleClick.Ignores(position);

    private static SceneObject? HandlerAbove<T>(SceneObject? from)
        where T : class, IPointerHandler
    {
        for (var at = from; at is not null; at = at.Parent)
        {
            foreach (var component in at.ComponentSpan)
            {
                if (component is T && component.IsRunning)
                    return at;
            }
        }

        return null;
    }

    /// <summary>Whoever has heard the beginning of something also hears its end, though hidden or disabled meanwhile.</summary>
    [SuppressMessage("Design", "CA1031", Justification = "A handler that fails must not keep the press from ending.")]
    private static void Tell<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call, bool isEnd = false)
        where T : class, IPointerHandler
    {
        if (!target.Exists())
            return;
        foreach (var component in target.Components)
        {
            if (component is not T handler || component.IsDestroyed || !(component.Enabled || isEnd))
                continue;
            try
            {
                call(handler, pointer);
            }
            catch (Exception error)
            {
                Log.Failure(component.ToString(), error);
            }
        }
    }

    private static bool IsGone(SceneObject target) => target.IsDestroyed || !target.IsActive;

    /// <summary>Whether a click there does anything: a control that is switched off takes it without effect.</summary>
    private static bool IsUsable(SceneObject target)
    {
        foreach (var component in target.ComponentSpan)
        {
            if (component is Control { IsUsable: false })
                return false;
        }

        return true;
    }

    private bool Hear(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.PointerDown when input.Amount == 0:
                Position = input.Position;
                pressedFrame = stage.Clock.FrameCount;
                IsSecondHalf = doubleClick.Takes(input.Position);
                LetGo();
                ignoredPress = isEnabled && IsSecondHalf ? input.Position : null;
                var hit = hitTest.Top(input.Position);
                doubleClick.Follow(input.Position, HandlerAbove<IPointerClickHandler>(hit?.Object));
                if (isEnabled && !IsSecondHalf)
                    Begin(input.Position, hit);
                ScreenPressed.Raise(input.Position);
                break;
            case InputKind.PointerMove:
                Position = input.Position;
                doubleClick.Move(input.Position);
                if (ignoredPress is { } place && IsBeyondThreshold(place, input.Position))
                    Begin(place, hitTest.Top(place));
                if (Press is not null)
                    Move(Press, input.Position);
                break;
            case InputKind.PointerUp when input.Amount == 0:
                Position = input.Position;
                releasedFrame = stage.Clock.FrameCount;
                ignoredPress = null;
                if (Press is not null)
                    Move(Press, input.Position);
                if (Press is not null)
                    Release(Press, true);
                ScreenReleased.Raise(input.Position);
                break;
            case InputKind.Wheel when isEnabled:
                Turn(input);
                break;
        }

        return false;
    }

    /// <summary>An ignored press begins as soon as it turns out to be a drag: only its click is lost.</summary>
    private void Begin(Vector2 position, PointerHit? hit)
    {
        var press = new PointerEvent
        {
            Position = position,
            PressPosition = position,
            PressTime = stage.Clock.UnscaledTime,
            Pressed = hit?.Object,
            Camera = hit?.Camera,
            MayClick = ignoredPress is null,
            IsHasty = doubleClick.HasStrayed || hit?.Object.GetComponentAbove<Control>() is { HasJustAppeared: true },
        };
        ignoredPress = null;
        Press = latestPress = press;
        LeaveFocus(press.Pressed);
        upTarget = HandlerAbove<IPointerUpHandler>(press.Pressed);
        clickTarget = HandlerAbove<IPointerClickHandler>(press.Pressed);
        press.Dragged = HandlerAbove<IDragHandler>(press.Pressed);
        Tell<IPointerDownHandler>(HandlerAbove<IPointerDownHandler>(press.Pressed), press, static (handler, pointer) => handler.PointerDown(pointer));
        if (Press == press)
            Tell<IPotentialDragHandler>(HandlerAbove<IPotentialDragHandler>(press.Pressed), press, static (handler, pointer) => handler.PotentialDrag(pointer));
    }

    /// <summary>An edit ends before the press does anything else, so that its text is there for the button that reads it.</summary>
    private void LeaveFocus(SceneObject? pressed)
    {
        if (keyboard.Focus is Component focus && !ReferenceEquals(pressed?.GetComponentAbove<IKeyboardHandler>(), focus))
            keyboard.Focus = null;
    }

    private void Move(PointerEvent press, Vector2 position)
    {
        EndWhatIsGone();
        press.Delta = position - press.Position;
        press.Position = position;
        if (press.Delta == Vector2.Zero || Press != press)
            return;
        if (!press.IsDragging && press.Dragged.Exists() && (!press.UsesDragThreshold || IsBeyondThreshold(press.PressPosition, position)))
            BeginDrag(press);
        if (press.IsDragging)
            Tell<IDragHandler>(dragTarget, press, static (handler, pointer) => handler.Drag(pointer));
    }

    internal static bool IsBeyondThreshold(Vector2 from, Vector2 to)
    {
        var threshold = DragThreshold * Display.Current.Height / Canvas.ReferenceSize.Y;
        return Vector2.DistanceSquared(from, to) >= threshold * threshold;
    }

    private void BeginDrag(PointerEvent press)
    {
        press.MayClick = false;
        press.IsDragging = true;
        dragTarget = press.Dragged;
        if (upTarget != dragTarget)
            EndPress(press);
        Tell<IDragHandler>(dragTarget, press, static (handler, pointer) => handler.BeginDrag(pointer));
        EndWhatIsGone();
    }

    private void Release(PointerEvent press, bool mayClick)
    {
        EndPress(press);
        if (mayClick && press.MayClick && Press == press && clickTarget.Exists() && HandlerAbove<IPointerClickHandler>(hitTest.Top(press.Position)?.Object) == clickTarget)
        {
            if (IsUsable(clickTarget))
                doubleClick.Begin(press);
            Tell<IPointerClickHandler>(clickTarget, press, static (handler, pointer) => handler.PointerClick(pointer));
        }

        EndDrag(press);
        if (Press == press)
            Press = null;
    }

    private void EndPress(PointerEvent press)
    {
        var target = upTarget;
        upTarget = null;
        Tell<IPointerUpHandler>(target, press, static (handler, pointer) => handler.PointerUp(pointer), true);
    }

    private void EndDrag(PointerEvent press)
    {
        if (!press.IsDragging)
            return;
        var target = dragTarget;
        press.IsDragging = false;
        press.Dragged = null;
        dragTarget = null;
        Tell<IDragHandler>(target, press, static (handler, pointer) => handler.EndDrag(pointer), true);
    }

    /// <summary>
    /// A hidden or destroyed object is let go at once. What was pressed may go while the list around it is dragged on: only the dragged object ends a drag.
    /// </summary>
    private void EndWhatIsGone()
    {
        if (Press is not { } press)
            return;
        if (clickTarget is not null && IsGone(clickTarget))
            press.MayClick = false;
        if (upTarget is not null && IsGone(upTarget))
            EndPress(press);

        if (!press.IsDragging)
            return;
        if (press.Dragged is null || IsGone(press.Dragged))
            EndDrag(press);
        else
            dragTarget = press.Dragged;
    }

    private void Turn(InputEvent input)
    {
        wheel.Position = input.Position;
        wheel.Wheel = input.Amount;
        var hit = hitTest.Top(input.Position);
        wheel.Camera = hit?.Camera;
        Tell<IWheelHandler>(HandlerAbove<IWheelHandler>(hit?.Object), wheel, static (handler, pointer) => handler.Wheel(pointer));
    }
}
