using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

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

    internal ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(batches);

    internal ReadOnlySpan<DrawView> Views => CollectionsMarshal.AsSpan(views);

    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, quadCount * 4);

    /// <summary>The part of the window to which the next quads are cut; null for all.</summary>
    public Rect? Clip { get; private set; }

    public int QuadCount => quadCount;

    public int BatchCount => batches.Count;

    public void Clear()
    {
        views.Clear();
        batches.Clear();
        clips.Clear();
        quadCount = 0;
        Clip = null;
    }

    public void BeginView(in DrawView view) => views.Add(view);

    /// <summary>Shows only what lies in a window rectangle (pixels, y up), within the present clip.</summary>
    public void PushClip(Rect pixels)
    {
        clips.Push(Clip);
        Clip = Clip is { } outer ? outer.Intersect(pixels) : pixels;
    }

    public void PopClip() => Clip = clips.Pop();

    /// <summary>Adds quads and answers their vertices to fill in: for each the lower left, upper left, upper right, lower right corner, in world coordinates. The span holds until the next call.</summary>
    /// <param name="count">How many quads.</param>
    /// <param name="texture">The picture; null for a plain colour.</param>
    /// <param name="material">The way of drawing; null for the default look.</param>
    /// <param name="values">Values that go before the material's.</param>
    /// <param name="isSolid">Whether they hide what lies behind them in a view with depth, even if that is drawn later. Half transparent parts then count as there or not.</param>
    public Span<Vertex> AddQuads(int count, Texture? texture, Material? material = null, MaterialValues? values = null, bool isSolid = false) =>
        AddQuads(count, new DrawBatch { View = views.Count - 1, Texture = material?.Picture ?? texture, Material = material, Values = values, Clip = Clip, IsSolid = isSolid });

    /// <summary>Adds a sprite that fills a flat four-sided area in the world, or a plain one, and answers its vertices for changes.</summary>
    /// <param name="sprite">The picture.</param>
    /// <param name="corner">The lower left corner.</param>
    /// <param name="across">The way from there to the lower right corner.</param>
    /// <param name="up">The way from there to the upper left corner.</param>
    /// <param name="color">The tint.</param>
    /// <param name="material">As for <see cref="AddQuads"/>.</param>
    /// <param name="values">As for <see cref="AddQuads"/>.</param>
    /// <param name="isSolid">As for <see cref="AddQuads"/>.</param>
    public Span<Vertex> AddSprite(Sprite? sprite, Vector3 corner, Vector3 across, Vector3 up, Color color, Material? material = null, MaterialValues? values = null, bool isSolid = false)
    {
        var (topLeft, bottomRight) = sprite is null ? (Vector2.Zero, Vector2.One) : sprite.Uv;
        var bytes = color.ToBytes();
        var quad = AddQuads(1, sprite?.Texture, material, values, isSolid);
        quad[0] = new Vertex(corner, new Vector2(topLeft.X, bottomRight.Y), bytes);
        quad[1] = new Vertex(corner + up, topLeft, bytes);
        quad[2] = new Vertex(corner + up + across, new Vector2(bottomRight.X, topLeft.Y), bytes);
        quad[3] = new Vertex(corner + across, bottomRight, bytes);
        return quad;
    }

    /// <summary>Draws once more what the window shows so far.</summary>
    internal void AddWindow(Camera camera, Material material)
    {
        var quad = AddQuads(1, new DrawBatch { View = views.Count - 1, Material = material, ShowsWindow = true });
        for (var i = 0; i < 4; i++)
        {
            var uv = new Vector2(i / 2, i is 1 or 2 ? 1 : 0);
            var place = camera.ScreenToWorld(new Vector3(uv.X * Display.Current.Width, uv.Y * Display.Current.Height, Camera.Near * 1.01f));
            quad[i] = new Vertex(place, uv, Color.White.ToBytes());
        }
    }

    /// <summary>Adds quads that are drawn as those of a batch.</summary>
    internal Span<Vertex> AddQuads(int count, DrawBatch like)
    {
        if (count == 0)
            return [];
        (like.FirstQuad, like.QuadCount) = (quadCount, count);
        quadCount += count;
        if (quadCount * 4 > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, quadCount * 4));
        var last = CollectionsMarshal.AsSpan(batches);
        if (last.Length > 0 && like.Continues(last[^1]))
            last[^1].QuadCount += count;
        else
            batches.Add(like);
        return vertices.AsSpan(like.FirstQuad * 4, count * 4);
    }

    /// <summary>Whether something solid stands in a view with depth; without it the order alone decides.</summary>
    internal bool NeedsDepth(int view)
    {
        if (!views[view].HasDepth)
            return false;
        foreach (ref readonly var batch in Batches)
        {
            if (batch.View == view && batch.IsSolid)
                return true;
        }

        return false;
    }
}
