using System.Numerics;

namespace Engine;

/// <summary>One or several short touches at the same place. It has no course, only an end.</summary>
public sealed class TapGesture : Gesture
{
    /// <summary>In seconds: the longest touch, and the longest pause between two.</summary>
    private const float LongestTouch = 0.5f;
    private const float LongestPause = 0.35f;

    /// <summary>How far a tap may stray, in canvas units.</summary>
    private const float Slack = 40;

    private int tapped;
    private bool isDown;
    private Vector2 firstPosition;

    public int Taps { get; set; } = 1;

    private protected override void OnPressed()
    {
        isDown = true;
        if (tapped == 0)
            firstPosition = Position;
        FailIfStrayed();
    }

    private protected override void OnMoved() => FailIfStrayed();

    private protected override void OnHeld()
    {
        if (SecondsHeld > (isDown ? LongestTouch : LongestPause))
            Fail();
    }

    private protected override void OnReleased()
    {
        isDown = false;
        if (SecondsHeld > LongestTouch || System!.IsSecondHalf)
            Fail();
        else if (++tapped >= Taps)
            End();
        else
            Track(Position);
    }

    private protected override void OnReset()
    {
        tapped = 0;
        isDown = false;
    }

    private void FailIfStrayed()
    {
        if (Vector2.Distance(Position, firstPosition) > Pixels(Slack))
            Fail();
    }
}
