/*
 * Stands on objects in gesture tests and writes down what reaches them. The callbacks all lead to
 * Note, which adds to one static list, so the order is kept across several objects. Take returns
 * the list as text and empties it; as the list outlives a test, a test has to empty it before it
 * begins.
 */
using Brannock.Gesture;
using Engine;

namespace Client.Tests;

/// <summary>Notes which gestures begin and end on its object.</summary>
public sealed class GestureEar : Component, IPalmoEventSystemLock,
    IPalmoTapCallback, IPalmoDoubleTapCallback, IPalmoLongTapCallback, IPalmoDragCallback, IPalmoPinchCallback, IPalmoSwipeCallback
{
    public static List<string> Heard { get; } = [];

    public bool Refuses { get; set; }

    /// <summary>What has been heard by all since the last look.</summary>
    public static string Take()
    {
        var all = string.Join(", ", Heard);
        Heard.Clear();
        return all;
    }

    /// <summary>
    /// True turns the touch away from this object.
    /// </summary>
    public bool ConditionFailGesture() => Refuses;

    public void TapCallback(TapGesture gesture, IReadOnlyList<GestureTouch> touches) => Note("tap", gesture);

    public void DoubleCallback(TapGesture gesture, IReadOnlyList<GestureTouch> touches) => Note("double tap", gesture);

    public void LongTapCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches) => Note("long tap", gesture);

    public void DragCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches) => Note("drag", gesture);

    public void PinchCallback(PinchGesture gesture, IReadOnlyList<GestureTouch> touches) => Note("pinch", gesture);

    public void SwipeCallback(SwipeGesture gesture, IReadOnlyList<GestureTouch> touches) => Note("swipe", gesture);

    private void Note(string what, Gesture gesture)
    {
        // A held or moving gesture reports other states in between; leaving them out keeps the
        // text independent of the number of frames, as in "InSpace drag Began".
        if (gesture.State is GestureState.Began or GestureState.Ended)
            Heard.Add($"{Name} {what} {gesture.State}");
    }
}
