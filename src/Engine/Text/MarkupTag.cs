/*
 * Recognises a single tag at the start of a text. TryRead finds the closing bracket and splits the
 * inside at its first equals sign, then TryReadPlain or TryReadValue matches the name. Length
 * counts both brackets, so TextLayout can skip the whole tag; after false it shows the bracket as
 * a letter.
 */
using System.Globalization;

namespace Engine;

/// <summary>A tag that a label's text may hold.</summary>
internal readonly record struct MarkupTag(MarkupKind Kind, int Length, Color Color = default, float Number = 0)
{
    private const int LongestTag = 32;

    /// <summary>Reads the tag with which the text begins; false for anything that is none.</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out MarkupTag tag)
    {
        tag = default;
        var end = text[..Math.Min(text.Length, LongestTag)].IndexOf('>');
        // An end below 2 covers both a missing bracket (-1) and "<>", and is tested first so that
        // text[0] is not read from an empty text.
        if (end < 2 || text[0] != '<')
            return false;
        var inside = text[1..end];
        var equals = inside.IndexOf('=');
        return equals < 0 ? TryReadPlain(inside, end + 1, out tag) : TryReadValue(inside[..equals], inside[(equals + 1)..], end + 1, out tag);
    }

    private static bool TryReadPlain(ReadOnlySpan<char> name, int length, out MarkupTag tag)
    {
        MarkupKind? kind = name switch
        {
            "b" => MarkupKind.Bold,
            "/b" => MarkupKind.BoldEnd,
            "/color" => MarkupKind.ColorEnd,
            "/size" => MarkupKind.SizeEnd,
            _ => null,
        };
        // For an unknown name the kind falls back to Color, so only the returned value tells
        // whether the tag counts.
        tag = new MarkupTag(kind ?? default, length);
        return kind is not null;
    }

    private static bool TryReadValue(ReadOnlySpan<char> name, ReadOnlySpan<char> value, int length, out MarkupTag tag)
    {
        tag = default;
        switch (name)
        {
            case "color" when Color.TryParse(value, out var color):
                tag = new MarkupTag(MarkupKind.Color, length, color);
                return true;
            // NumberStyles.None takes digits alone, so the index can't be negative; TextLayout
            // checks it against the number of sprites.
            case "sprite" when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var index):
                tag = new MarkupTag(MarkupKind.Sprite, length, Number: index);
                return true;
            // "150%" becomes 1.5; "0%" or a number without the percent sign is no tag.
            case "size" when value is [.. var percent, '%'] && int.TryParse(percent, NumberStyles.None, CultureInfo.InvariantCulture, out var size) && size > 0:
                tag = new MarkupTag(MarkupKind.Size, length, Number: size / 100f);
                return true;
            default:
                return false;
        }
    }
}
