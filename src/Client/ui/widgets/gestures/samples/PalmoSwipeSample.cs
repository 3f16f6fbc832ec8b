/*
 * Logs a swipe on its object when it ends, passing over other states.
 */
using Brannock.Gesture;
using Engine;

public sealed class PalmoSwipeSample : Component, IPalmoSwipeCallback
{
    public void SwipeCallback(SwipeGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Ended)
            Log.Info("swipe");
    }
}
