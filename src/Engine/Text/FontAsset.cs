using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A typeface for texts, taken from the fonts of the machine: the first of the named families that it has.
/// Characters that this family lacks come from whichever font has them, so Japanese always shows.
/// </summary>
public sealed class FontAsset : EngineObject
{
    /// <summary>Plain Japanese typefaces of the usual systems.</summary>
    private static readonly string[] usualFamilies =
    [
        "Noto Sans CJK JP", "Noto Sans JP", "Source Han Sans JP", "Hiragino Sans", "Hiragino Kaku Gothic ProN",
        "Yu Gothic UI", "Yu Gothic", "Meiryo", "BIZ UDPGothic", "IPAexGothic", "IPAPGothic", "VL PGothic", "TakaoPGothic", "MS PGothic",
    ];

    private readonly ConcurrentDictionary<(int Character, bool Bold), Glyph> glyphs = new();
    private readonly Lock finding = new();
    private FontFace? regular;
    private FontFace? bold;

    public FontAsset()
    {
    }

    public FontAsset(string name, params string[] families)
    {
        Name = name;
        Families = families;
    }

    /// <summary>What a text without a font of its own uses.</summary>
    public static FontAsset Default { get; } = new("Default");

    [Fill]
    public string Name { get; private set; } = "";

    /// <summary>The wanted font families, the best first.</summary>
    [Fill]
    public string[] Families { get; private set; } = [];

    /// <summary>Has the machine's fonts looked through on another thread, which the first text would else have to wait for.</summary>
    public static void Prepare() => Task.Run(() => Default.Find('あ', false));

    /// <summary>What to draw for a character: a box where no font of the machine has it.</summary>
    internal Glyph Find(int character, bool isBold) =>
        glyphs.TryGetValue((character, isBold), out var known) ? known : FindNew(character, isBold);

    private Glyph FindNew(int character, bool isBold)
    {
        lock (finding)
        {
            var own = isBold ? bold ??= OwnFace(true) : regular ??= OwnFace(false);
            var glyph = own.Find(character) ?? FaceWith(character, isBold)?.Find(character) ?? own.Find('□') ?? own.Find('?') ?? new Glyph(own, 0, 0.5f);
            return glyphs.GetOrAdd((character, isBold), glyph);
        }
    }

    private FontFace OwnFace(bool isBold)
    {
        var style = isBold ? SKFontStyle.Bold : SKFontStyle.Normal;
        foreach (var family in Families.Concat(usualFamilies))
        {
            if (SKFontManager.Default.MatchFamily(family, style) is { } typeface)
                return new FontFace(typeface, isBold);
        }

        if (FaceWith('あ', isBold) is { } japanese)
            return japanese;
        Log.Warning("No font of this machine has Japanese characters; the package fonts-noto-cjk brings one.");
        return new FontFace(SKTypeface.Default, isBold);
    }

    /// <summary>Some fonts have emoji as letters too, which only stand in for the pictures.</summary>
    private static FontFace? FaceWith(int character, bool isBold) =>
        SKFontManager.Default.MatchCharacter(null, isBold ? SKFontStyle.Bold : SKFontStyle.Normal, [character is >= 0x1F000 and < 0x20000 ? "und-Zsye" : "ja"], character) is { } typeface
            ? new FontFace(typeface, isBold)
            : null;
}
