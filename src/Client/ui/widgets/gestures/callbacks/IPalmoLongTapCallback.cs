using Engine;

namespace Brannock.Gesture;

/// <summary>Hears of a long press on its object. The object carries the tag <see cref="GestureManager.GestureTag"/>.</summary>
public interface IPalmoLongTapCallback
{
    void LongTapCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches);
}
