/*
 * Registers a swipe that must begin on this object, and destroys the object when that swipe ends.
 */
using Brannock.Gesture;
using Engine;

/// <summary>Goes away when it is swiped.</summary>
public sealed class PalmoSwipePoint : SpecificObjectBase
{
    [Fill]
    private float directionThreshold = 1;

    [Fill]
    private SwipeDirection swipeDirection = SwipeDirection.Any;

    protected override void OnStarted() =>
        GestureManager.Instance?.AddUnit(GestureUnitFacotry.SwipeFacotry(OnSwipe, SceneObject, this, null, false, directionThreshold, swipeDirection));

    private void OnSwipe(SwipeGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State != GestureState.Ended)
            return;
        Log.Info($"point swipe dir={gesture.EndDirection}");
        // The object also owns the gesture unit, so destroying it turns IsRemove true and the
        // gesture goes too.
        SceneObject.Destroy();
    }
}
