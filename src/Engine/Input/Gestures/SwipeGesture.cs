namespace Engine;

/// <summary>A quick straight movement, known when the finger leaves.</summary>
public sealed class SwipeGesture : Gesture
{
    /// <summary>In canvas units, and canvas units a second.</summary>
    private const float LeastWay = 80;
    private const float LeastSpeed = 250;

    public SwipeDirection Direction { get; set; } = SwipeDirection.Any;

    /// <summary>How many times longer the way must be than its deviation to the side.</summary>
    public float DirectionThreshold { get; set; } = 1;

    /// <summary>Which way it went; <see cref="SwipeDirection.Any"/> before its first end.</summary>
    public SwipeDirection EndDirection { get; private set; } = SwipeDirection.Any;

    private protected override void OnReleased()
    {
        var isSideways = MathF.Abs(Distance.X) > MathF.Abs(Distance.Y);
        var way = MathF.Abs(isSideways ? Distance.X : Distance.Y);
        var deviation = MathF.Abs(isSideways ? Distance.Y : Distance.X);
        var direction = isSideways
            ? Distance.X > 0 ? SwipeDirection.Right : SwipeDirection.Left
            : Distance.Y > 0 ? SwipeDirection.Up : SwipeDirection.Down;
        if (way < Pixels(LeastWay) || way < Pixels(LeastSpeed) * SecondsHeld || way < deviation * DirectionThreshold
            || (Direction != SwipeDirection.Any && Direction != direction))
        {
            Fail();
            return;
        }

        EndDirection = direction;
        End();
    }
}
