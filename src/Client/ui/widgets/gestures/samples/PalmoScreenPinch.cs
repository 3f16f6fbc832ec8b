/*
 * Logs each executing step of a pinch anywhere on the screen, with a zoom speed of 3, while its
 * object lives.
 */
using Brannock.Gesture;
using Engine;

public sealed class PalmoScreenPinch : PalmoScreenGesture
{
    protected override GestureUnit MakeUnit() => GestureUnitFacotry.PinchFacotry(OnPinch, SceneObject, null, null, false, 3);

    private static void OnPinch(PinchGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Executing)
            Log.Info("screen pinch");
    }
}
