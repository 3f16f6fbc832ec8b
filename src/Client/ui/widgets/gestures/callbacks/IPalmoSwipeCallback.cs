using Engine;

namespace Brannock.Gesture;

/// <summary>Hears of a swipe that ends on its object. The object carries the tag <see cref="GestureManager.GestureTag"/>.</summary>
public interface IPalmoSwipeCallback
{
    void SwipeCallback(SwipeGesture gesture, IReadOnlyList<GestureTouch> touches);
}
