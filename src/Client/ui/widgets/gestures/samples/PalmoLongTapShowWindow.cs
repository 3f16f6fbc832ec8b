using Brannock.Gesture;
using Engine;

/// <summary>Shows a window after a long press on its object.</summary>
public sealed class PalmoLongTapShowWindow : Component, IPalmoLongTapCallback
{
    [Fill]
    public SceneObject DetailWindow { get; set; }

    public void LongTapCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State == GestureState.Began)
            DetailWindow.SetActive(true);
    }
}
