namespace Content.Sounds;

/// <summary>Wind, splashes and drums.</summary>
internal static class Noise
{
    /// <summary>Noise around a pitch that glides.</summary>
    /// <param name="sound">What it is added to.</param>
    /// <param name="start">Seconds.</param>
    /// <param name="length">Seconds.</param>
    /// <param name="from">Hertz at the start.</param>
    /// <param name="to">Hertz at the end.</param>
    /// <param name="volume">At its loudest.</param>
    /// <param name="peak">When that is, as a part of the length.</param>
    /// <param name="width">From 0, nearly a tone, to 1, nearly all of the noise.</param>
    public static void Sweep(SoundBuffer sound, double start, double length, float from, float to, float volume, float peak = 0.1f, float width = 0.5f)
    {
        var dice = new Random(7);
        var (first, count) = ((int)(start * SoundBuffer.Rate), (int)(length * SoundBuffer.Rate));
        var (low, band) = (0f, 0f);
        for (var i = 0; i < count; i++)
        {
            var way = (float)i / count;
            var force = way < peak ? way / peak : (1 - way) / (1 - peak);
            var pitch = 2 * MathF.Sin(MathF.PI * Math.Min(from * MathF.Pow(to / from, way), 9000) / SoundBuffer.Rate);
            low += pitch * band;
            band += pitch * ((dice.NextSingle() * 2 - 1) * width - low - width * band);
            sound.Add(first + i, band * force * force * volume);
        }
    }

    /// <summary>A drum: a tone that falls, with a beat of noise.</summary>
    public static void Drum(SoundBuffer sound, double start, float pitch, float volume, double length = 0.35, float noise = 0.3f)
    {
        var dice = new Random(3);
        var (first, count, turn) = ((int)(start * SoundBuffer.Rate), (int)(length * SoundBuffer.Rate), 0f);
        for (var i = 0; i < count; i++)
        {
            var way = (float)i / count;
            turn += pitch * (1 + 1.6f * MathF.Exp(-way * 22)) / SoundBuffer.Rate;
            var force = MathF.Exp(-way * 6) * (1 - way);
            var beat = MathF.Exp(-way * 45) * noise * (dice.NextSingle() * 2 - 1);
            sound.Add(first + i, (MathF.Sin(turn * MathF.Tau) * force + beat) * volume);
        }
    }
}
