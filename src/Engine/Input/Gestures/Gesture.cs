using System.Numerics;

namespace Engine;

/// <summary>Recognises one kind of movement. It works while it is added to the <see cref="GestureSystem"/>.</summary>
public abstract class Gesture
{
    private readonly List<GestureTouch> touches = [];
    private Vector2 toldPosition;
    private long toldFrame;

    /// <summary>Tells each step. <see cref="GestureState.Executing"/> comes in every frame while the touch lasts, and for every movement.</summary>
    public EventList<Gesture> Updated { get; } = new();

    public GestureState State { get; private set; }

    /// <summary>The touches of the present step.</summary>
    public IReadOnlyList<GestureTouch> Touches => touches;

    /// <summary>The object on which the touch must begin, or on something below it; null for anywhere.</summary>
    public SceneObject? On { get; set; }

    /// <summary>Whether it runs beside all other gestures. Of those that don't, only the first to begin gets the touch.</summary>
    public bool RunsWithOthers { get; set; }

    /// <summary>Recognised only once this one has failed, as a tap waits for a double tap.</summary>
    public Gesture? MustFailFirst { get; set; }

    /// <summary>The way since the touch began, in window pixels.</summary>
    public Vector2 Distance => Position - StartPosition;

    /// <summary>The way since the last step.</summary>
    public Vector2 Delta { get; private set; }

    internal GestureSystem? System { get; set; }

    /// <summary>Whether it is still to be decided what the present touch is, or it is being carried out.</summary>
    internal bool IsTracking { get; private set; }

    /// <summary>Whether it is made of touches; else of the wheel.</summary>
    internal virtual bool FollowsTouch => true;

    internal bool IsActive => State is GestureState.Began or GestureState.Executing;

    private protected Vector2 Position { get; private set; }

    private protected Vector2 StartPosition { get; private set; }

    private protected double StartTime { get; private set; }

    private protected double SecondsHeld => System!.Time - StartTime;

    /// <summary>Drops what is under way; nobody is told.</summary>
    public void Reset()
    {
        IsTracking = false;
        State = GestureState.Possible;
        OnReset();
    }

    /// <summary>The touch has done what it was for: whatever else has followed it, a drag or a press of the UI too, ends without effect.</summary>
    public void TakeTouch() => System?.GiveTouch(this);

    internal void Press(Vector2 position)
    {
        if (State == GestureState.EndPending)
            return;
        if (!IsTracking)
            Reset();
        Track(position);
        OnPressed();
    }

    /// <summary>The next touch has begun where it does not concern this gesture.</summary>
    internal void PressElsewhere()
    {
        if (State == GestureState.EndPending)
            return;
        if (IsTracking)
            Fail();
        Reset();
    }

    internal void Move(Vector2 position)
    {
        if (!IsTracking || State == GestureState.EndPending || position == Position)
            return;
        Position = position;
        OnMoved();
    }

    internal void Release()
    {
        if (IsTracking && State != GestureState.EndPending)
            OnReleased();
    }

    /// <summary>The touch is another's, or what lay under it has moved away. What is complete already stays.</summary>
    internal void LoseTouch()
    {
        if (State != GestureState.EndPending)
            Fail();
    }

    /// <summary>Runs every frame while it is tracking.</summary>
    internal void Hold()
    {
        if (On is not null && !On.IsActive)
            Fail();
        else if (State != GestureState.EndPending)
            OnHeld();
    }

    /// <summary>The gesture that had to fail first has failed, or has not.</summary>
    internal void Decide(bool otherFailed)
    {
        if (State != GestureState.EndPending)
            return;
        if (otherFailed)
            Tell(GestureState.Ended);
        else
            Fail();
    }

    /// <summary>Window pixels for a length in canvas units, so that a hand's unsteadiness counts alike in every window.</summary>
    private protected static float Pixels(float units) =>
        units * MathF.Min(Display.Current.Width / Canvas.ReferenceSize.X, Display.Current.Height / Canvas.ReferenceSize.Y);

    private protected void Track(Vector2 position)
    {
        IsTracking = true;
        StartPosition = Position = toldPosition = position;
        StartTime = System!.Time;
    }

    /// <summary>Begins, unless another gesture stands in the way: then it waits for that one or fails.</summary>
    private protected void Begin()
    {
        if (IsAwaitingOther)
            return;
        Tell(MayHappen ? GestureState.Began : GestureState.Failed);
    }

    private protected void Execute()
    {
        if (IsActive)
            Tell(GestureState.Executing);
    }

    /// <summary>For gestures that last: nothing to do where this frame has already told a step.</summary>
    private protected void ExecuteOnceAFrame()
    {
        if (IsActive && toldFrame != System!.Frame)
            Execute();
    }

    private protected void End()
    {
        if (IsActive)
            Tell(GestureState.Ended);
        else if (IsAwaitingOther)
            Tell(GestureState.EndPending);
        else
            Tell(MayHappen ? GestureState.Ended : GestureState.Failed);
    }

    private protected void Fail()
    {
        if (IsTracking)
            Tell(GestureState.Failed);
    }

    private protected virtual void SetTouches(List<GestureTouch> to) => to.Add(new GestureTouch(Position, toldPosition));

    private protected virtual void OnPressed()
    {
    }

    private protected virtual void OnMoved()
    {
    }

    private protected virtual void OnHeld()
    {
    }

    private protected virtual void OnReleased()
    {
    }

    private protected virtual void OnReset()
    {
    }

    private bool IsAwaitingOther => MustFailFirst is { IsTracking: true, IsActive: false };

    private bool MayHappen => MustFailFirst is not { State: GestureState.Began or GestureState.Executing or GestureState.Ended } && System!.TryClaim(this);

    private void Tell(GestureState state)
    {
        State = state;
        IsTracking = state is not (GestureState.Ended or GestureState.Failed);
        toldFrame = System!.Frame;
        Delta = Position - toldPosition;
        touches.Clear();
        SetTouches(touches);
        toldPosition = Position;
        var system = System;
        Updated.Raise(this);
        if (state is GestureState.Began or GestureState.Ended or GestureState.Failed)
            system.Decided(this, state == GestureState.Failed);
    }
}
