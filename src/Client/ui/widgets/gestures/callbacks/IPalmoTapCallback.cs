using Engine;

namespace Brannock.Gesture;

/// <summary>Hears of a tap on its object. The object carries the tag <see cref="GestureManager.GestureTag"/>.</summary>
public interface IPalmoTapCallback
{
    void TapCallback(TapGesture gesture, IReadOnlyList<GestureTouch> touches);
}
