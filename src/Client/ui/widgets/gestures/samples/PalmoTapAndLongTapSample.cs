/*
 * Logs both taps and long presses on one object: a tap counts when it ends, a long press as soon
 * as it begins.
 */
using Brannock.Gesture;
using Engine;

public sealed class PalmoTapAndLongTapSample : Component, IPalmoTapCallback, IPalmoLongTapCallback
{
    public void TapCallback(TapGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Ended)
            Log.Info("tap");
    }

    public void LongTapCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Began)
            Log.Info("long tap");
    }
}
