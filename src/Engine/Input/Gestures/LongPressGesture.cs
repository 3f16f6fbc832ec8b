namespace Engine;

/// <summary>A touch that stays in its place for some time; after that it may move.</summary>
public sealed class LongPressGesture : Gesture
{
    /// <summary>How far an unsteady finger may stray before the gesture begins, in canvas units.</summary>
    private const float Slack = 50;

    /// <summary>In seconds; a press that is held longer is no longer meant as a click.</summary>
    private const float LongestClick = 0.4f;

    /// <summary>In seconds; 0 begins with the touch.</summary>
    public float MinimumDuration { get; set; } = 0.5f;

    /// <summary>Whether a touch that leaves its place too early begins the gesture instead of failing it: a mouse does not wait before it drags.</summary>
    public bool BeginsWhenMoved { get; set; }

    /// <summary>Whether the release after it clicks nothing: so for a press on a certain object that lasts too long to be meant as a click.</summary>
    private bool TakesClick => On is not null && MinimumDuration >= LongestClick;

    private protected override void OnPressed() => OnHeld();

    private protected override void OnMoved()
    {
        if (!IsActive && Distance.Length() <= Pixels(Slack))
            return;
        if (IsActive)
            Execute();
        else if (BeginsWhenMoved && !System!.IsDraggingUI)
            Begin();
        else
            Fail();
    }

    private protected override void OnHeld()
    {
        if (IsActive)
        {
            ExecuteOnceAFrame();
            return;
        }

        // A finger that scrolls a list does not press what it began on.
        if (System!.IsDraggingUI)
        {
            Fail();
            return;
        }

        if (SecondsHeld < MinimumDuration)
            return;
        Begin();
        if (IsActive && TakesClick)
            System!.TakeClick();
    }

    private protected override void OnReleased()
    {
        if (IsActive)
            End();
        else
            Fail();
    }
}
