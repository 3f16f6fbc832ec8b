/*
 * Logs the direction of a finished swipe anywhere on the screen; at 2.5, a way of 100 allows about
 * 40 to the side.
 */
using Brannock.Gesture;
using Engine;

public sealed class PalmoScreenSwipe : PalmoScreenGesture
{
    protected override GestureUnit MakeUnit() =>
        GestureUnitFacotry.SwipeFacotry(OnSwipe, SceneObject, null, null, false, 2.5f, SwipeDirection.Any);

    private static void OnSwipe(SwipeGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Ended)
            Log.Info($"screen swipe dir={gesture.EndDirection}");
    }
}
