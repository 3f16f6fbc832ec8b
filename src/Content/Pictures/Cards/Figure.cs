using System.Globalization;
using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>
/// The subject of a card, folded from facets as if of paper. A line of its file is one facet: the material, its tone from 0 to 9, and its corners
/// on a card of 500 × 700 whose middle is x = 0. Facets are mirrored to the other side, which lies in shadow, unless "=" stands before them.
/// "+name" takes in another figure, "+name dy scale" moved and resized.
/// </summary>
internal sealed class Figure
{
    /// <summary>The material of light that falls from the first corner.</summary>
    private const char Ray = 'l';

    private readonly List<Facet> facets = [];

    private Figure()
    {
    }

    /// <param name="name">The file's name. "heater+sun" puts the second figure on the first, at half its size.</param>
    public static Figure Read(string name)
    {
        var figure = new Figure();
        var names = name.Split('+');
        figure.Add(names[0], 0, 1);
        if (names.Length > 1)
            figure.Add(names[1], -10, 0.5f);
        return figure;
    }

    /// <summary>What the facets cover of the card.</summary>
    public SKRect Bounds
    {
        get
        {
            var corners = facets.SelectMany(facet => facet.Corners).ToList();
            var half = corners.Max(corner => MathF.Abs(corner.X));
            return new SKRect(250 - half, corners.Min(corner => corner.Y), 250 + half, corners.Max(corner => corner.Y));
        }
    }

    /// <summary>The edges of all that is paper. Drawn behind the figure, only those around it show.</summary>
    public SKPath Outline()
    {
        using var builder = new SKPathBuilder();
        foreach (var facet in facets.Where(facet => facet.Material != Ray))
        {
            if (facet.IsMirrored)
                builder.AddPoly(facet.CornersOn(-1), true);
            builder.AddPoly(facet.CornersOn(1), true);
        }

        return builder.Detach();
    }

    public void Draw(SKCanvas canvas, IReadOnlyDictionary<char, Ramp> materials)
    {
        foreach (var facet in facets)
        {
            if (facet.IsMirrored)
                Draw(canvas, facet, materials, -1);
            Draw(canvas, facet, materials, 1);
        }
    }

    private static void Draw(SKCanvas canvas, Facet facet, IReadOnlyDictionary<char, Ramp> materials, int side)
    {
        using var path = Drawing.Polygon(facet.CornersOn(side));
        if (facet.Material == 'e')
        {
            var middle = path.Bounds;
            canvas.Fill(path, materials['e'][facet.Tone]);
            canvas.Glow(middle.MidX, middle.MidY, middle.Width * 1.3f, materials['e'][4].Fade(0.8f));
            return;
        }

        if (facet.Material == Ray)
        {
            var (from, color) = (facet.CornersOn(side)[0], materials[Ray][facet.Tone]);
            using var fading = SKShader.CreateRadialGradient(from, MathF.Max(path.Bounds.Width, path.Bounds.Height), [color, color.Fade(0.8f), color.WithAlpha(0)], SKShaderTileMode.Clamp);
            canvas.Fill(path, fading);
            return;
        }

        var tone = facet.Tone + (facet.IsMirrored ? side * 0.75f : 0);
        var ramp = materials[facet.Material];
        var bounds = path.Bounds;
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(bounds.MidX + bounds.Width * 0.3f, bounds.Top), new SKPoint(bounds.MidX - bounds.Width * 0.3f, bounds.Bottom),
            [ramp[tone + 0.8f], ramp[tone - 0.8f]], SKShaderTileMode.Clamp);
        canvas.Fill(path, shader);
        // Closes the hairline to the next facet.
        canvas.Line(path, ramp[tone], 0.8f);
    }

    private void Add(string name, float down, float scale)
    {
        foreach (var line in Sources.ReadLines($"figures/{name}.txt"))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#")
                continue;
            if (words[0][0] == '+')
            {
                Add(words[0][1..], words.Length > 1 ? Number(words[1]) : 0, words.Length > 2 ? Number(words[2]) : 1);
                continue;
            }

            var head = words[0].TrimStart('=');
            facets.Add(new Facet(head[0], Number(head[1..]), words[0][0] != '=', Array.ConvertAll(words[1..], word =>
            {
                var comma = word.IndexOf(',');
                return new SKPoint(Number(word[..comma]) * scale, (Number(word[(comma + 1)..]) - 350) * scale + 350 + down);
            })));
        }
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private sealed record Facet(char Material, float Tone, bool IsMirrored, SKPoint[] Corners)
    {
        /// <summary>On the card, for the right side (1) or the left (-1).</summary>
        public SKPoint[] CornersOn(int side) => Array.ConvertAll(Corners, corner => new SKPoint(250 + corner.X * side, corner.Y));
    }
}
