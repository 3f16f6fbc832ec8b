using System.Numerics;

namespace Engine;

/// <summary>A band through many points that always faces the camera.</summary>
public sealed class Line3D : Drawn3D
{
    private static readonly Material plain = new("band", "band");

    /// <summary>The points, in world coordinates. Whoever changes them in place sees it in the next frame.</summary>
    [Fill]
    public Vector3[] Points { get; set; } = [];

    /// <summary>The picture, stretched from the first to the last point.</summary>
    [Fill]
    public Sprite? Sprite { get; set; }

    /// <summary>The width at the first point, in world units.</summary>
    [Fill]
    public float Width { get; set; } = 0.1f;

    /// <summary>The width at the last point; the same all along where none is given.</summary>
    [Fill]
    public float? EndWidth { get; set; }

    /// <summary>The tint at the last point; the same all along where none is given.</summary>
    [Fill]
    public Color? EndColor { get; set; }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Points.Length < 2)
            return;
        var (topLeft, bottomRight) = Sprite is null ? (Vector2.Zero, Vector2.One) : Sprite.Uv;
        var steps = Points.Length - 1;
        var quads = list.AddQuads(steps, Sprite?.Texture, Material ?? (Sprite is null ? plain : null), MaterialValues);
        var side = Vector3.Zero;
        for (var i = 0; i <= steps; i++)
        {
            var point = Points[i];
            var along = Points[Math.Min(i + 1, steps)] - Points[Math.Max(i - 1, 0)];
            var across = Vector3.Cross(camera.SightTo(point), along);
            if (across.LengthSquared() > 0)
                side = Vector3.Normalize(across);
            var t = (float)i / steps;
            var half = side * ((Width + ((EndWidth ?? Width) - Width) * t) / 2);
            var color = Color.Lerp(Color, EndColor ?? Color, t).ToBytes();
            var u = topLeft.X + (bottomRight.X - topLeft.X) * t;
            var below = new Vertex(point - half, new Vector2(u, bottomRight.Y), color);
            var above = new Vertex(point + half, new Vector2(u, topLeft.Y), color);
            if (i > 0)
            {
                quads[i * 4 - 2] = above;
                quads[i * 4 - 1] = below;
            }

            if (i < steps)
            {
                quads[i * 4] = below;
                quads[i * 4 + 1] = above;
            }
        }
    }
}
