using System.Numerics;

namespace Engine;

/// <summary>Feeds gestures with what the mouse does, as one touch. They work beside the UI's own events.</summary>
public sealed class GestureSystem
{
    private readonly SafeList<Gesture> gestures = [];
    private readonly Stage stage;
    private readonly PointerSystem pointer;
    private Gesture? owner;
    private bool isPressed;

    public GestureSystem(Stage stage)
    {
        this.stage = stage;
        pointer = stage.Service<PointerSystem>();
        stage.Service<InputQueue>().Add(Hear);
        stage.AddStep(FramePhase.Input, Hold);
    }

    /// <summary>
    /// Is asked for the objects under a new touch, from the front to the back: true keeps the touch from all gestures that it has not yet reached,
    /// false lets it through, null leaves it to the rule: graphics of a canvas hide what is behind them, things in the 3D view don't.
    /// </summary>
    public Func<SceneObject, bool?>? Captures { get; set; }

    internal double Time => stage.Clock.UnscaledTime;

    internal float Delta => (float)stage.Clock.UnscaledDelta;

    internal bool IsDraggingUI => pointer.Press is { IsDragging: true };

    internal bool IsSecondHalf => pointer.IsSecondHalf;

    internal long Frame => stage.Clock.FrameCount;

    public void Add(Gesture gesture)
    {
        if (gesture.System is not null)
            return;
        gesture.System = this;
        gestures.Add(gesture);
    }

    public void Remove(Gesture gesture)
    {
        if (!gestures.Remove(gesture))
            return;
        gesture.Reset();
        gesture.System = null;
        if (owner == gesture)
            owner = null;
    }

    /// <summary>Gives a gesture the touch, unless one has it that shares with nobody.</summary>
    internal bool TryClaim(Gesture gesture)
    {
        if (gesture.RunsWithOthers)
            return true;
        if (owner is not null && owner != gesture && (isPressed || owner.IsActive))
            return false;
        owner = gesture;
        return true;
    }

    internal void Decided(Gesture decided, bool hasFailed)
    {
        foreach (var gesture in gestures)
        {
            if (gesture.MustFailFirst == decided)
                gesture.Decide(hasFailed);
        }
    }

    /// <summary>Keeps the release of the present press from clicking anything.</summary>
    internal void TakeClick()
    {
        if (pointer.Press is { } press)
            press.MayClick = false;
    }

    internal void GiveTouch(Gesture taker)
    {
        pointer.LetGo();
        foreach (var gesture in gestures)
        {
            if (gesture != taker && gesture.FollowsTouch)
                gesture.LoseTouch();
        }
    }

    private bool Hear(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.PointerDown when input.Amount == 0:
                Press(input.Position);
                break;
            case InputKind.PointerMove when isPressed:
                foreach (var gesture in gestures)
                    gesture.Move(input.Position);
                break;
            case InputKind.PointerUp when input.Amount == 0 && isPressed:
                Release(input.Position);
                break;
            case InputKind.Wheel:
                Wheel(input);
                break;
        }

        return false;
    }

    private void Press(Vector2 position)
    {
        isPressed = true;
        if (owner is { IsActive: false })
            owner = null;
        var hits = pointer.HitAll(position);
        foreach (var gesture in gestures)
        {
            if (!gesture.FollowsTouch)
                continue;
            if (Reaches(gesture, hits))
                gesture.Press(position);
            else
                gesture.PressElsewhere();
        }
    }

    private void Release(Vector2 position)
    {
        foreach (var gesture in gestures)
        {
            gesture.Move(position);
            gesture.Release();
        }

        isPressed = false;
    }

    private void Wheel(InputEvent input)
    {
        List<PointerHit>? hits = null;
        foreach (var gesture in gestures)
        {
            if (gesture is PinchGesture pinch && (pinch.IsTracking || Reaches(gesture, hits ??= pointer.HitAll(input.Position))))
                pinch.Wheel(input.Position, input.Amount);
            else if (gesture is LongPressGesture { IsActive: false } press)
                press.LoseTouch();
        }
    }

    private void Hold()
    {
        foreach (var gesture in gestures)
        {
            if (gesture.IsTracking)
                gesture.Hold();
        }
    }

    private bool Reaches(Gesture gesture, List<PointerHit> hits)
    {
        // One that heard of the touch before it may have had it removed.
        if (gesture.System is null)
            return false;
        foreach (var hit in hits)
        {
            var captured = Captures?.Invoke(hit.Object);
            if (captured == true)
                return false;
            if (gesture.On is not null && IsWithin(hit.Object, gesture.On))
                return true;
            if (captured is null && hit.Object.GetComponent<Graphic>() is not null)
                break;
        }

        return gesture.On is null;
    }

    private static bool IsWithin(SceneObject? at, SceneObject top)
    {
        while (at is not null && !ReferenceEquals(at, top))
            at = at.Parent;
        return at is not null;
    }
}
