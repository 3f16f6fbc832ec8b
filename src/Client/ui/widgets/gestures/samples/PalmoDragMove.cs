/*
 * Handles a drag in three states: the start saves the draw order and may raise it, each step moves
 * the object through Move, which subclasses can restrict, and the end restores the order.
 */
using System.Numerics;
using Brannock.Gesture;
using Engine;

/// <summary>Follows the finger at the depth where it lies, in front of the others meanwhile if it is told so.</summary>
public class PalmoDragMove : Component, IPalmoDragCallback
{
    private int drawOrder;

    [Fill]
    public bool BringToFront { get; set; } = true;

    public void DragCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        var drawn = GetComponent<Drawn>();
        switch (gesture.State)
        {
            case GestureState.Began:
                Log.Info("Drag/drop began");
                if (drawn is null)
                    break;
                // Saved before it is overwritten below, since the end of the drag puts this value
                // back.
                drawOrder = drawn.DrawOrder;
                if (BringToFront)
                    drawn.DrawOrder = int.MaxValue;
                break;
            case GestureState.Executing when GestureManager.Instance?.Camera is { } camera:
                // Adding the finger's delta in screen space keeps the object's own depth, so it
                // stays under the finger however far from the camera it lies.
                var seen = camera.WorldToScreen(Transform.Position);
                Move(camera.ScreenToWorld(seen + new Vector3(gesture.Delta, 0)) - Transform.Position);
                break;
            case GestureState.Ended:
                Log.Info("Drag/drop ended");
                if (BringToFront && drawn is not null)
                    drawn.DrawOrder = drawOrder;
                break;
        }
    }

    protected virtual void Move(Vector3 way) => Transform.Position += way;
}
