using Brannock.Gesture;
using Engine;

/// <summary>Shows a window after two quick taps on its object.</summary>
public sealed class PalmoDoubleTapShowWindow : Component, IPalmoDoubleTapCallback
{
    [Fill]
    public SceneObject DetailWindow { get; set; }

    public void DoubleCallback(TapGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Ended)
            DetailWindow.SetActive(true);
    }
}
