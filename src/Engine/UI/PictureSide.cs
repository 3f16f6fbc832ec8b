namespace Engine;

/// <summary>
/// One side of a picture, cut into pieces: the border that keeps its width, what lies between, and the other border.
/// What lies between is one stretched piece or several of the sprite's own size.
/// </summary>
internal readonly struct PictureSide
{
    private readonly float start;
    private readonly float end;
    private readonly float uvStart;
    private readonly float uvEnd;
    private readonly float low;
    private readonly float high;
    private readonly float uvLow;
    private readonly float uvHigh;
    private readonly float tile;
    private readonly int tiles;

    /// <param name="start">Where the side begins.</param>
    /// <param name="length">Its length.</param>
    /// <param name="spriteLength">The sprite's length along it.</param>
    /// <param name="borders">The widths that are kept at the start and at the end.</param>
    /// <param name="uv">The texture's places at the start and at the end.</param>
    /// <param name="repeats">Whether what lies between the borders is repeated instead of stretched.</param>
    public PictureSide(float start, float length, float spriteLength, (float Low, float High) borders, (float Start, float End) uv, bool repeats)
    {
        this.start = start;
        end = start + length;
        (uvStart, uvEnd) = uv;
        var uvPerUnit = spriteLength > 0 ? (uvEnd - uvStart) / spriteLength : 0;
        uvLow = uvStart + borders.Low * uvPerUnit;
        uvHigh = uvEnd - borders.High * uvPerUnit;
        // Borders that find no room shrink together.
        var shrink = Math.Min(1, length / Math.Max(borders.Low + borders.High, 0.001f));
        low = start + borders.Low * shrink;
        high = end - borders.High * shrink;
        var between = spriteLength - borders.Low - borders.High;
        tile = repeats && between > 0 ? between : high - low;
        tiles = tile > 0 ? (int)MathF.Ceiling((high - low) / tile - 0.001f) : 0;
    }

    /// <summary>The number of pieces, empty borders included.</summary>
    public int Count => tiles + 2;

    public PicturePiece this[int index]
    {
        get
        {
            if (index == 0)
                return new PicturePiece(start, low, uvStart, uvLow);
            if (index == tiles + 1)
                return new PicturePiece(high, end, uvHigh, uvEnd);
            var from = low + (index - 1) * tile;
            return new PicturePiece(from, from + tile, uvLow, uvHigh).Within(low, high);
        }
    }
}
