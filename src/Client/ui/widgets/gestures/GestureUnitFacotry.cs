using Engine;

namespace Brannock.Gesture;

/// <summary>Makes gestures that belong to an object. They work once they are added to the <see cref="GestureManager"/>.</summary>
public static class GestureUnitFacotry
{
    /// <param name="callback">Hears of every step.</param>
    /// <param name="owner">With it the gesture ends.</param>
    /// <param name="specificObject">Where the touch must begin; null for anywhere.</param>
    /// <param name="failGesture">What must have failed before this one counts.</param>
    /// <param name="isAllGestures">Whether it runs beside all other gestures.</param>
    /// <param name="numberOfTapsRequired">2 for a double tap.</param>
    public static GestureUnit TapFacotry(
        Action<TapGesture, IReadOnlyList<GestureTouch>> callback,
        SceneObject? owner,
        SpecificObjectBase? specificObject,
        Engine.Gesture? failGesture,
        bool isAllGestures,
        int numberOfTapsRequired)
        => Make(new TapGesture { Taps = numberOfTapsRequired }, callback, owner, specificObject, failGesture, isAllGestures);

    /// <inheritdoc cref="TapFacotry"/>
    /// <param name="minimumDurationSeconds">How long the finger must rest.</param>
    public static GestureUnit LongTapFacotry(
        Action<LongPressGesture, IReadOnlyList<GestureTouch>> callback,
        SceneObject? owner,
        SpecificObjectBase? specificObject,
        Engine.Gesture? failGesture,
        bool isAllGestures,
        float minimumDurationSeconds)
        => Make(new LongPressGesture { MinimumDuration = minimumDurationSeconds }, callback, owner, specificObject, failGesture, isAllGestures);

    /// <inheritdoc cref="TapFacotry"/>
    /// <param name="directionThreshold">How many times longer the way must be than its deviation to the side.</param>
    /// <param name="direction">Which way counts.</param>
    public static GestureUnit SwipeFacotry(
        Action<SwipeGesture, IReadOnlyList<GestureTouch>> callback,
        SceneObject? owner,
        SpecificObjectBase? specificObject,
        Engine.Gesture? failGesture,
        bool isAllGestures,
        float directionThreshold,
        SwipeDirection direction)
        => Make(new SwipeGesture { DirectionThreshold = directionThreshold, Direction = direction }, callback, owner, specificObject, failGesture, isAllGestures);

    /// <inheritdoc cref="TapFacotry"/>
    /// <param name="zoomSpeed">How strongly the fingers' movement tells.</param>
    public static GestureUnit PinchFacotry(
        Action<PinchGesture, IReadOnlyList<GestureTouch>> callback,
        SceneObject? owner,
        SpecificObjectBase? specificObject,
        Engine.Gesture? failGesture,
        bool isAllGestures,
        float zoomSpeed)
        => Make(new PinchGesture { ZoomSpeed = zoomSpeed }, callback, owner, specificObject, failGesture, isAllGestures);

    public static GestureUnit ShakeFacotry(ShakeCallback callback, SceneObject? owner) => new(callback, owner);

    private static GestureUnit Make<T>(
        T gesture,
        Action<T, IReadOnlyList<GestureTouch>> callback,
        SceneObject? owner,
        SpecificObjectBase? specificObject,
        Engine.Gesture? failGesture,
        bool isAllGestures)
        where T : Engine.Gesture
    {
        gesture.Updated.Add(updated => callback((T)updated, updated.Touches));
        gesture.RunsWithOthers = isAllGestures;
        gesture.MustFailFirst = failGesture;
        gesture.On = specificObject?.SceneObject;
        return new GestureUnit(gesture, owner, specificObject);
    }
}
