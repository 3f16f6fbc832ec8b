/*
 * Logs a single tap anywhere on the screen, once it has ended; the gesture's other states are
 * passed over.
 */
using Brannock.Gesture;
using Engine;

public sealed class PalmoScreenTap : PalmoScreenGesture
{
    protected override GestureUnit MakeUnit() => GestureUnitFacotry.TapFacotry(OnTap, SceneObject, null, null, false, 1);

    private static void OnTap(TapGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Ended)
            Log.Info("screen tap");
    }
}
