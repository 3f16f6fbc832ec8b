/*
 * Writes short texts centred on a point, in one of two ways. Draw and WidthOf both ask IsJapanese
 * first: a text whose letters all have a shape is drawn as lines, letter by letter, and any other
 * text goes as a whole to a typeface. The two methods must use the same widths, gap and scale,
 * because Draw finds its left end from WidthOf and callers can measure with it too.
 */
using Content.Screens;
using SkiaSharp;

namespace Content.Pictures;

/// <summary>Capitals and digits in the icons' hand, so that they look the same on every machine, and Japanese in the game's own font.</summary>
internal static class Letters
{
    /// <summary>
    /// The height of the grid in which the shapes are written; y runs from 0 at the top to 10 at
    /// the foot.
    /// </summary>
    private const float Height = 10;
    /// <summary>
    /// In grid units, like the widths of the letters, so it grows with the text.
    /// </summary>
    private const float Gap = 4;

    /// <summary>How much larger Japanese letters have to be, so that they look as high as capitals.</summary>
    private const float JapaneseScale = 1.3f;

    /// <summary>
    /// The keys also decide how a text is drawn: one letter that is missing here, even a small one
    /// or a full stop, sends the whole text to the typeface. The space has an empty path so that it
    /// counts as known. A new shape should fit the width that WidthOf gives its letter, which is 8
    /// unless it is listed there.
    /// </summary>
    private static readonly Dictionary<char, string> shapes = new()
    {
        ['N'] = "M0 10 V0 L8 10 V0",
        ['H'] = "M0 0 V10 M8 0 V10 M0 5 H8",
        ['R'] = "M0 10 V0 H4.5 C9 0 9 5.6 4.5 5.6 H0 M4.5 5.6 L8 10",
        ['S'] = "M7.6 1.6 C6 -0.6 0.6 -0.4 0.6 2.6 C0.6 5.8 7.8 4.2 7.8 7.4 C7.8 10.6 1.6 10.6 0 8.2",
        ['L'] = "M0.5 0 V10 H7.5",
        ['E'] = "M7.5 0 H0.5 V10 H7.5 M0.5 5 H6.5",
        ['X'] = "M0 0 L8 10 M8 0 L0 10",
        ['W'] = "M-0.8 0 L1.8 10 L4 3 L6.2 10 L8.8 0",
        ['I'] = "M0 0 V10",
        ['F'] = "M7.5 0 H0.5 V10 M0.5 5 H6.5",
        ['O'] = "M4 0 C9.4 0 9.4 10 4 10 C-1.4 10 -1.4 0 4 0",
        ['D'] = "M0.5 0 V10 H3.5 C9.4 10 9.4 0 3.5 0 Z",
        ['A'] = "M0 10 L4 0 L8 10 M1.5 6.6 H6.5",
        ['B'] = "M0.5 4.8 H4.4 C7.8 4.8 7.8 0 4.4 0 H0.5 V10 H4.8 C8.8 10 8.8 4.8 4.8 4.8",
        ['C'] = "M7.6 1.8 C5.4 -1 0.2 -0.4 0.2 5 C0.2 10.4 5.4 11 7.6 8.2",
        ['G'] = "M7.4 1.8 C5.2 -1 0.2 -0.4 0.2 5 C0.2 10.6 5.4 11 7.6 8.2 V5.4 H4.6",
        ['K'] = "M0.5 0 V10 M7.4 0 L0.8 5.8 M3 4 L7.8 10",
        ['M'] = "M0 10 V0 L4 6 L8 0 V10",
        ['P'] = "M0.5 10 V0 H4.6 C8.8 0 8.8 5.8 4.6 5.8 H0.5",
        ['T'] = "M-0.2 0 H8.2 M4 0 V10",
        ['U'] = "M0.2 0 V6 C0.2 11.2 7.8 11.2 7.8 6 V0",
        ['V'] = "M0 0 L4 10 L8 0",
        ['Y'] = "M0 0 L4 5 L8 0 M4 5 V10",
        ['Z'] = "M0.4 0 H7.6 L0.4 10 H7.8",
        [' '] = "",
        ['0'] = "M4 0 C8.8 0 8.8 10 4 10 C-0.8 10 -0.8 0 4 0",
        ['1'] = "M1.5 2 L4.5 0 V10",
        ['2'] = "M0.6 2.6 C0.6 -0.8 7.6 -0.8 7.4 2.8 C7.2 5.4 2.5 7 0.5 10 H7.8",
        ['3'] = "M0.8 0 H7.4 L4 4 C9 4 8.8 10 4 10 C2 10 0.8 9.4 0 8.2",
        ['4'] = "M6 10 V0 L0 7 H8.4",
        ['5'] = "M7.2 0 H1.2 L0.8 4.6 C3 3.4 7.8 3.6 7.8 7 C7.8 10.6 2 10.8 0 8.6",
        ['6'] = "M6.6 0 C3 0.8 0.4 3.4 0.4 6.8 C0.4 11 7.8 11 7.8 6.8 C7.8 3 1.4 3 0.6 6.2",
        ['7'] = "M0 0 H8 L3 10",
        ['8'] = "M4 4.6 C0.2 4.6 0.2 0 4 0 C7.8 0 7.8 4.6 4 4.6 C-1 4.6 -1 10 4 10 C9 10 9 4.6 4 4.6",
        ['9'] = "M1.4 10 C5 9.2 7.6 6.6 7.6 3.2 C7.6 -1 0.2 -1 0.2 3.2 C0.2 7 6.6 7 7.4 3.8",
    };

    /// <summary>
    /// Takes the first family of the first font list entry that this machine has, then any font
    /// with the letter あ, then the default face. The search is lazy and stops at the first match.
    /// </summary>
    private static readonly SKTypeface japanese = FontList.Read().First().Families
        .Select(family => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold)).FirstOrDefault(face => face is not null)
        ?? SKFontManager.Default.MatchCharacter('あ') ?? SKTypeface.Default;

    /// <param name="canvas">Where to draw.</param>
    /// <param name="text">Capitals and digits, or Japanese.</param>
    /// <param name="x">The middle.</param>
    /// <param name="y">The middle.</param>
    /// <param name="height">Of a letter.</param>
    /// <param name="color">The lines' colour.</param>
    /// <param name="weight">The lines' width.</param>
    public static void Draw(SKCanvas canvas, string text, float x, float y, float height, SKColor color, float weight)
    {
        if (IsJapanese(text))
        {
            DrawJapanese(canvas, text, x, y, height, color);
            return;
        }

        var scale = height / Height;
        canvas.Save();
        // Moves the origin to the text's upper left corner. "HI" at height 20 is (8 + 0 + 4) * 20
        // / 10 = 24 wide, so it starts 12 to the left of x.
        canvas.Translate(x - WidthOf(text, height) / 2, y - height / 2);
        canvas.Scale(scale);
        foreach (var letter in text)
        {
            using var shape = Drawing.Path(shapes[letter]);
            // The canvas scale also widens lines, so the weight is divided by it first: at scale 2
            // a weight of 3 is passed as 1.5 and comes out as 3.
            canvas.Line(shape, color, weight / scale);
            // The moves add up from letter to letter, in grid units since the canvas is scaled
            // already; Restore undoes them all.
            canvas.Translate(WidthOf(letter) + Gap, 0);
        }

        canvas.Restore();
    }

    /// <summary>
    /// Counts a gap between letters but none after the last, and leaves out the line's weight. For
    /// the typeface it measures at the same size that DrawJapanese uses.
    /// </summary>
    public static float WidthOf(string text, float height)
    {
        if (!IsJapanese(text))
            return (text.Sum(WidthOf) + (text.Length - 1) * Gap) * height / Height;
        using var font = new SKFont(japanese, height * JapaneseScale);
        return font.MeasureText(text);
    }

    /// <summary>
    /// The letters are filled, so the weight given to Draw has no effect here.
    /// </summary>
    private static void DrawJapanese(SKCanvas canvas, string text, float x, float y, float height, SKColor color)
    {
        using var font = new SKFont(japanese, height * JapaneseScale) { Subpixel = true };
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        // DrawText wants the baseline, not the middle, so the text is moved down by 0.38 of the
        // font size: at height 20 the font is 26 and the baseline lies 9.88 below y.
        canvas.DrawText(text, x, y + height * JapaneseScale * 0.38f, SKTextAlign.Center, font, paint);
    }

    private static bool IsJapanese(string text) => !text.All(shapes.ContainsKey);

    private static float WidthOf(char letter) => letter switch { 'I' => 0, ' ' => 2, _ => 8 };
}
