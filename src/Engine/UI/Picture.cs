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

    /// <summary>Whether the sprite is repeated in its own size instead of stretched. A border keeps its widths either way.</summary>
    [Fill]
    public bool IsTiled { get; set; }

    /// <summary>Whether the sprite keeps the ratio of its sides and stands in the middle of the rectangle.</summary>
    [Fill]
    public bool KeepsRatio { get; set; }

    /// <summary>The part that is shown, from 0 to 1, beginning at the left.</summary>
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

    protected internal override void Draw(DrawList list, float opacity)
    {
        var color = ShownColor.WithAlpha(ShownColor.A * opacity);
        if (color.A <= 0 || FillAmount <= 0 || sprite is { IsDestroyed: true })
            return;
        var area = KeepsRatio && sprite is not null ? WithRatioOf(sprite.Size) : Transform.Rect;
        if (area.Width <= 0 || area.Height <= 0)
            return;
        var plane = new LocalPlane(Transform);
        var (upperLeft, lowerRight) = sprite?.Uv ?? (Vector2.Zero, Vector2.One);
        var uvMin = new Vector2(upperLeft.X, lowerRight.Y);
        var uvMax = new Vector2(lowerRight.X, upperLeft.Y);
        if (sprite is null || (!IsTiled && sprite.Border == Vector4.Zero))
            AddWhole(list, plane, area, uvMin, uvMax, color.ToBytes());
        else
            AddPieces(list, plane, area, uvMin, uvMax, color.ToBytes());
    }

    /// <summary>The largest part of the rectangle that has a ratio; what is left over is shared out by the pivot.</summary>
    private Rect WithRatioOf(Vector2 size)
    {
        var rect = Transform.Rect;
        var kept = size * Math.Min(rect.Width / size.X, rect.Height / size.Y);
        var min = rect.Min + (rect.Size - kept) * Transform.Pivot;
        return new Rect(min.X, min.Y, kept.X, kept.Y);
    }

    private void AddWhole(DrawList list, in LocalPlane plane, Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var amount = Math.Min(FillAmount, 1);
        var part = area with { Width = area.Width * amount };
        plane.Fill(list.AddQuads(1, sprite?.Texture, Material, MaterialValues), part, uvMin, uvMax with { X = uvMin.X + (uvMax.X - uvMin.X) * amount }, color);
    }

    private void AddPieces(DrawList list, in LocalPlane plane, Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var border = sprite!.Border;
        var across = new PictureSide(area.X, area.Width, sprite.Size.X, (border.X, border.Z), (uvMin.X, uvMax.X), IsTiled);
        var upwards = new PictureSide(area.Y, area.Height, sprite.Size.Y, (border.Y, border.W), (uvMin.Y, uvMax.Y), IsTiled);
        var end = area.X + area.Width * FillAmount;
        for (var row = 0; row < upwards.Count; row++)
        {
            var y = upwards[row];
            if (y.To <= y.From)
                continue;
            for (var column = 0; column < across.Count; column++)
            {
                var x = across[column].Within(area.X, end);
                if (x.To <= x.From)
                    continue;
                var piece = new Rect(x.From, y.From, x.To - x.From, y.To - y.From);
                plane.Fill(list.AddQuads(1, sprite.Texture, Material, MaterialValues), piece, new Vector2(x.UvFrom, y.UvFrom), new Vector2(x.UvTo, y.UvTo), color);
            }
        }
    }
}
