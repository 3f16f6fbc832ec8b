using System.Numerics;

namespace Engine;

/// <summary>
/// A frame without what nobody would see. A processor that draws in place of a graphics card pays for every pixel of every layer, so the window is divided
/// into tiles, and a quad that faces the camera keeps only those where its picture shows something and no later one is opaque.
/// </summary>
internal sealed class VisibleParts
{
    private const int Tile = 24;

    private readonly DrawList parts = new();

    /// <summary>For each tile the last quad that fills it; earlier ones are hidden there.</summary>
    private int[] filledBy = [];

    private int columns;
    private int rows;

    /// <summary>The list holds until the next call.</summary>
    public DrawList Of(DrawList list, int width, int height)
    {
        (columns, rows) = ((width + Tile - 1) / Tile, (height + Tile - 1) / Tile);
        if (filledBy.Length != columns * rows)
            filledBy = new int[columns * rows];
        Array.Clear(filledBy);
        foreach (ref readonly var batch in list.Batches)
        {
            // Where depth decides, a later quad may lie behind an earlier one.
            if (batch.Material is null && (batch.Texture is null || batch.Texture.Coverage is not null && batch.Texture.IsOnDisplay) && !list.NeedsDepth(batch.View))
                MarkFilled(list, batch);
        }

        parts.Clear();
        foreach (ref readonly var view in list.Views)
            parts.BeginView(view with { HasDepth = list.NeedsDepth(parts.Views.Length) });
        foreach (ref readonly var batch in list.Batches)
        {
            for (var i = batch.FirstQuad; i < batch.FirstQuad + batch.QuadCount; i++)
            {
                var corners = list.Vertices.Slice(i * 4, 4);
                if (Facing.Of(corners, list.Views[batch.View], batch.Clip) is { } quad)
                    AddVisible(quad, i, batch);
                else
                    corners.CopyTo(parts.AddQuads(1, batch));
            }
        }

        return parts;
    }

    private void MarkFilled(DrawList list, in DrawBatch batch)
    {
        var viewport = list.Views[batch.View].Viewport;
        for (var i = batch.FirstQuad; i < batch.FirstQuad + batch.QuadCount; i++)
        {
            var corners = list.Vertices.Slice(i * 4, 4);
            if (corners[0].Color >> 24 != byte.MaxValue || Facing.Of(corners, list.Views[batch.View], batch.Clip) is not { } quad)
                continue;
            var (left, bottom, right, top) = TilesOf(quad.Shown);
            for (var y = bottom; y < top; y++)
            {
                for (var x = left; x < right; x++)
                {
                    var tile = Tiles(x, x + 1, y, y + 1).Intersect(viewport);
                    var isInside = tile.X + 0.4f >= quad.Shown.X && tile.Y + 0.4f >= quad.Shown.Y && tile.Right - 0.4f <= quad.Shown.Right && tile.Top - 0.4f <= quad.Shown.Top;
                    if (isInside && (batch.Texture is null || quad.Shows(batch.Texture.Coverage!, tile) == Coverage.Kind.Opaque))
                        filledBy[y * columns + x] = i;
                }
            }
        }
    }

    /// <summary>One quad for each run of visible tiles in a row; rows that are visible from end to end stay together.</summary>
    private void AddVisible(in Facing quad, int index, in DrawBatch batch)
    {
        // Other programs may draw where the picture is empty.
        var coverage = batch.Material is null or { Program: "additive" } ? batch.Texture?.Coverage : null;
        var (left, bottom, right, top) = TilesOf(quad.Shown);
        var wholeFrom = bottom;
        for (var y = bottom; y < top; y++)
        {
            var from = left;
            for (var x = left; x < right; x++)
            {
                if (filledBy[y * columns + x] <= index && (coverage is null || quad.Shows(coverage, Tiles(x, x + 1, y, y + 1)) != Coverage.Kind.Empty))
                    continue;
                Add(quad, Tiles(from, x, y, y + 1), batch);
                from = x + 1;
            }

            if (from == left)
                continue;
            Add(quad, Tiles(from, right, y, y + 1), batch);
            Add(quad, Tiles(left, right, wholeFrom, y), batch);
            wholeFrom = y + 1;
        }

        Add(quad, Tiles(left, right, wholeFrom, top), batch);
    }

    private void Add(in Facing quad, Rect tiles, in DrawBatch batch)
    {
        var part = tiles.Intersect(quad.Area);
        if (part.Width <= 0 || part.Height <= 0)
            return;
        var corners = parts.AddQuads(1, batch);
        corners[0] = quad.At(part.Min);
        corners[1] = quad.At(new Vector2(part.X, part.Top));
        corners[2] = quad.At(part.Max);
        corners[3] = quad.At(new Vector2(part.Right, part.Y));
    }

    private static Rect Tiles(int left, int right, int bottom, int top) => new(left * Tile, bottom * Tile, (right - left) * Tile, (top - bottom) * Tile);

    private (int Left, int Bottom, int Right, int Top) TilesOf(Rect area) =>
        ((int)(area.X / Tile), (int)(area.Y / Tile), Math.Min(columns, (int)MathF.Ceiling(area.Right / Tile)), Math.Min(rows, (int)MathF.Ceiling(area.Top / Tile)));

    /// <summary>A quad of one colour that is an upright rectangle in the window, so that any part of it is found by proportion.</summary>
    /// <param name="Area">In pixels.</param>
    /// <param name="Shown">What the window and the clip leave of it.</param>
    private readonly record struct Facing(Rect Area, Rect Shown, Vertex LowerLeft, Vertex UpperLeft, Vertex LowerRight)
    {
        /// <summary>Null for any other quad, and for one too small to be worth dividing.</summary>
        public static Facing? Of(ReadOnlySpan<Vertex> corners, in DrawView view, Rect? clip)
        {
            var (lowerLeft, upperRight) = (Project(corners[0], view), Project(corners[2], view));
            var area = new Rect(lowerLeft.X, lowerLeft.Y, upperRight.X - lowerLeft.X, upperRight.Y - lowerLeft.Y);
            if (!(area.Width >= Tile && area.Height >= Tile && lowerLeft.W > 0 && Math.Abs(lowerLeft.Z) < 1))
                return null;
            var isUpright = IsNear(Project(corners[1], view), lowerLeft with { Y = upperRight.Y }) && IsNear(Project(corners[3], view), lowerLeft with { X = upperRight.X })
                && Math.Abs(upperRight.W - lowerLeft.W) < 0.001f;
            var isEven = corners[1].Color == corners[0].Color && corners[2].Color == corners[0].Color && corners[3].Color == corners[0].Color
                && Vector2.Distance(corners[0].Uv + corners[2].Uv, corners[1].Uv + corners[3].Uv) < 1e-5f;
            return isUpright && isEven ? new Facing(area, area.Intersect(clip ?? view.Viewport).Intersect(view.Viewport), corners[0], corners[1], corners[3]) : null;
        }

        public Vertex At(Vector2 pixel)
        {
            var share = (pixel - Area.Min) / Area.Size;
            return new Vertex(
                LowerLeft.Position + (LowerRight.Position - LowerLeft.Position) * share.X + (UpperLeft.Position - LowerLeft.Position) * share.Y,
                LowerLeft.Uv + (LowerRight.Uv - LowerLeft.Uv) * share.X + (UpperLeft.Uv - LowerLeft.Uv) * share.Y,
                LowerLeft.Color);
        }

        public Coverage.Kind Shows(Coverage picture, Rect tile)
        {
            var part = tile.Intersect(Area);
            return picture.Between(At(part.Min).Uv, At(part.Max).Uv);
        }

        private static bool IsNear(Vector4 one, Vector4 other) => Math.Abs(one.X - other.X) < 0.01f && Math.Abs(one.Y - other.Y) < 0.01f && Math.Abs(one.W - other.W) < 0.001f;

        /// <summary>The pixel, the depth from -1 to 1, and the distance by which both were divided.</summary>
        private static Vector4 Project(in Vertex corner, in DrawView view)
        {
            var point = Vector4.Transform(corner.Position, view.ViewProjection);
            return new Vector4(view.Viewport.Center + new Vector2(point.X, point.Y) / point.W * view.Viewport.Size / 2, point.Z / point.W, point.W);
        }
    }
}
