using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Which square cells of a picture show nothing at all, and which let nothing through.</summary>
internal sealed class Coverage
{
    private const int Cell = 8;

    /// <summary>How many pixels beside a place the smallest copy of a texture mixes into it.</summary>
    private const int Reach = 12;

    private readonly Vector2 size;
    private readonly int columns;
    private readonly int rows;
    private readonly Kind[] cells;

    /// <summary>Takes pixels as a <see cref="Texture"/> does.</summary>
    public Coverage(int width, int height, ReadOnlySpan<byte> bytes)
    {
        size = new Vector2(width, height);
        (columns, rows) = ((width + Cell - 1) / Cell, (height + Cell - 1) / Cell);
        cells = new Kind[columns * rows];
        cells.AsSpan().Fill(Kind.Empty | Kind.Opaque);
        var pixels = MemoryMarshal.Cast<byte, uint>(bytes);
        for (var y = 0; y < height; y++)
        {
            var row = cells.AsSpan(y / Cell * columns, columns);
            for (var column = 0; column < columns; column++)
            {
                if (row[column] == Kind.Mixed)
                    continue;
                var (any, all) = (0u, uint.MaxValue);
                foreach (var pixel in pixels.Slice(y * width + column * Cell, Math.Min(Cell, width - column * Cell)))
                    (any, all) = (any | pixel, all & pixel);
                row[column] &= any == 0 ? Kind.Empty : all >> 24 == byte.MaxValue ? Kind.Opaque : Kind.Mixed;
            }
        }
    }

    [Flags]
    public enum Kind : byte
    {
        Mixed = 0,
        Empty = 1,
        Opaque = 2,
    }

    /// <summary>What is true of all that lies between two texture coordinates.</summary>
    public Kind Between(Vector2 one, Vector2 other)
    {
        var last = new Vector2(columns - 1, rows - 1);
        var from = Vector2.Clamp((Vector2.Min(one, other) * size - new Vector2(Reach)) / Cell, Vector2.Zero, last);
        var to = Vector2.Clamp((Vector2.Max(one, other) * size + new Vector2(Reach)) / Cell, Vector2.Zero, last);
        var kind = Kind.Empty | Kind.Opaque;
        for (var y = (int)from.Y; y <= (int)to.Y && kind != Kind.Mixed; y++)
        {
            foreach (var cell in cells.AsSpan(y * columns + (int)from.X, (int)to.X - (int)from.X + 1))
                kind &= cell;
        }

        return kind;
    }
}
