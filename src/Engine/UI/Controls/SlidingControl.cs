using System.Numerics;

namespace Engine;

/// <summary>A control whose handle is moved along a track. The track is the rectangle of the handle's parent.</summary>
public abstract class SlidingControl : Control, IPotentialDragHandler, IDragHandler
{
    private bool isVertical;
    private float grip;

    /// <summary>Whether the track goes upwards, not to the right.</summary>
    [Fill]
    public bool IsVertical
    {
        get => isVertical;
        set
        {
            isVertical = value;
            Arrange();
        }
    }

    /// <summary>None on a control that only shows a value.</summary>
    public SceneObject? Handle { get; protected set; }

    /// <summary>The value's place between its ends, from 0 to 1.</summary>
    public abstract float NormalizedValue { get; set; }

    /// <summary>The part of the track that the handle covers; 0 for one of fixed size.</summary>
    protected virtual float HandleLength => 0;

    public override void PointerDown(PointerEvent pointer)
    {
        base.PointerDown(pointer);
        if (!IsPressed || Track is not { } track)
            return;
        grip = 0;
        var offset = TrackPlace(pointer, track) - (NormalizedValue * (1 - HandleLength) + HandleLength / 2);
        if (IsOnHandle(pointer))
            grip = offset;
        else
            MoveTo(pointer, track);
    }

    public virtual void PotentialDrag(PointerEvent pointer) => pointer.UsesDragThreshold = false;

    public virtual void BeginDrag(PointerEvent pointer)
    {
    }

    public virtual void Drag(PointerEvent pointer)
    {
        if (IsPressed && IsUsable && Track is { } track)
            MoveTo(pointer, track);
    }

    public virtual void EndDrag(PointerEvent pointer)
    {
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        Arrange();
    }

    /// <summary>Moves the parts to where the value asks for them.</summary>
    protected virtual void Arrange()
    {
        var low = NormalizedValue * (1 - HandleLength);
        Stretch(Handle, low, low + HandleLength);
    }

    /// <summary>Lets a part reach from one place of the track to another.</summary>
    protected void Stretch(SceneObject? part, float from, float to)
    {
        if (!IsReady || part is null)
            return;
        var transform = part.Transform;
        transform.AnchorMin = isVertical ? transform.AnchorMin with { Y = from } : transform.AnchorMin with { X = from };
        transform.AnchorMax = isVertical ? transform.AnchorMax with { Y = to } : transform.AnchorMax with { X = to };
    }

    private SceneObject? Track => Handle?.Parent;

    private bool IsOnHandle(PointerEvent pointer) => Handle!.Transform.Rect.Contains(pointer.PlaceOn(Handle, pointer.Position));

    private void MoveTo(PointerEvent pointer, SceneObject track)
    {
        var room = 1 - HandleLength;
        if (room > 0)
            NormalizedValue = Math.Clamp((TrackPlace(pointer, track) - grip - HandleLength / 2) / room, 0, 1);
    }

    /// <summary>Where the pointer is along the track, from 0 to 1.</summary>
    private float TrackPlace(PointerEvent pointer, SceneObject track)
    {
        var rect = track.Transform.Rect;
        var place = (pointer.PlaceOn(track, pointer.Position) - rect.Min) / Vector2.Max(rect.Size, new Vector2(0.001f));
        return isVertical ? place.Y : place.X;
    }
}
