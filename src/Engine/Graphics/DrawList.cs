using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, Vector2 Uv, uint Color);

/// <summary>One uninterrupted run of quads that a display draws in one go.</summary>
internal struct DrawBatch
{
    public int View;
    public Texture? Texture;
    public Material? Material;
    public MaterialValues? Values;
    public Rect? Clip;
    public int FirstQuad;
    public int QuadCount;
}

/// <summary>A camera's look at the scene; what is added afterwards is seen through it.</summary>
/// <param name="ViewProjection">From world coordinates to the display's, which go from -1 to 1.</param>
/// <param name="Viewport">The part of the window in pixels, y up.</param>
/// <param name="ClearColor">The colour that the viewport is filled with first.</param>
/// <param name="HasDepth">Whether nearer things hide farther ones; else later ones hide earlier ones.</param>
public readonly record struct DrawView(Matrix4x4 ViewProjection, Rect Viewport, Color? ClearColor, bool HasDepth);

/// <summary>
/// All that a frame shows, as quads in drawing order. Neighbours with the same texture, material and clip become one batch.
/// Its memory is used again in the next frame.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawView> views = [];
    private readonly List<DrawBatch> batches = [];
    private readonly Stack<Rect?> clips = new();
    private Vertex[] vertices = new Vertex[4096];
    private int quadCount;
    private Rect? clip;

    internal ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(batches);

    internal ReadOnlySpan<DrawView> Views => CollectionsMarshal.AsSpan(views);

    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, quadCount * 4);

    public int QuadCount => quadCount;

    public int BatchCount => batches.Count;

    public void Clear()
    {
        views.Clear();
        batches.Clear();
        clips.Clear();
        quadCount = 0;
        clip = null;
    }

    public void BeginView(in DrawView view) => views.Add(view);

    /// <summary>Shows only what lies in a window rectangle (pixels, y up), within the present clip.</summary>
    public void PushClip(Rect pixels)
    {
        clips.Push(clip);
        clip = clip is { } outer ? outer.Intersect(pixels) : pixels;
    }

    public void PopClip() => clip = clips.Pop();

    /// <summary>Adds quads and answers their vertices to fill in: for each the lower left, upper left, upper right, lower right corner, in world coordinates. The span holds until the next call.</summary>
    public Span<Vertex> AddQuads(int count, Texture? texture, Material? material = null, MaterialValues? values = null)
    {
        if (count == 0)
            return [];
        var first = quadCount;
        quadCount += count;
        if (quadCount * 4 > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, quadCount * 4));
        var last = CollectionsMarshal.AsSpan(batches);
        if (last.Length > 0 && Continues(last[^1], texture, material, values))
        {
            last[^1].QuadCount += count;
        }
        else
        {
            batches.Add(new DrawBatch
            {
                View = views.Count - 1,
                Texture = texture,
                Material = material,
                Values = values,
                Clip = clip,
                FirstQuad = first,
                QuadCount = count,
            });
        }

        return vertices.AsSpan(first * 4, count * 4);
    }

    private bool Continues(in DrawBatch batch, Texture? texture, Material? material, MaterialValues? values) =>
        batch.View == views.Count - 1 && ReferenceEquals(batch.Texture, texture) && ReferenceEquals(batch.Material, material)
        && ReferenceEquals(batch.Values, values) && batch.Clip == clip;
}
