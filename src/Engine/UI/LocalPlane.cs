using System.Numerics;

namespace Engine;

/// <summary>Turns flat points of an object into world points, faster than the whole matrix does.</summary>
internal readonly struct LocalPlane(Transform transform)
{
    private readonly Vector3 origin = transform.LocalToWorld.Translation;
    private readonly Vector3 right = new(transform.LocalToWorld.M11, transform.LocalToWorld.M12, transform.LocalToWorld.M13);
    private readonly Vector3 up = new(transform.LocalToWorld.M21, transform.LocalToWorld.M22, transform.LocalToWorld.M23);

    public Vector3 At(float x, float y) => origin + right * x + up * y;

    /// <summary>Fills a quad's four vertices with an upright rectangle.</summary>
    /// <param name="quad">The vertices, as <see cref="DrawList.AddQuads"/> answers them.</param>
    /// <param name="area">The rectangle in the object's coordinates.</param>
    /// <param name="uvMin">The texture's place at the lower left corner.</param>
    /// <param name="uvMax">The texture's place at the upper right corner.</param>
    /// <param name="color">The tint.</param>
    public void Fill(Span<Vertex> quad, Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var lowerLeft = At(area.X, area.Y);
        var across = right * area.Width;
        var upwards = up * area.Height;
        quad[0] = new Vertex(lowerLeft, uvMin, color);
        quad[1] = new Vertex(lowerLeft + upwards, new Vector2(uvMin.X, uvMax.Y), color);
        quad[2] = new Vertex(lowerLeft + upwards + across, uvMax, color);
        quad[3] = new Vertex(lowerLeft + across, new Vector2(uvMax.X, uvMin.Y), color);
    }
}
