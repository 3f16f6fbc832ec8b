/*
 * Multiplies the local scale at each step, so steps compound: 1.1 twice gives 1.21 times the size.
 */
using Brannock.Gesture;
using Engine;

/// <summary>Grows and shrinks under two fingers.</summary>
public sealed class PalmoPinchScale : Component, IPalmoPinchCallback
{
    public void PinchCallback(PinchGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Executing)
            Transform.LocalScale *= gesture.ScaleMultiplier;
    }
}
