using System.Numerics;

namespace Engine;

/// <summary>
/// A frame without what nobody would see. A processor that draws in place of a graphics card pays for every pixel of every layer, so the window is divided
/// into tiles, and a quad that faces the camera keeps only those where its picture shows something and no later one is opaque.
/// Pictures that are shown in their own size need no mixing with smaller copies, which takes long as well.
/// </summary>
internal sealed class VisibleParts
{
    private const int Tile = 20;

    /// <summary>A pixel counts as filled if its middle is.</summary>
    private const float Slack = 0.4f;

    private readonly DrawList parts = new();

    /// <summary>The runs of visible tiles in a row, and the parts that earlier rows began.</summary>
    private readonly List<(int From, int To)> runs = [];
    private readonly List<(int From, int To, int Bottom)> begun = [];

    private Facing?[] quads = [];

    /// <summary>Where tiles begin, and the last one ends.</summary>
    private int[] columns = [];
    private int[] rows = [];

    /// <summary>For each tile the last quad that fills it; earlier ones are hidden there.</summary>
    private int[] filledBy = [];

    /// <summary>The list holds until the next call.</summary>
    public DrawList Of(DrawList list, int width, int height)
    {
        FindFacing(list);
        Divide(ref columns, width);
        Divide(ref rows, height);
        foreach (ref readonly var quad in quads.AsSpan(0, list.QuadCount))
        {
            if (quad is { MayFill: true, Shown: { Width: >= 4 * Tile, Height: >= 4 * Tile } shown })
                MoveLines(shown);
        }

        MarkFilled(list.QuadCount);
        parts.Clear();
        foreach (ref readonly var view in list.Views)
            parts.BeginView(view with { HasDepth = list.NeedsDepth(parts.Views.Length) });
        foreach (ref readonly var batch in list.Batches)
        {
            for (var i = batch.FirstQuad; i < batch.FirstQuad + batch.QuadCount; i++)
            {
                var look = batch with { Shrinking = quads[i]?.Shrinking ?? Shrinking.Smooth };
                if (quads[i] is { Area: { Width: >= Tile, Height: >= Tile } } quad)
                    AddVisible(quad, i, look);
                else
                    list.Vertices.Slice(i * 4, 4).CopyTo(parts.AddQuads(1, look));
            }
        }

        return parts;
    }

    private void FindFacing(DrawList list)
    {
        if (quads.Length < list.QuadCount)
            quads = new Facing?[list.QuadCount * 2];

        // Those of a fuller frame would keep what is known of pictures that are gone.
        quads.AsSpan(list.QuadCount).Clear();
        foreach (ref readonly var batch in list.Batches)
        {
            // Where depth decides, a later quad may lie behind an earlier one.
            var mayFill = batch.Material is null && (batch.Texture is null || batch.Texture.Coverage is not null && batch.Texture.IsOnDisplay) && !list.NeedsDepth(batch.View);
            for (var i = batch.FirstQuad; i < batch.FirstQuad + batch.QuadCount; i++)
                quads[i] = Facing.Of(list.Vertices.Slice(i * 4, 4), list.Views[batch.View], batch, mayFill);
        }
    }

    private static void Divide(ref int[] lines, int length)
    {
        var count = (length + Tile - 1) / Tile;
        if (lines.Length != count + 1)
            lines = new int[count + 1];
        for (var i = 0; i < count; i++)
            lines[i] = i * Tile;
        lines[count] = length;
    }

    /// <summary>Lets tiles end where something large does: what that hides is then hidden up to its edge.</summary>
    private void MoveLines(Rect area)
    {
        Move(columns, MathF.Ceiling(area.X - Slack));
        Move(columns, MathF.Floor(area.Right + Slack));
        Move(rows, MathF.Ceiling(area.Y - Slack));
        Move(rows, MathF.Floor(area.Top + Slack));

        static void Move(int[] lines, float edge)
        {
            var nearest = ((int)edge + Tile / 2) / Tile;
            if (nearest > 0 && nearest < lines.Length - 1 && lines[nearest] == nearest * Tile)
                lines[nearest] = (int)edge;
        }
    }

    private void MarkFilled(int count)
    {
        if (filledBy.Length != columns.Length * rows.Length)
            filledBy = new int[columns.Length * rows.Length];
        Array.Clear(filledBy);
        for (var i = 0; i < count; i++)
        {
            if (quads[i] is not { MayFill: true } quad)
                continue;
            var (left, bottom, right, top) = TilesOf(quad.Shown);
            for (var y = bottom; y < top; y++)
            {
                for (var x = left; x < right; x++)
                {
                    if (quad.Fills(Tiles(x, x + 1, y, y + 1)))
                        filledBy[y * columns.Length + x] = i;
                }
            }
        }
    }

    /// <summary>One quad for each run of visible tiles, over all rows that have it in common.</summary>
    private void AddVisible(in Facing quad, int index, in DrawBatch look)
    {
        var (left, bottom, right, top) = TilesOf(quad.Shown);
        for (var y = bottom; y <= top; y++)
        {
            runs.Clear();
            for (var x = left; x < right && y < top; x++)
            {
                if (filledBy[y * columns.Length + x] > index || !quad.Shows(Tiles(x, x + 1, y, y + 1)))
                    continue;
                if (runs.Count > 0 && runs[^1].To == x)
                    runs[^1] = (runs[^1].From, x + 1);
                else
                    runs.Add((x, x + 1));
            }

            for (var i = begun.Count - 1; i >= 0; i--)
            {
                var (from, to, first) = begun[i];
                if (runs.Remove((from, to)))
                    continue;
                Add(quad, Tiles(from, to, first, y), look);
                begun.RemoveAt(i);
            }

            foreach (var (from, to) in runs)
                begun.Add((from, to, y));
        }
    }

    private void Add(in Facing quad, Rect tiles, in DrawBatch look)
    {
        var part = tiles.Intersect(quad.Area);
        if (part.Width <= 0 || part.Height <= 0)
            return;
        var corners = parts.AddQuads(1, look);
        corners[0] = quad.At(part.Min);
        corners[1] = quad.At(new Vector2(part.X, part.Top));
        corners[2] = quad.At(part.Max);
        corners[3] = quad.At(new Vector2(part.Right, part.Y));
    }

    private Rect Tiles(int left, int right, int bottom, int top) => new(columns[left], rows[bottom], columns[right] - columns[left], rows[top] - rows[bottom]);

    private (int Left, int Bottom, int Right, int Top) TilesOf(Rect area)
    {
        return (At(columns, area.X), At(rows, area.Y), At(columns, MathF.Ceiling(area.Right) - 1) + 1, At(rows, MathF.Ceiling(area.Top) - 1) + 1);

        static int At(int[] lines, float place)
        {
            var even = Math.Clamp((int)place / Tile, 0, lines.Length - 2);
            return place < lines[even] ? Math.Max(even - 1, 0) : place >= lines[even + 1] ? Math.Min(even + 1, lines.Length - 2) : even;
        }
    }

    /// <summary>A quad of one colour that is an upright rectangle in the window, so that any part of it is found by proportion.</summary>
    /// <param name="Area">In pixels.</param>
    /// <param name="Shown">What the window and the clip leave of it.</param>
    /// <param name="Picture">What is known of its picture.</param>
    /// <param name="TexelsPerPixel">How much smaller the picture is shown than it is.</param>
    /// <param name="MayFill">Whether it hides what lies under its opaque parts.</param>
    /// <param name="IsGlow">Whether it is a soft round light.</param>
    private readonly record struct Facing(
        Rect Area, Rect Shown, Vertex LowerLeft, Vertex UpperLeft, Vertex LowerRight, Coverage? Picture, float TexelsPerPixel, bool MayFill, bool IsGlow)
    {
        /// <summary>Null for any other quad.</summary>
        public static Facing? Of(ReadOnlySpan<Vertex> corners, in DrawView view, in DrawBatch look, bool mayFill)
        {
            var (lowerLeft, upperRight) = (Project(corners[0], view), Project(corners[2], view));
            var area = new Rect(lowerLeft.X, lowerLeft.Y, upperRight.X - lowerLeft.X, upperRight.Y - lowerLeft.Y);
            if (!(area.Width > 0 && area.Height > 0 && lowerLeft.W > 0 && Math.Abs(lowerLeft.Z) < 1))
                return null;
            var isUpright = IsNear(Project(corners[1], view), lowerLeft with { Y = upperRight.Y }) && IsNear(Project(corners[3], view), lowerLeft with { X = upperRight.X })
                && Math.Abs(upperRight.W - lowerLeft.W) < 0.001f;
            var isEven = corners[1].Color == corners[0].Color && corners[2].Color == corners[0].Color && corners[3].Color == corners[0].Color
                && Vector2.Distance(corners[0].Uv + corners[2].Uv, corners[1].Uv + corners[3].Uv) < 1e-5f;
            if (!isUpright || !isEven)
                return null;

            var texels = look.Texture is { } texture ? Vector2.Abs(corners[2].Uv - corners[0].Uv) * new Vector2(texture.Width, texture.Height) / area.Size : Vector2.Zero;
            // Other programs may draw where the picture is empty.
            var picture = look.Material is null or { Program: "additive" } ? look.Texture?.Coverage : null;
            return new Facing(
                area, area.Intersect(look.Clip ?? view.Viewport).Intersect(view.Viewport), corners[0], corners[1], corners[3],
                picture, Math.Max(texels.X, texels.Y), mayFill && corners[0].Color >> 24 == byte.MaxValue, look.Material is { Program: "glow" });
        }

        public Shrinking Shrinking => TexelsPerPixel < 1.01f ? Shrinking.None : Math.Abs(TexelsPerPixel - 2) < 0.02f ? Shrinking.ToCopy : Shrinking.Smooth;

        public Vertex At(Vector2 pixel)
        {
            var share = (pixel - Area.Min) / Area.Size;
            return new Vertex(LowerLeft.Position + (LowerRight.Position - LowerLeft.Position) * share.X + (UpperLeft.Position - LowerLeft.Position) * share.Y, UvAt(share), LowerLeft.Color);
        }

        /// <summary>Whether nothing shines through a tile.</summary>
        public bool Fills(Rect tile)
        {
            if (tile.X + Slack < Shown.X || tile.Y + Slack < Shown.Y || tile.Right - Slack > Shown.Right || tile.Top - Slack > Shown.Top)
                return false;
            var (from, to) = UvOf(tile);
            return Picture?.IsOpaque(from, to, TexelsPerPixel) != false;
        }

        /// <summary>Whether a tile would look different without the quad, by as little as one step of a colour.</summary>
        public bool Shows(Rect tile)
        {
            if (Picture is null && !IsGlow)
                return true;
            var (from, to) = UvOf(tile);
            var faintest = 0.5f / (LowerLeft.Color >> 24);
            if (Picture is not null)
                return Picture.Reaches(faintest, from, to, TexelsPerPixel);
            var middle = new Vector2(0.5f);
            var light = 1 - 2 * Vector2.Distance(middle, Vector2.Clamp(middle, Vector2.Min(from, to), Vector2.Max(from, to)));
            return light > 0 && light * light >= faintest;
        }

        private (Vector2 From, Vector2 To) UvOf(Rect tile)
        {
            var part = tile.Intersect(Area);
            return (UvAt((part.Min - Area.Min) / Area.Size), UvAt((part.Max - Area.Min) / Area.Size));
        }

        private Vector2 UvAt(Vector2 share) => LowerLeft.Uv + (LowerRight.Uv - LowerLeft.Uv) * share.X + (UpperLeft.Uv - LowerLeft.Uv) * share.Y;

        private static bool IsNear(Vector4 one, Vector4 other) => Math.Abs(one.X - other.X) < 0.01f && Math.Abs(one.Y - other.Y) < 0.01f && Math.Abs(one.W - other.W) < 0.001f;

        /// <summary>The pixel, the depth from -1 to 1, and the distance by which both were divided.</summary>
        private static Vector4 Project(in Vertex corner, in DrawView view)
        {
            var point = Vector4.Transform(corner.Position, view.ViewProjection);
            return new Vector4(view.Viewport.Center + new Vector2(point.X, point.Y) / point.W * view.Viewport.Size / 2, point.Z / point.W, point.W);
        }
    }
}
