using SkiaSharp;

namespace Content.Pictures.Places;

/// <summary>The grounds behind screens: folded paper in the dark, calm enough to write on.</summary>
internal static class Backgrounds
{
    public const int Width = 900;
    public const int Height = 1440;

    /// <summary>Of a mountain range in the menu.</summary>
    public const int RangeHeight = Height / 5;

    /// <summary>The moon's picture for the menu, with a rim for its smooth edge.</summary>
    public const int MoonSize = 152;

    /// <summary>Of the land beside the game in a wide window.</summary>
    public const int SidesWidth = 1600;
    public const int SidesHeight = 900;

    private const int Horizon = 980;
    private const int DiscRadius = 74;

    private static readonly SKColor[] menuSky = [SKColor.Parse("#0a1126"), SKColor.Parse("#22396b"), SKColor.Parse("#5c93a0")];
    private static readonly SKColor menuLight = SKColor.Parse("#ffe6b8");

    public static IReadOnlyDictionary<string, Action<SKCanvas>> All { get; } = new Dictionary<string, Action<SKCanvas>>
    {
        ["place/title"] = canvas => DrawLand(canvas, 1, [Palette.Night, Tint.Mix(Palette.Slate, Palette.Of(Element.Dark), 0.25f), Tint.Mix(Palette.Steel, Palette.Of(Element.Fire), 0.4f)], Palette.Gold, 0.62f, hasStars: true),
        ["place/home"] = canvas => DrawLand(canvas, 2, [Palette.Night, Palette.Slate, Tint.Mix(Palette.Steel, Palette.Jade, 0.35f)], Palette.Silver, 0.66f, hasStars: true),
        ["place/menu"] = canvas => DrawFolds(canvas, 3, Palette.Ink, Palette.Slate),
        ["place/story"] = canvas => DrawFolds(canvas, 5, Tint.Mix(Palette.Ink, Palette.Of(Element.Dark), 0.14f), Tint.Mix(Palette.Slate, Palette.Of(Element.Dark), 0.2f)),
        ["place/day"] = canvas => DrawLand(canvas, 6, [SKColor.Parse("#2c6d9c"), SKColor.Parse("#7fbfd6"), SKColor.Parse("#ffeec2")], SKColor.Parse("#fff6d8"), 0.6f, hasStars: false),
        ["place/dusk"] = canvas => DrawLand(canvas, 7, [SKColor.Parse("#2d2458"), SKColor.Parse("#a84f70"), SKColor.Parse("#ffb46b")], SKColor.Parse("#ffd79a"), 0.64f, hasStars: false),
        ["place/night"] = canvas => DrawLand(canvas, 8, [SKColor.Parse("#070b1c"), SKColor.Parse("#1c2a5c"), SKColor.Parse("#4a62a8")], SKColor.Parse("#cfdcff"), 0.3f, hasStars: true),
    };

    public static void DrawMenuSky(SKCanvas canvas) => DrawSky(canvas, new Random(21), menuSky, menuLight, 0.5f, hasStars: true);

    /// <summary>One of the ranges behind the menu, so that near mountains move before far ones: from its peaks down to where the next one hides it.</summary>
    public static void DrawMenuRange(SKCanvas canvas, int layer)
    {
        canvas.Translate(0, -Height / 2 - layer * 108);
        DrawRange(canvas, new Random(22 + layer), layer, menuSky, menuLight);
    }

    /// <summary>The menu's moon is no part of its sky: only the home screen has it.</summary>
    public static void DrawMoon(SKCanvas canvas) => DrawDisc(canvas, MoonSize / 2f, MoonSize / 2f, menuSky, menuLight);

    /// <summary>The land goes on beside the game: wide, dark and calm, and brightest where the game lies before it.</summary>
    public static void DrawSides(SKCanvas canvas)
    {
        var dice = new Random(2);
        SKColor[] sky = [Palette.Night, Palette.Slate, Tint.Mix(Palette.Steel, Palette.Jade, 0.35f)];
        canvas.Save();
        canvas.Translate(0, -330);
        canvas.Scale(SidesWidth / (float)Width, 0.95f);
        DrawSky(canvas, dice, sky, Palette.Silver, 0.66f, hasStars: false);
        for (var layer = 0; layer < 5; layer++)
            DrawRange(canvas, dice, layer, sky, Palette.Silver);
        canvas.Restore();
        for (var i = 0; i < 90; i++)
            canvas.Circle(dice.Next(SidesWidth), dice.NextSingle() * dice.NextSingle() * SidesHeight * 0.45f, 0.6f + dice.NextSingle(), Palette.Snow.Fade(0.2f + dice.NextSingle() * 0.5f));
        var dusk = Palette.Night.Fade(0.85f);
        using var shade = new SKPaint { Shader = SKShader.CreateLinearGradient(SKPoint.Empty, new(SidesWidth, 0), [dusk, Palette.Night.Fade(0.45f), dusk], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, SidesWidth, SidesHeight, shade);
    }

    /// <summary>Mountains under a sky.</summary>
    /// <param name="canvas">Where to draw.</param>
    /// <param name="seed">Settles the shapes.</param>
    /// <param name="sky">From the top down to the horizon.</param>
    /// <param name="light">Of the sun or moon.</param>
    /// <param name="lightHeight">Where it stands, as a part of the way from the top to the horizon.</param>
    /// <param name="hasStars">Whether it is dark enough for them.</param>
    private static void DrawLand(SKCanvas canvas, int seed, SKColor[] sky, SKColor light, float lightHeight, bool hasStars)
    {
        var dice = new Random(seed);
        DrawSky(canvas, dice, sky, light, lightHeight, hasStars);
        DrawDisc(canvas, Width / 2f, Horizon * lightHeight, sky, light);
        for (var layer = 0; layer < 5; layer++)
            DrawRange(canvas, dice, layer, sky, light);
    }

    private static void DrawSky(SKCanvas canvas, Random dice, SKColor[] sky, SKColor light, float lightHeight, bool hasStars)
    {
        DrawMesh(canvas, dice, 150, 0.035f, y => Along(sky, y / Horizon));
        if (hasStars)
        {
            for (var i = 0; i < 150; i++)
                canvas.Circle(dice.Next(Width), dice.NextSingle() * dice.NextSingle() * Horizon, 0.8f + dice.NextSingle() * 1.5f, Palette.Snow.Fade(0.15f + dice.NextSingle() * 0.55f));
        }

        canvas.Glow(Width / 2f, Horizon * lightHeight, 460, light.Fade(0.32f));
    }

    private static void DrawDisc(SKCanvas canvas, float x, float y, SKColor[] sky, SKColor light)
    {
        using var disc = new SKPaint { Shader = Drawing.Downwards(y - DiscRadius, y + DiscRadius, light.Lighter(0.3f), Tint.Mix(light, sky[2], 0.55f)), IsAntialias = true };
        canvas.DrawCircle(x, y, DiscRadius, disc);
    }

    /// <summary>One of five mountain ranges, the farthest first.</summary>
    private static void DrawRange(SKCanvas canvas, Random dice, int layer, SKColor[] sky, SKColor light)
    {
        var color = Tint.Mix(Tint.Mix(sky[2], sky[1], 0.6f), sky[0], 0.2f + layer / 4f * 0.7f);
        DrawRange(canvas, dice, Horizon - 90 + layer * 95, 150 - layer * 12, color, sky[1], light);
    }

    /// <summary>A mountain range: each peak has a side towards the light, which stands in the middle, and one in the shade.</summary>
    public static void DrawRange(SKCanvas canvas, Random dice, float foot, float height, SKColor color, SKColor sky, SKColor light)
    {
        var valley = new SKPoint(-120, foot);
        while (valley.X < Width + 60)
        {
            var peak = new SKPoint(valley.X + 60 + dice.Next(90), foot - height * (0.35f + dice.NextSingle() * 0.75f));
            var next = new SKPoint(peak.X + 60 + dice.Next(90), foot - dice.Next(30));
            var isLeft = peak.X < Width / 2f;
            var ridge = new SKPoint(peak.X + (isLeft ? -1 : 1) * (10 + dice.Next(30)), foot + 170);
            DrawSide(peak, valley, ridge, !isLeft);
            DrawSide(peak, next, ridge, isLeft);
            valley = next;
        }

        void DrawSide(SKPoint peak, SKPoint valley, SKPoint ridge, bool isLit)
        {
            using var side = Drawing.Polygon(peak, valley, new(valley.X, Height), new(ridge.X, Height), ridge);
            // Mist lies in the valleys, so that the next range stands out.
            var top = isLit ? Tint.Mix(color, light, 0.07f) : color;
            using var shader = Drawing.Downwards(peak.Y, foot + 110, top, Tint.Mix(color, Tint.Mix(sky, light, 0.25f), 0.42f));
            canvas.Fill(side, shader);
            canvas.Line(side, top.Fade(0.25f), 1);
        }
    }

    /// <summary>Nothing but large folds.</summary>
    public static void DrawFolds(SKCanvas canvas, int seed, SKColor edge, SKColor middle)
    {
        DrawMesh(canvas, new Random(seed), 210, 0.05f, y => Tint.Mix(middle, edge, MathF.Abs(y / Height - 0.4f) * 1.7f));
        using var shade = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(Width / 2f, Height * 0.38f), Height * 0.75f, [Palette.Night.WithAlpha(0), Palette.Night.Fade(0.65f)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Width, Height, shade);
    }

    /// <summary>Fills the picture with triangles that differ a little in light.</summary>
    public static void DrawMesh(SKCanvas canvas, Random dice, int cell, float contrast, Func<float, SKColor> colorAt)
    {
        var (columns, rows) = (Width / cell + 3, Height / cell + 3);
        var points = new SKPoint[columns, rows];
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
                points[column, row] = new SKPoint((column - 1 + dice.NextSingle() * 0.6f) * cell, (row - 1 + dice.NextSingle() * 0.6f) * cell);
        }

        for (var row = 0; row < rows - 1; row++)
        {
            for (var column = 0; column < columns - 1; column++)
            {
                var (a, b, c, d) = (points[column, row], points[column + 1, row], points[column, row + 1], points[column + 1, row + 1]);
                DrawTriangle(a, b, c);
                DrawTriangle(b, d, c);
            }
        }

        void DrawTriangle(SKPoint a, SKPoint b, SKPoint c)
        {
            using var triangle = Drawing.Polygon(a, b, c);
            var light = dice.NextSingle() * 2 - 1;
            var bounds = triangle.Bounds;
            using var shader = Drawing.Downwards(bounds.Top, bounds.Bottom, Shade(colorAt(bounds.Top), light), Shade(colorAt(bounds.Bottom), light));
            canvas.Fill(triangle, shader);
            canvas.Line(triangle, Shade(colorAt(bounds.MidY), light).Fade(0.5f), 1);
        }

        SKColor Shade(SKColor color, float light) => light > 0 ? color.Lighter(light * contrast) : color.Darker(-light * contrast * 2);
    }

    public static SKColor Along(SKColor[] colors, float way)
    {
        var place = Math.Clamp(way, 0, 1) * (colors.Length - 1);
        var index = Math.Min((int)place, colors.Length - 2);
        return Tint.Mix(colors[index], colors[index + 1], place - index);
    }
}
