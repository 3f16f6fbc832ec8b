/*
 * Holds a colour as four floats, which may leave the range from 0 to 1 while calculating; only
 * packing into bytes clamps them.
 */
using System.Globalization;

namespace Engine;

/// <summary>A colour with straight alpha; channels from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White rather than black, so that a blend from here to White changes alpha alone and does not
    /// pass through grey.
    /// </summary>
    public static readonly Color Clear = new(1, 1, 1, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// t is not clamped: 1.5 goes half the way again beyond the end.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) =>
        new(from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);

    /// <summary>Bytes in the order R, G, B, A, as vertices and textures hold them.</summary>
    public uint ToBytes() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    /// <summary>Reads "#rgb", "#rrggbb" or "#rrggbbaa".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        // Nine or more significant digits overflow the uint and fail here; on every failure the
        // colour stays White.
        if (text.Length < 4 || text[0] != '#' || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // The length counts the "#", so 4 means three digits.
        switch (text.Length)
        {
            case 4:
                // Dividing by 15 equals doubling the digit: 8 gives 8/15, the same as 88 hex,
                // 136/255.
                color = new Color((value >> 8 & 15) / 15f, (value >> 4 & 15) / 15f, (value & 15) / 15f);
                return true;
            case 7:
                color = new Color((value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
                return true;
            case 9:
                color = new Color((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Adding a half makes the cast round instead of cut: 0.5 gives 128.
    /// </summary>
    private static uint Byte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
