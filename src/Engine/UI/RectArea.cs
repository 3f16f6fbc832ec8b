using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle that hears when it begins or stops overlapping a zone, on whatever canvas that is. A zone hears of all areas that are no zones;
/// other areas don't hear of each other.
/// </summary>
public sealed class RectArea : Component
{
    private readonly List<RectArea> overlapping = [];

    [Fill]
    public bool IsZone { get; set; }

    /// <summary>Tells the other area.</summary>
    public EventList<RectArea> Entered { get; } = new();

    /// <summary>Tells the other area, also when that was switched off or destroyed. Who is switched off itself hears nothing.</summary>
    public EventList<RectArea> Exited { get; } = new();

    protected internal override void OnEnabled() => SceneObject.Stage!.Service<RectAreaList>().Running.Add(this);

    protected internal override void OnDisabled()
    {
        SceneObject.Stage!.Service<RectAreaList>().Running.Remove(this);
        while (overlapping.Count > 0)
        {
            var other = overlapping[^1];
            Part(other);
            other.Exited.Raise(this);
        }
    }

    protected internal override void OnLateUpdated()
    {
        if (!IsZone)
            return;
        var bounds = Bounds();
        foreach (var other in SceneObject.Stage!.Service<RectAreaList>().Running)
        {
            if (other.IsZone || !other.IsRunning || !IsRunning)
                continue;
            var overlaps = bounds.Overlaps(other.Bounds());
            if (overlaps == overlapping.Contains(other))
                continue;
            if (overlaps)
            {
                overlapping.Add(other);
                other.overlapping.Add(this);
                Entered.Raise(other);
                other.Entered.Raise(this);
            }
            else
            {
                Part(other);
                Exited.Raise(other);
                other.Exited.Raise(this);
            }
        }
    }

    private void Part(RectArea other)
    {
        overlapping.Remove(other);
        other.overlapping.Remove(this);
    }

    /// <summary>The upright rectangle around this one in the world.</summary>
    private Rect Bounds()
    {
        var rect = Transform.Rect;
        var plane = new LocalPlane(Transform);
        var a = plane.At(rect.X, rect.Y);
        var b = plane.At(rect.Right, rect.Y);
        var c = plane.At(rect.X, rect.Top);
        var d = plane.At(rect.Right, rect.Top);
        var min = Vector3.Min(Vector3.Min(a, b), Vector3.Min(c, d));
        var max = Vector3.Max(Vector3.Max(a, b), Vector3.Max(c, d));
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
