using System.Numerics;

namespace Engine;

/// <summary>Shows a sprite over its rectangle, or a plain colour where it has none.</summary>
public class Picture : Graphic, ILayoutSize, ISpriteView
{
    private Sprite? sprite;
    private int changes;

    [Fill]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            changes++;
            if (IsDestroyed || ReferenceEquals(sprite, value))
                return;
            sprite = value;
            MarkLayout();
        }
    }

    /// <summary>What a control shows in the sprite's place because of its state.</summary>
    public Sprite? StateSprite { get; set; }

    /// <summary>How the sprite covers a rectangle of another size.</summary>
    [Fill]
    public PictureMode Mode { get; set; }

    /// <summary>Whether the sprite keeps the ratio of its sides and stands in the middle of the rectangle.</summary>
    [Fill]
    public bool KeepsRatio { get; set; }

    /// <summary>Along which way <see cref="FillAmount"/> shows a part of the picture.</summary>
    [Fill]
    public FillDirection FillDirection { get; set; }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    [Fill]
    public float FillAmount { get; set; } = 1;

    public float PreferredWidth => sprite?.Size.X ?? 0;

    public float PreferredHeight => sprite?.Size.Y ?? 0;

    /// <summary>
    /// Answers who takes a sprite that is on its way, and then shows the picture. It comes too late once the picture has got another one, or expects it, as in a
    /// row that is filled anew. Where there is none to be had, the picture stays as it is.
    /// </summary>
    public Action<Sprite?> Expect()
    {
        var expected = ++changes;
        return arrived =>
        {
            if (arrived is not null && expected == changes)
                (Sprite, Enabled) = (arrived, true);
        };
    }

    /// <summary>Takes the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (sprite is not null)
            Transform.SetSize(sprite.Size);
    }

    private Sprite? Shown => StateSprite ?? sprite;

    protected internal override void Draw(DrawList list, float opacity)
    {
        var color = ShownColor.WithAlpha(ShownColor.A * opacity);
        if (color.A <= 0 || FillAmount <= 0 || Shown is { IsDestroyed: true })
            return;
        var area = KeepsRatio && Shown is not null ? WithRatioOf(Shown.Size) : Transform.Rect;
        if (area.Width <= 0 || area.Height <= 0)
            return;
        var plane = new LocalPlane(Transform);
        var (upperLeft, lowerRight) = Shown?.Uv ?? (Vector2.Zero, Vector2.One);
        var uvMin = new Vector2(upperLeft.X, lowerRight.Y);
        var uvMax = new Vector2(lowerRight.X, upperLeft.Y);
        if (FillAmount < 1 && FillDirection >= FillDirection.Clockwise)
            AddFan(list, plane, area, uvMin, uvMax, color.ToBytes());
        else if (Shown is null || Mode == PictureMode.Whole || (Mode == PictureMode.Stretched && Shown.Border == Vector4.Zero))
            AddWhole(list, plane, area, uvMin, uvMax, color.ToBytes());
        else
            AddPieces(list, plane, area, uvMin, uvMax, color.ToBytes());
    }

    /// <summary>The largest part of the rectangle that has a ratio; what is left over is shared out by the pivot.</summary>
    private Rect WithRatioOf(Vector2 size)
    {
        var rect = Transform.Rect;
        if (size.X <= 0 || size.Y <= 0)
            return rect;
        var kept = size * Math.Min(rect.Width / size.X, rect.Height / size.Y);
        var min = rect.Min + (rect.Size - kept) * Transform.Pivot;
        return new Rect(min.X, min.Y, kept.X, kept.Y);
    }

    /// <summary>The part of the area that <see cref="FillAmount"/> leaves.</summary>
    private Rect Filled(Rect area)
    {
        if (FillAmount >= 1)
            return area;
        var width = area.Width * FillAmount;
        var height = area.Height * FillAmount;
        return FillDirection switch
        {
            FillDirection.FromLeft => area with { Width = width },
            FillDirection.FromRight => area with { X = area.Right - width, Width = width },
            FillDirection.FromBottom => area with { Height = height },
            FillDirection.FromTop => area with { Y = area.Top - height, Height = height },
            _ => area,
        };
    }

    private void AddWhole(DrawList list, in LocalPlane plane, Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var part = Filled(area);
        var uvPerUnit = (uvMax - uvMin) / area.Size;
        plane.Fill(list.AddQuads(1, Shown?.Texture, Material, MaterialValues), part, uvMin + (part.Min - area.Min) * uvPerUnit, uvMax + (part.Max - area.Max) * uvPerUnit, color);
    }

    private void AddPieces(DrawList list, in LocalPlane plane, Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var part = Filled(area);
        var border = Shown!.Border;
        var repeats = Mode == PictureMode.Tiled;
        var across = new PictureSide(area.X, area.Width, Shown.Size.X, (border.X, border.Z), (uvMin.X, uvMax.X), repeats);
        var upwards = new PictureSide(area.Y, area.Height, Shown.Size.Y, (border.Y, border.W), (uvMin.Y, uvMax.Y), repeats);
        for (var row = 0; row < upwards.Count; row++)
        {
            var y = upwards[row].Within(part.Y, part.Top);
            if (y.To <= y.From)
                continue;
            for (var column = 0; column < across.Count; column++)
            {
                var x = across[column].Within(part.X, part.Right);
                if (x.To <= x.From)
                    continue;
                var piece = new Rect(x.From, y.From, x.To - x.From, y.To - y.From);
                plane.Fill(list.AddQuads(1, Shown.Texture, Material, MaterialValues), piece, new Vector2(x.UvFrom, y.UvFrom), new Vector2(x.UvTo, y.UvTo), color);
            }
        }
    }

    /// <summary>Triangles around the middle, from the top up to the filled part of a turn; one ends at every corner.</summary>
    private void AddFan(DrawList list, in LocalPlane plane, Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        ReadOnlySpan<float> corners = [0.125f, 0.375f, 0.625f, 0.875f, 1];
        var from = 0f;
        foreach (var corner in corners)
        {
            var to = Math.Min(corner, FillAmount);
            var quad = list.AddQuads(1, Shown?.Texture, Material, MaterialValues);
            quad[0] = PointOf(new Vector2(0.5f), plane);
            quad[1] = PointOf(OnEdge(from), plane);
            quad[2] = quad[3] = PointOf(OnEdge(to), plane);
            if (corner >= FillAmount)
                return;
            from = corner;
        }

        Vertex PointOf(Vector2 place, in LocalPlane on)
        {
            var point = area.Min + area.Size * place;
            return new Vertex(on.At(point.X, point.Y), uvMin + (uvMax - uvMin) * place, color);
        }
    }

    /// <summary>The point of the unit square's edge at a part of a turn from the top.</summary>
    private Vector2 OnEdge(float turn)
    {
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        var reach = 0.5f / Math.Max(MathF.Abs(x), MathF.Abs(y));
        return new Vector2(0.5f + x * (FillDirection == FillDirection.Clockwise ? reach : -reach), 0.5f + y * reach);
    }
}
