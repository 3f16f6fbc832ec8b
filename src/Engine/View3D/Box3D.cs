/*
 * Draws a box centred on its object's origin, one shaded sprite for each side that faces the
 * camera, and tests lines of sight against the same box. Both start from Size and LocalToWorld:
 * Draw carries the sides out to the world, while Meets brings the line into local space. Nothing
 * is kept between calls.
 */
using System.Numerics;

namespace Engine;

/// <summary>A block in the 3D view, with the same picture on every side. With a clear colour it is unseen and only takes touches.</summary>
public sealed class Box3D : Drawn3D, IRayTarget
{
    /// <summary>The outward normal of each side, which way its picture goes across, and how bright it is, so that the edges show.</summary>
    private static readonly (Vector3 Normal, Vector3 Across, float Shade)[] sides =
    [
        (-Vector3.UnitZ, Vector3.UnitX, 0.9f),
        (Vector3.UnitZ, -Vector3.UnitX, 0.9f),
        (-Vector3.UnitX, -Vector3.UnitZ, 0.75f),
        (Vector3.UnitX, Vector3.UnitZ, 0.75f),
        (Vector3.UnitY, Vector3.UnitX, 1),
        (-Vector3.UnitY, Vector3.UnitX, 0.6f),
    ];

    [Fill]
    public Sprite? Sprite { get; set; }

    [Fill]
    public Vector3 Size { get; set; } = Vector3.One;

    [Fill]
    public bool TakesTouches { get; set; } = true;

    protected internal override bool IsSolidNow => Color.A >= 1;

    public bool Meets(Vector3 origin, Vector3 direction, out float distance)
    {
        distance = 0;
        if (!Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal))
            return false;
        var from = Vector3.Transform(origin, toLocal);
        // Not normalised, so that distances along it stay those of the world line when the object
        // is scaled.
        var way = Vector3.TransformNormal(direction, toLocal);
        var leaves = float.MaxValue;
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Size[axis] / 2;
            if (way[axis] == 0)
            {
                // Parallel to this pair of sides, the line must start between them; dividing by
                // zero could give NaN.
                if (MathF.Abs(from[axis]) > half)
                    return false;
                continue;
            }

            var a = (-half - from[axis]) / way[axis];
            var b = (half - from[axis]) / way[axis];
            // The line is inside from its last entry to its first exit: at size 1, from -3 with
            // way 1, this axis gives 2.5 and 3.5. As distance begins at 0, a start inside meets at
            // 0, and a box behind fails because leaves is negative.
            distance = MathF.Max(distance, MathF.Min(a, b));
            leaves = MathF.Min(leaves, MathF.Max(a, b));
        }

        return distance <= leaves;
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Color.A <= 0)
            return;
        var place = Transform.LocalToWorld;
        foreach (var (normal, across, shade) in sides)
        {
            var up = Vector3.Cross(across, normal);
            var middle = Vector3.Transform(normal * Size / 2, place);
            if (!camera.SeesFront(middle, -Vector3.TransformNormal(normal, place)))
                continue;
            var worldAcross = Vector3.TransformNormal(across * Size, place);
            var worldUp = Vector3.TransformNormal(up * Size, place);
            var color = Color * new Color(shade, shade, shade);
            list.AddSprite(Sprite, middle - (worldAcross + worldUp) / 2, worldAcross, worldUp, color, Material, MaterialValues, IsSolidNow);
        }
    }
}
