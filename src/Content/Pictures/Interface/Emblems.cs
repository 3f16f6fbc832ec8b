/*
 * Draws the signs for elements, rarities, life, ranks and digits, and lists them as recipes for
 * InterfaceAtlas. The names and counts come from enums and ranges, so the list grows with them,
 * and each lambda keeps the value it was made for until the atlas calls it. DrawElement takes a
 * place and a radius, so it can also draw into a larger picture; the other methods count on the
 * fixed size given in their recipe.
 */
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>The signs of elements, rarities and a shield's life.</summary>
internal static class Emblems
{
    private const int Size = 64;

    /// <summary>The grades of ranked battles, from the lowest.</summary>
    private static readonly SKColor[] grades = [Palette.Bronze, Palette.Silver, Palette.Gold, Palette.Jade.Lighter(0.35f), Palette.Of(Element.Water).Lighter(0.45f)];

    /// <summary>
    /// Life has a picture for each state from 0 to most, with most from 1 to 3: 2 + 3 + 4 = 9
    /// pictures, from life/0_1 to life/3_3. Ranks count from 1 to the length of grades, so another
    /// colour there adds another rank.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
    [
        .. Enum.GetValues<Element>().Where(element => element != Element.None)
            .Select(element => new SpriteRecipe("element/" + element.ToString().ToLowerInvariant(), Size, canvas => DrawElement(canvas, element, 32, 32, 31))),
        .. Enum.GetValues<Rarity>().Where(rarity => rarity != Rarity.None)
            .Select(rarity => new SpriteRecipe("rarity/" + rarity, 72, 48, default, canvas => DrawRarity(canvas, rarity))),
        .. from most in Enumerable.Range(1, 3) from left in Enumerable.Range(0, most + 1)
           select new SpriteRecipe($"life/{left}_{most}", 96, 36, default, canvas => DrawLife(canvas, left, most)),
        .. Enumerable.Range(1, grades.Length).Select(grade => new SpriteRecipe($"rank/{grade}", 112, canvas => DrawRank(canvas, grade))),
        new SpriteRecipe("rank/ribbon", 104, 24, default, DrawRibbon),
        .. Enumerable.Range(0, 10).Select(digit => new SpriteRecipe($"digit/{digit}", 24, 36, default, canvas => DrawDigit(canvas, digit))),
    ];

    /// <summary>
    /// The point x, y is the middle. The layers shrink with the radius: a dark disc, the coloured
    /// disc at 0.9 of it, then a thin ring. The element's name in lower case must be an icon, or
    /// Icons.Draw throws.
    /// </summary>
    public static void DrawElement(SKCanvas canvas, Element element, float x, float y, float radius)
    {
        var color = Palette.Of(element);
        canvas.Circle(x, y, radius, Palette.Night);
        using (var disc = new SKPaint { Shader = Drawing.Downwards(y - radius, y + radius, color.Lighter(0.15f), color.Darker(0.35f)), IsAntialias = true })
            canvas.DrawCircle(x, y, radius * 0.9f, disc);
        canvas.Circle(x, y, radius * 0.86f, color.Lighter(0.6f).Fade(0.8f), radius * 0.06f);
        // The icon is placed by its upper left corner, hence half its size is taken off: a radius
        // of 31 gives a size of 42.16 and a corner at 32 - 21.08 = 10.92.
        var size = radius * 1.36f;
        Icons.Draw(canvas, element.ToString().ToLowerInvariant(), x - size / 2, y - size / 2, size, SKColors.White);
    }

    private static void DrawRarity(SKCanvas canvas, Rarity rarity)
    {
        var color = Palette.Of(rarity);
        using var gem = Drawing.Polygon(new(12, 2), new(60, 2), new(71, 24), new(60, 46), new(12, 46), new(1, 24));
        // This comparison follows the order of the Rarity enum: LR and what ranks above it get the
        // gradient of many colours, lower ones a shade of their own.
        using var colors = rarity >= Rarity.LR
            ? SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(72, 48),
                [Palette.Of(Element.Fire), Palette.Gold, Palette.Jade, Palette.Of(Element.Water), Palette.Of(Element.Dark)], SKShaderTileMode.Clamp)
            : Drawing.Downwards(0, 48, color.Lighter(0.3f), color.Darker(0.25f));
        canvas.Fill(gem, colors);
        using var face = Drawing.Polygon(new(15, 7), new(57, 7), new(65, 24), new(57, 41), new(15, 41), new(7, 24));
        canvas.Fill(face, Palette.Night.Fade(0.72f));
        canvas.Line(gem, color.Lighter(0.5f), 1.5f);
        Letters.Draw(canvas, rarity.ToString(), 36, 24, 18, color.Lighter(0.35f), 3.4f);
    }

    /// <summary>A shield that gains leaves, metal and a crown with each grade.</summary>
    private static void DrawRank(SKCanvas canvas, int grade)
    {
        // Grades count from 1 and the array from 0, so a grade outside 1 to grades.Length throws
        // here.
        var color = grades[grade - 1];
        for (var side = -1; side <= 1; side += 2)
        {
            canvas.Save();
            // Mirrors around x = 56, the middle of the picture, so that the right half's
            // coordinates serve for both sides. Only the colours differ, which makes the left side
            // look shaded.
            canvas.Scale(side, 1, 56, 0);
            for (var leaf = 0; leaf < grade; leaf++)
            {
                // Each leaf sits 15 higher than the last, and the sine bends the row outwards and
                // back: x is about 90, 95, 96, 94 and 89 for five leaves. They are drawn before
                // the shield, which covers their inner ends.
                var y = 92 - leaf * 15;
                var x = 84 + MathF.Sin((leaf + 1) * 0.55f) * 12;
                using var shape = Drawing.Polygon(new(x - 8, y + 5), new(x + 1, y - 7), new(x + 13, y - 13), new(x + 8, y + 1));
                canvas.Fill(shape, side > 0 ? color.Lighter(0.2f) : color.Darker(0.15f));
            }

            using var half = Drawing.Polygon(new(56, 16), new(88, 26), new(88, 62), new(56, 100));
            canvas.Fill(half, side > 0 ? color : color.Darker(0.28f));
            using var inner = Drawing.Polygon(new(56, 26), new(80, 33), new(80, 58), new(56, 87));
            canvas.Fill(inner, side > 0 ? Palette.Steel : Palette.Slate);
            canvas.Restore();
        }

        // The crown spans both halves, so it is drawn once, after the mirroring is undone.
        if (grade >= 4)
        {
            using var crown = Drawing.Path("M40 18 L38 4 L48 10 L56 0 L64 10 L74 4 L72 18 Z");
            canvas.Fill(crown, Palette.Gold);
            canvas.Line(crown, Palette.Gold.Lighter(0.5f), 1.2f);
        }
    }

    /// <summary>For the name of a rank, whose colour it takes.</summary>
    private static void DrawRibbon(SKCanvas canvas)
    {
        using var ribbon = Drawing.Path("M1 1 H103 L97 12 L103 23 H1 L7 12 Z");
        canvas.Fill(ribbon, Palette.Slate);
        canvas.Line(ribbon, SKColors.White, 1.2f);
    }

    private static void DrawDigit(SKCanvas canvas, int digit)
    {
        var text = digit.ToString(System.Globalization.CultureInfo.InvariantCulture);
        // The same strokes in a heavier weight make the rim: (7.5 - 4) / 2 = 1.75 units of dark
        // remain on each side of the white.
        Letters.Draw(canvas, text, 12, 18, 24, Palette.Night, 7.5f);
        Letters.Draw(canvas, text, 12, 18, 24, SKColors.White, 4);
    }

    private static void DrawLife(SKCanvas canvas, int left, int most)
    {
        for (var i = 0; i < most; i++)
        {
            canvas.Save();
            // The gems stand 30 apart around the middle at 48: three have their centres at 18, 48
            // and 78, two at 33 and 63. The 15.4 is the heart's own middle, 12, times the scale of
            // about 1.283 set next.
            canvas.Translate(48 + (i - (most - 1) / 2f) * 30 - 15.4f, 0.5f);
            canvas.Scale(28 / 24f * 1.1f);
            using var heart = Drawing.Path("M12 3.5 L20.5 8 V16 L12 24 L3.5 16 V8 Z");

            // A dark rim keeps the gem apart from golden shields.
            canvas.Line(heart, Palette.Night, 5.5f);
            canvas.Fill(heart, Palette.Night);
            // Gems count from the left, so those from index left onwards stay dark and get a dull
            // outline.
            if (i < left)
            {
                using var colors = Drawing.Downwards(3, 24, Palette.Gold.Lighter(0.4f), Palette.Bronze);
                canvas.Fill(heart, colors);
                using var shine = Drawing.Path("M12 3.5 L20.5 8 L12 12 L3.5 8 Z");
                canvas.Fill(shine, SKColors.White.Fade(0.4f));
            }

            canvas.Line(heart, i < left ? Palette.Gold.Lighter(0.5f) : Palette.Haze, 1.6f);
            canvas.Restore();
        }
    }
}
