using Engine;

namespace Brannock.Gesture;

/// <summary>Hears of two quick taps on its object. The object carries the tag <see cref="GestureManager.GestureTag"/>.</summary>
public interface IPalmoDoubleTapCallback
{
    void DoubleCallback(TapGesture gesture, IReadOnlyList<GestureTouch> touches);
}
