/*
 * Enabling the page registers a set of gestures on the field, and disabling it removes them again,
 * with the list as the record of what to take back. All of them report to one method, which names
 * the gesture and then scales or moves the mark. A switch makes each update sleep, so that the
 * same gestures can be tried at a low frame rate.
 */
using Engine;

namespace Brannock.Gallery;

/// <summary>Shows what arrives of a quick hand, if wished while each frame takes long.</summary>
public class TouchPage : GalleryPage
{
    private const int SlowFrameMilliseconds = 100;

    private readonly List<Engine.Gesture> gestures = [];

    [Fill]
    private SceneObject field;

    [Fill]
    private SceneObject mark;

    [Fill]
    private Label gestureText;

    private bool hasSlowFrames;

    protected override void OnEnabled()
    {
        Listen(new PinchGesture { RunsWithOthers = true });
        Listen(new SwipeGesture { RunsWithOthers = true });
        Listen(new LongPressGesture { RunsWithOthers = true });
        var twice = new TapGesture { Taps = 2 };
        Listen(twice);
        // The single tap depends on the double tap failing, so two quick taps are not announced as
        // a single one first.
        Listen(new TapGesture { MustFailFirst = twice });
    }

    protected override void OnDisabled()
    {
        gestures.ForEach(Stage.Current.Service<GestureSystem>().Remove);
        gestures.Clear();
    }

    protected override void OnUpdated()
    {
        // Blocks the thread that runs the updates, which leaves fewer than ten frames a second.
        if (hasSlowFrames)
            Thread.Sleep(SlowFrameMilliseconds);
    }

    private void Listen(Engine.Gesture gesture)
    {
        gesture.On = field;
        gesture.Updated.Add(Show);
        gestures.Add(gesture);
        Stage.Current.Service<GestureSystem>().Add(gesture);
    }

    private void Show(Engine.Gesture gesture)
    {
        // In these states nothing has been recognized, so the last text and the mark stay.
        if (gesture.State is GestureState.Failed or GestureState.Possible)
            return;
        // SwipeGesture becomes "Swipe". Both taps share one type, so only the number of taps tells
        // the double one apart.
        gestureText.Text = gesture is TapGesture { Taps: 2 } ? "DoubleTap" : gesture.GetType().Name.Replace("Gesture", "", StringComparison.Ordinal);
        if (gesture is PinchGesture pinch)
            mark.Transform.LocalScale *= pinch.ScaleMultiplier;
        else if (gesture.Touches.Count > 0)
            mark.Transform.Position = PlaceOf(gesture.Touches[0]);
    }

    private System.Numerics.Vector3 PlaceOf(GestureTouch touch)
    {
        var canvas = GetComponentAbove<Canvas>()!;
        // A touch comes in screen coordinates and the mark is placed in the world, so the point
        // goes through the canvas's own space.
        return canvas.Transform.ToWorld(new System.Numerics.Vector3(canvas.FromScreen(touch.Position), 0));
    }

    private void OnChangeSlowFrames(bool value) => hasSlowFrames = value;
}
