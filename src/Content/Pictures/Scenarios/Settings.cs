using Content.Pictures.Cards;
using Content.Pictures.Places;
using SkiaSharp;
using static Content.Pictures.Places.Backgrounds;

namespace Content.Pictures.Scenarios;

/// <summary>The places in which scenarios play.</summary>
internal static class Settings
{
    private static readonly SKColor[] daySky = Sky("#2c6d9c", "#7fbfd6", "#ffeec2");
    private static readonly SKColor[] greySky = Sky("#565c70", "#a5a9b4", "#e6e2d8");
    private static readonly SKColor[] stormSky = Sky("#16303a", "#3f7a78", "#cfe6b8");
    private static readonly SKColor[] ashSky = Sky("#1a0a14", "#5c2226", "#d9743c");
    private static readonly SKColor[] iceSky = Sky("#0a1430", "#2c4f88", "#bfe0f5");
    private static readonly SKColor[] dawnSky = Sky("#4a56a0", "#f09a8c", "#fff0b8");

    private static readonly Dictionary<string, Action<SKCanvas>> all = new()
    {
        ["day"] = All["place/day"],
        ["dusk"] = All["place/dusk"],
        ["night"] = All["place/night"],
        ["library"] = DrawLibrary,
        ["flat"] = DrawFlatLand,
        ["bridge"] = canvas => DrawWith(canvas, 31, daySky, "bridge", Element.Light, 330),
        ["mill"] = canvas => DrawWith(canvas, 32, stormSky, "windmill", Element.Light),
        ["storm"] = canvas => DrawSheets(DrawWith(canvas, 33, stormSky), 70, 33),
        ["ashes"] = canvas => DrawWith(canvas, 34, ashSky),
        ["snow"] = canvas => DrawSheets(DrawWith(canvas, 35, iceSky), 160, 5),
        ["keep"] = canvas => DrawKeep(DrawWith(canvas, 36, iceSky)),
        ["hall"] = DrawHall,
        ["dawn"] = canvas => DrawSheets(DrawWith(canvas, 37, dawnSky), 110, 26),
    };

    public static IEnumerable<NamedPicture> Pictures => all.Select(place => NamedPicture.Photo($"Texture/Background/{place.Key}", Width, Height, place.Value));

    private static SKColor[] Sky(params string[] colors) => Array.ConvertAll(colors, SKColor.Parse);

    /// <summary>Mountains, and among them a building if one is named.</summary>
    private static SKCanvas DrawWith(SKCanvas canvas, int seed, SKColor[] sky, string? building = null, Element element = default, float top = 110)
    {
        var dice = new Random(seed);
        DrawMesh(canvas, dice, 150, 0.035f, y => Along(sky, y / 900));
        canvas.Glow(Width / 2f, 620, 520, sky[2].Fade(0.3f));
        for (var layer = 0; layer < 5; layer++)
        {
            if (layer == 2 && building is not null)
            {
                canvas.Save();
                canvas.Translate(Width / 2f - 275, top);
                canvas.Scale(1.1f);
                CardArt.DrawFigure(canvas, new Subject(seed, building, element, Rarity.R));
                canvas.Restore();
            }

            DrawRange(canvas, dice, 720 + layer * 130, 170 - layer * 12, Tint.Mix(Tint.Mix(sky[2], sky[1], 0.6f), sky[0], 0.2f + layer * 0.17f), sky[1], sky[2]);
        }

        return canvas;
    }

    /// <summary>Loose sheets in the air; small ones are snow.</summary>
    private static void DrawSheets(SKCanvas canvas, int count, float largest)
    {
        var dice = new Random(count);
        for (var i = 0; i < count; i++)
        {
            var size = largest * (0.3f + dice.NextSingle() * dice.NextSingle());
            canvas.Save();
            canvas.Translate(dice.Next(Width), dice.Next(Height));
            canvas.RotateDegrees(dice.Next(360));
            var paper = Palette.Snow.Fade(0.45f + size / largest * 0.4f);
            canvas.Facet(paper, new(-size, -size * 0.6f), new(size, -size * 0.7f), new(size * 0.9f, size * 0.6f));
            canvas.Facet(paper.Darker(0.15f), new(-size, -size * 0.6f), new(size * 0.9f, size * 0.6f), new(-size * 0.8f, size * 0.7f));
            canvas.Restore();
        }
    }

    /// <summary>A land that has lost its folds but for their traces.</summary>
    private static void DrawFlatLand(SKCanvas canvas)
    {
        const int Horizon = 640;
        var dice = new Random(30);
        DrawMesh(canvas, dice, 190, 0.02f, y => Along(greySky, y / Horizon));
        DrawRange(canvas, dice, Horizon, 46, greySky[1], greySky[1], greySky[2]);
        using var ground = new SKPaint { Shader = Drawing.Downwards(Horizon, Height, greySky[2], greySky[1], greySky[0]) };
        canvas.DrawRect(0, Horizon, Width, Height, ground);
        for (var i = -4; i <= 4; i++)
        {
            using var crease = Drawing.Polygon(new(Width / 2f + i * 60, Horizon + dice.Next(40, 260)), new(Width / 2f + i * 330, Height), new(Width / 2f + i * 330 + 26, Height));
            canvas.Fill(crease, greySky[0].Fade(0.25f));
        }
    }

    /// <summary>Three towers of stacked sheets.</summary>
    private static void DrawKeep(SKCanvas canvas)
    {
        var dice = new Random(38);
        foreach (var (x, top, half) in (ReadOnlySpan<(float, float, float)>)[(220, 440, 80), (680, 400, 80), (450, 130, 130)])
            DrawStack(canvas, dice, x, top, half, iceSky);
        DrawRange(canvas, dice, 1120, 130, Tint.Mix(iceSky[1], iceSky[0], 0.6f), iceSky[1], iceSky[2]);
    }

    private static void DrawHall(SKCanvas canvas)
    {
        var dice = new Random(39);
        DrawFolds(canvas, 39, iceSky[0], iceSky[1]);
        canvas.Glow(Width / 2f, 520, 480, iceSky[2].Fade(0.45f));
        SKColor[] dim = [iceSky[0], iceSky[0], iceSky[1]];
        foreach (var (x, half, colors) in (ReadOnlySpan<(float, float, SKColor[])>)[(250, 50, dim), (650, 50, dim), (70, 110, iceSky), (830, 110, iceSky)])
            DrawStack(canvas, dice, x, -20, half, colors);
    }

    private static void DrawStack(SKCanvas canvas, Random dice, float x, float top, float half, SKColor[] colors)
    {
        const int Thickness = 13;
        for (float y = Height; y > top; y -= Thickness)
        {
            var (middle, reach) = (x + dice.Next(-9, 10), half * (0.8f + (y - top) / Height * 0.5f));
            var paper = Tint.Mix(colors[2].Lighter(0.3f), colors[1], dice.NextSingle() * 0.25f + y / Height * 0.6f);
            canvas.Facet(paper, new(middle - reach, y - 8), new(middle, y), new(middle, y + Thickness), new(middle - reach, y + 4));
            canvas.Facet(Tint.Mix(paper, colors[0], 0.35f), new(middle, y), new(middle + reach, y - 8), new(middle + reach, y + 4), new(middle, y + Thickness));
        }
    }

    /// <summary>Shelves in a hollow tree, by lamplight.</summary>
    private static void DrawLibrary(SKCanvas canvas)
    {
        var dice = new Random(40);
        var wood = Tint.Mix(Palette.Bronze, Palette.Night, 0.6f);
        SKColor[] covers = [Palette.Jade, Palette.Gold, Palette.Bronze, Palette.Of(Element.Fire), Palette.Of(Element.Water), Palette.Silver];
        DrawFolds(canvas, 40, Palette.Night, wood);
        for (var shelf = 230; shelf < Height + 200; shelf += 210)
        {
            for (float x = 0, width; x < Width; x += width + (dice.Next(7) == 0 ? 50 : 3))
            {
                (width, var top) = (22 + dice.Next(26), shelf - 105 - dice.Next(60));
                var cover = Tint.Mix(covers[dice.Next(covers.Length)], wood, 0.62f);
                canvas.Facet(cover, new(x, top), new(x + width / 2, top + 5), new(x + width / 2, shelf), new(x, shelf));
                canvas.Facet(cover.Darker(0.25f), new(x + width / 2, top + 5), new(x + width, top), new(x + width, shelf), new(x + width / 2, shelf));
            }

            canvas.Facet(wood.Lighter(0.08f), new(0, shelf), new(Width, shelf), new(Width, shelf + 22), new(0, shelf + 22));
        }

        canvas.Glow(Width / 2f, 480, 560, Palette.Gold.Fade(0.3f));
        using var shade = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(Width / 2f, 560), 900, [Palette.Night.Fade(0.1f), Palette.Night.Fade(0.85f)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Width, Height, shade);
    }
}
