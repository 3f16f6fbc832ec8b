namespace Engine;

/// <summary>A touch that moves.</summary>
public sealed class DragGesture : Gesture
{
    /// <summary>The way that makes a movement, in canvas units.</summary>
    private const float Threshold = 10;

    private protected override void OnMoved()
    {
        if (IsActive)
            Execute();
        else if (Distance.Length() > Pixels(Threshold))
            Begin();
    }

    private protected override void OnHeld() => ExecuteOnceAFrame();

    private protected override void OnReleased()
    {
        if (IsActive)
            End();
        else
            Fail();
    }
}
