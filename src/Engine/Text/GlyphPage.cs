/*
 * Packs rectangles into rows of a square texture. TryTake gives out a place in the first row that
 * suits, or opens a new row at filledHeight. Single places are not given back; Empty frees them
 * all at once, along with the keys.
 */
namespace Engine;

/// <summary>One texture of glyphs, filled in rows of similar height.</summary>
internal sealed class GlyphPage(string name)
{
    public const int Size = 1024;

    private readonly List<Row> rows = [];
    private int filledHeight;

    public Texture Texture { get; } = new(name, Size, Size);

    public List<GlyphAtlas.Key> Keys { get; } = [];

    /// <summary>The last frame that showed a glyph of this page.</summary>
    public long LastSeen { get; set; }

    public bool TryTake(int width, int height, out int x, out int y)
    {
        foreach (var row in rows)
        {
            // Keeps low glyphs out of much higher rows: a row of 24 takes a height of 20 (20 + 5 +
            // 2 = 27), but not 16 (16 + 4 + 2 = 22).
            if (row.Height < height || row.Height > height + height / 4 + 2 || row.FilledWidth + width > Size)
                continue;
            (x, y) = (row.FilledWidth, row.Y);
            row.FilledWidth += width;
            return true;
        }

        (x, y) = (0, filledHeight);
        if (filledHeight + height > Size || width > Size)
            return false;
        rows.Add(new Row { Y = filledHeight, Height = height, FilledWidth = width });
        filledHeight += height;
        return true;
    }

    public void Empty()
    {
        rows.Clear();
        Keys.Clear();
        filledHeight = 0;
    }

    private sealed class Row
    {
        public int Y;
        public int Height;
        public int FilledWidth;
    }
}
