/*
 * Writes one line to the log when a swipe ends; other gesture states and the touches are ignored.
 */
using Brannock.Gesture;
using Engine;

/// <summary>Tells the log of swipes.</summary>
public sealed class ScreenSwiper : Component, IPalmoSwipeCallback
{
    public void SwipeCallback(SwipeGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Ended)
            Log.Info("Swipe Swipe!");
    }
}
