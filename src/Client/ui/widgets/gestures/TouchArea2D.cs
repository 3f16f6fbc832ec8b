using System.Numerics;
using Engine;

namespace Brannock.Gesture;

/// <summary>Lets gestures find an object of a flat scene: what counts is where it lies, not how deep.</summary>
public sealed class TouchArea2D : Component
{
    private static readonly SafeList<TouchArea2D> running = [];

    /// <summary>Width and height around the object's place.</summary>
    [Fill]
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The areas that a circle meets, those in front first.</summary>
    internal static List<PointerHit> HitAll(Vector2 center, float radius)
    {
        var hits = new List<PointerHit>();
        foreach (var area in running)
        {
            var nearest = area.NearestPoint(center);
            if (Vector2.Distance(center, new Vector2(nearest.X, nearest.Y)) <= radius)
                hits.Add(new PointerHit(area.SceneObject, nearest, 0));
        }

        hits.Sort(static (a, b) => a.Object.Transform.Position.Z.CompareTo(b.Object.Transform.Position.Z));
        return hits;
    }

    protected override void OnEnabled() => running.Add(this);

    protected override void OnDisabled() => running.Remove(this);

    private Vector3 NearestPoint(Vector2 point)
    {
        var local = Transform.ToLocal(new Vector3(point, Transform.Position.Z));
        var within = Vector2.Clamp(new Vector2(local.X, local.Y), -Size / 2, Size / 2);
        return Transform.ToWorld(new Vector3(within, 0));
    }
}
