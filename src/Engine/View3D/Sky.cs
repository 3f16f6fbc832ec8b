using System.Numerics;

namespace Engine;

/// <summary>What stands behind everything and fills the window: a picture, cut to fit, or a plain colour.</summary>
public sealed class Sky : Drawn3D
{
    public Sky()
    {
        DrawOrder = int.MinValue;
    }

    [Fill]
    public Sprite? Sprite { get; set; }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        var window = new Vector2(Display.Current.Width, Display.Current.Height);
        var distance = Camera.Far * 0.99f;
        var corner = camera.ScreenToWorld(new Vector3(0, 0, distance));
        var right = camera.ScreenToWorld(new Vector3(window.X, 0, distance));
        var top = camera.ScreenToWorld(new Vector3(0, window.Y, distance));
        var quad = list.AddSprite(Sprite, corner, right - corner, top - corner, Color, Material, MaterialValues);
        if (Sprite is not null)
            CutToFit(quad, window.X / window.Y * Sprite.Size.Y / Sprite.Size.X);
    }

    /// <summary>Leaves out what a picture of other proportions has too much, evenly on both sides.</summary>
    private static void CutToFit(Span<Vertex> quad, float widthRatio)
    {
        var shown = new Vector2(MathF.Min(1, widthRatio), MathF.Min(1, 1 / widthRatio));
        var middle = (quad[0].Uv + quad[2].Uv) / 2;
        foreach (ref var vertex in quad)
            vertex.Uv = middle + (vertex.Uv - middle) * shown;
    }
}
