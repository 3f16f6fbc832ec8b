using System.Numerics;

namespace Engine;

/// <summary>A flat picture in the 3D view. Its front is seen when looking along the object's forward direction.</summary>
public sealed class Quad3D : Drawn3D, IRayTarget, ISpriteView
{
    /// <summary>The picture; without one the quad shows its plain colour.</summary>
    [Fill]
    public Sprite? Sprite { get; set; }

    /// <summary>Whether it can be seen from behind, where the picture is mirrored.</summary>
    [Fill]
    public bool HasBack { get; set; } = true;

    [Fill]
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The point of the picture, from 0 to 1, that stands at the object's place.</summary>
    [Fill]
    public Vector2 Pivot { get; set; } = new(0.5f);

    [Fill]
    public bool TakesTouches { get; set; } = true;

    public bool Meets(Vector3 origin, Vector3 direction, out float distance)
    {
        distance = 0;
        if (!Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal))
            return false;
        var from = Vector3.Transform(origin, toLocal);
        var way = Vector3.TransformNormal(direction, toLocal);
        if (way.Z == 0)
            return false;
        distance = -from.Z / way.Z;
        var point = from + way * distance;
        return distance >= 0 && (HasBack || way.Z > 0) && Rect.Between(-Size * Pivot, Size * (Vector2.One - Pivot)).Contains(new Vector2(point.X, point.Y));
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Color.A <= 0)
            return;
        var place = Transform.LocalToWorld;
        var corner = Vector3.Transform(new Vector3(-Size * Pivot, 0), place);
        var across = Vector3.TransformNormal(new Vector3(Size.X, 0, 0), place);
        var up = Vector3.TransformNormal(new Vector3(0, Size.Y, 0), place);
        if (HasBack || camera.SeesFront(corner, Vector3.TransformNormal(Vector3.UnitZ, place)))
            list.AddSprite(Sprite, corner, across, up, Color, Material, MaterialValues);
    }
}
