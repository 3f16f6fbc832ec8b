using SkiaSharp;

namespace Content.Pictures;

/// <summary>Mixes colours as the eye sees them: evenly light, and without grey between two hues.</summary>
internal static class Tint
{
    public static SKColor Fade(this SKColor color, float opacity) => color.WithAlpha((byte)Math.Clamp(color.Alpha * opacity + 0.5f, 0, 255));

    public static SKColor Lighter(this SKColor color, float amount) => Mix(color, SKColors.White.WithAlpha(color.Alpha), amount);

    public static SKColor Darker(this SKColor color, float amount) => Mix(color, Palette.Night.WithAlpha(color.Alpha), amount);

    public static SKColor Mix(SKColor from, SKColor to, float amount)
    {
        var (l1, a1, b1) = ToPerceived(from);
        var (l2, a2, b2) = ToPerceived(to);
        return FromPerceived(l1 + (l2 - l1) * amount, a1 + (a2 - a1) * amount, b1 + (b2 - b1) * amount,
            (byte)(from.Alpha + (to.Alpha - from.Alpha) * amount));
    }

    // The Oklab colour space.
    private static (float L, float A, float B) ToPerceived(SKColor color)
    {
        float r = ToLinear(color.Red), g = ToLinear(color.Green), b = ToLinear(color.Blue);
        var l = MathF.Cbrt(0.41222147f * r + 0.53633254f * g + 0.05144599f * b);
        var m = MathF.Cbrt(0.2119035f * r + 0.6806995f * g + 0.10739696f * b);
        var s = MathF.Cbrt(0.08830246f * r + 0.28171884f * g + 0.6299787f * b);
        return (0.21045426f * l + 0.7936178f * m - 0.00407205f * s, 1.9779985f * l - 2.4285922f * m + 0.4505937f * s, 0.02590404f * l + 0.78277177f * m - 0.80867577f * s);
    }

    private static SKColor FromPerceived(float lightness, float a, float b, byte alpha)
    {
        var l = MathF.Pow(lightness + 0.39633778f * a + 0.21580376f * b, 3);
        var m = MathF.Pow(lightness - 0.10556135f * a - 0.06385417f * b, 3);
        var s = MathF.Pow(lightness - 0.08948418f * a - 1.2914855f * b, 3);
        return new SKColor(
            FromLinear(4.0767417f * l - 3.3077116f * m + 0.23096994f * s),
            FromLinear(-1.268438f * l + 2.6097574f * m - 0.34131938f * s),
            FromLinear(-0.00419609f * l - 0.7034186f * m + 1.7076147f * s), alpha);
    }

    private static float ToLinear(byte channel)
    {
        var value = channel / 255f;
        return value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
    }

    private static byte FromLinear(float value)
    {
        value = Math.Clamp(value, 0, 1);
        return (byte)((value <= 0.0031308f ? value * 12.92f : 1.055f * MathF.Pow(value, 1 / 2.4f) - 0.055f) * 255 + 0.5f);
    }
}
