using Engine;

namespace Brannock.Gesture;

/// <summary>Hears of two fingers that close or spread over its object. The object carries the tag <see cref="GestureManager.GestureTag"/>.</summary>
public interface IPalmoPinchCallback
{
    void PinchCallback(PinchGesture gesture, IReadOnlyList<GestureTouch> touches);
}
