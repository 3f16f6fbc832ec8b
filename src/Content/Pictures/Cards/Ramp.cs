using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>The tones of one material, from 0 in the deepest shadow to 9 in full light.</summary>
internal sealed class Ramp(SKColor shadow, SKColor middle, SKColor light)
{
    public SKColor this[float tone]
    {
        get
        {
            var way = Math.Clamp(tone, 0, 9) / 4.5f;
            return way < 1 ? Tint.Mix(shadow, middle, way) : Tint.Mix(middle, light, way - 1);
        }
    }
}
