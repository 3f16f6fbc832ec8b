using System.Numerics;

namespace Engine;

/// <summary>The line of sight through a window pixel.</summary>
internal readonly struct Sight
{
    private readonly Vector3 origin;
    private readonly Vector3 direction;

    public Sight(Camera camera, Vector2 pixel)
    {
        Camera = camera;
        Pixel = pixel;
        (origin, direction) = camera.Ray(pixel);
    }

    public Camera Camera { get; }

    public Vector2 Pixel { get; }

    /// <summary>Whether the line goes through an object's rectangle.</summary>
    public bool Meets(Transform target, out Vector3 position, out float distance)
    {
        position = default;
        distance = 0;
        if (!TryMeetPlane(target, out var place) || !target.Rect.Contains(place))
            return false;
        position = target.ToWorld(new Vector3(place, 0));
        distance = Vector3.Dot(position - origin, direction);
        return distance >= 0;
    }

    /// <summary>Where the line goes through the plane of an object's rectangle, in the object's own coordinates.</summary>
    public bool TryMeetPlane(Transform target, out Vector2 place)
    {
        place = default;
        if (!Matrix4x4.Invert(target.LocalToWorld, out var toLocal))
            return false;
        var from = Vector3.Transform(origin, toLocal);
        var way = Vector3.TransformNormal(direction, toLocal);
        if (way.Z == 0)
            return false;
        var point = from - way * (from.Z / way.Z);
        place = new Vector2(point.X, point.Y);
        return true;
    }
}
