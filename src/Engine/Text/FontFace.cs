using SkiaSharp;

namespace Engine;

/// <summary>A font file of the machine in one weight; bold letters are made from regular ones where the family has none.</summary>
internal sealed class FontFace(SKTypeface typeface, bool isBold)
{
    public Glyph? Find(int character)
    {
        // The font's own units give distances that no rounding to pixels has touched, so a text wraps alike at every scale.
        using var font = MakeFont(typeface.UnitsPerEm);
        font.Hinting = SKFontHinting.None;
        var id = font.GetGlyph(character);
        if (id == 0)
            return null;
        Span<float> width = stackalloc float[1];
        font.GetGlyphWidths([id], width, [], null);
        return new Glyph(this, id, width[0] / typeface.UnitsPerEm);
    }

    public SKFont MakeFont(float size) => new(typeface, size)
    {
        Embolden = isBold && !typeface.IsBold,
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.Slight,
        Subpixel = true,
        LinearMetrics = true,
    };
}
