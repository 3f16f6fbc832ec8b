using System.Numerics;

namespace Engine;

/// <summary>What the pointer is doing, as its handlers hear of it. One object serves a press from down to up.</summary>
public sealed class PointerEvent
{
    /// <summary>The place in window pixels, y up.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The camera through which the pressed object is seen.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The way since the last event, in window pixels.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    internal double PressTime { get; init; }

    /// <summary>The topmost graphic's object under the pointer at the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object that is being dragged; code may hand the drag to another one, or set null to end it.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Whether a drag begins only after some way; set false in <see cref="IPotentialDragHandler"/> to begin at once.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    /// <summary>Whether the release may still count as a click; a gesture that has taken the press sets it false.</summary>
    public bool MayClick { get; set; } = true;

    /// <summary>Whether nobody can have read yet what the press meets: it has only just appeared, or quick clicks go on that began on something else.</summary>
    public bool IsHasty { get; internal init; }

    /// <summary>Wheel steps, up positive.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The place of a window point on an object's plane, in the object's own coordinates.</summary>
    public Vector2 PlaceOn(SceneObject target, Vector2 windowPoint) =>
        Camera is { } camera && new Sight(camera, windowPoint).TryMeetPlane(target.Transform, out var place) ? place : windowPoint;
}
