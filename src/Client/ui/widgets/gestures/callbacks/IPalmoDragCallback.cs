using Engine;

namespace Brannock.Gesture;

/// <summary>Hears of a drag that began on its object, wherever the finger goes. The object carries the tag <see cref="GestureManager.GestureTag"/>.</summary>
public interface IPalmoDragCallback
{
    void DragCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches);
}
