using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Which square cells of a picture show next to nothing, and which let nothing through.</summary>
internal sealed class Coverage
{
    private const int Cell = 8;

    private readonly Vector2 size;
    private readonly int columns;
    private readonly int rows;
    private readonly Content[] cells;

    /// <summary>Takes pixels as a <see cref="Texture"/> does.</summary>
    public Coverage(int width, int height, ReadOnlySpan<byte> bytes)
    {
        size = new Vector2(width, height);
        (columns, rows) = ((width + Cell - 1) / Cell, (height + Cell - 1) / Cell);
        cells = new Content[columns * rows];
        cells.AsSpan().Fill(new Content(0, uint.MaxValue));
        var pixels = MemoryMarshal.Cast<byte, uint>(bytes);
        for (var y = 0; y < height; y++)
        {
            var row = cells.AsSpan(y / Cell * columns, columns);
            for (var column = 0; column < columns; column++)
            {
                var (any, all) = row[column];
                foreach (var pixel in pixels.Slice(y * width + column * Cell, Math.Min(Cell, width - column * Cell)))
                    (any, all) = (any | pixel, all & pixel);
                row[column] = new Content(any, all);
            }
        }
    }

    /// <summary>Whether all that lies between two texture coordinates is opaque.</summary>
    /// <param name="from">A texture coordinate.</param>
    /// <param name="to">Another.</param>
    /// <param name="texelsPerPixel">How much smaller the picture is shown than it is.</param>
    public bool IsOpaque(Vector2 from, Vector2 to, float texelsPerPixel)
    {
        var (left, top, right, bottom) = Cells(from, to, texelsPerPixel);
        for (var y = top; y <= bottom; y++)
        {
            for (var x = left; x <= right; x++)
            {
                if (cells[y * columns + x].All >> 24 != byte.MaxValue)
                    return false;
            }
        }

        return true;
    }

    /// <summary>Whether a colour or the opacity there may come up to a value between 0 and 1.</summary>
    public bool Reaches(float value, Vector2 from, Vector2 to, float texelsPerPixel)
    {
        var (left, top, right, bottom) = Cells(from, to, texelsPerPixel);
        for (var y = top; y <= bottom; y++)
        {
            for (var x = left; x <= right; x++)
            {
                var any = cells[y * columns + x].Any;
                if ((byte)(any | any >> 8 | any >> 16 | any >> 24) >= value * byte.MaxValue)
                    return true;
            }
        }

        return false;
    }

    /// <summary>A smaller copy mixes more pixels beside a place into it.</summary>
    private (int Left, int Top, int Right, int Bottom) Cells(Vector2 from, Vector2 to, float texelsPerPixel)
    {
        var reach = new Vector2(Math.Clamp(3 * texelsPerPixel, 1, 12));
        var last = new Vector2(columns - 1, rows - 1);
        var first = Vector2.Clamp((Vector2.Min(from, to) * size - reach) / Cell, Vector2.Zero, last);
        var end = Vector2.Clamp((Vector2.Max(from, to) * size + reach) / Cell, Vector2.Zero, last);
        return ((int)first.X, (int)first.Y, (int)end.X, (int)end.Y);
    }

    /// <summary>The bits that any pixel of a cell has, and those that all have.</summary>
    private readonly record struct Content(uint Any, uint All);
}
