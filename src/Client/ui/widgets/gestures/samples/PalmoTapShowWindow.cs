using Brannock.Gesture;
using Engine;

/// <summary>Shows a window after a tap on its object.</summary>
public sealed class PalmoTapShowWindow : Component, IPalmoTapCallback
{
    [Fill]
    public SceneObject DetailWindow { get; set; }

    public void TapCallback(TapGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Ended)
            DetailWindow.SetActive(true);
    }
}
