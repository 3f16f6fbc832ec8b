namespace Content.Sounds;

/// <summary>
/// How a note sounds. Its overtones are mixed from a bright and a dull wave: it begins bright and grows dull, as strings and bells do.
/// </summary>
/// <param name="Bright">Strengths of the overtones at the start, the ground tone first.</param>
/// <param name="Dull">The same for the end.</param>
/// <param name="Attack">Seconds until it is loud.</param>
/// <param name="Decay">Seconds until a held note has lost most of its force; 0 for one that stays.</param>
/// <param name="Release">Seconds that it rings on.</param>
internal sealed record Instrument(float[] Bright, float[] Dull, float Attack, float Decay, float Release)
{
    private const int WaveLength = 2048;

    private readonly float[] brightWave = MakeWave(Bright);
    private readonly float[] dullWave = MakeWave(Dull);

    public static Instrument Harp { get; } = new([1, 0.55f, 0.3f, 0.2f, 0.12f, 0.08f, 0.05f], [1, 0.12f, 0.03f], 0.004f, 0.9f, 0.5f);

    public static Instrument Bell { get; } = new([1, 0, 0.5f, 0.35f, 0, 0.25f, 0, 0, 0.12f], [1, 0, 0, 0.12f], 0.002f, 1.4f, 1.2f);

    public static Instrument Piano { get; } = new([1, 0.6f, 0.35f, 0.28f, 0.16f, 0.1f, 0.06f, 0.05f, 0.03f], [1, 0.28f, 0.08f], 0.006f, 1.6f, 0.35f);

    public static Instrument Flute { get; } = new([1, 0.35f, 0.12f, 0.05f], [1, 0.2f, 0.05f], 0.06f, 0, 0.16f) { Vibrato = 0.0045f };

    public static Instrument Strings { get; } = new([1, 0.6f, 0.42f, 0.3f, 0.22f, 0.15f, 0.1f, 0.07f], [1, 0.5f, 0.28f, 0.14f, 0.07f], 0.35f, 0, 0.6f) { Voices = 3, Vibrato = 0.002f };

    public static Instrument Spiccato { get; } = new([1, 0.7f, 0.5f, 0.4f, 0.3f, 0.2f, 0.14f, 0.1f], [1, 0.4f, 0.15f], 0.008f, 0.28f, 0.1f) { Voices = 2 };

    public static Instrument Horn { get; } = new([1, 0.75f, 0.55f, 0.3f, 0.16f, 0.08f], [1, 0.5f, 0.22f, 0.08f], 0.05f, 0, 0.2f) { Voices = 2, Vibrato = 0.003f };

    public static Instrument Bass { get; } = new([1, 0.6f, 0.25f, 0.1f], [1, 0.25f], 0.008f, 1.2f, 0.12f);

    /// <summary>How far the pitch swings.</summary>
    public float Vibrato { get; init; }

    /// <summary>Players in slightly different tune, spread over the room.</summary>
    public int Voices { get; init; } = 1;

    /// <param name="sound">What the note is added to.</param>
    /// <param name="start">Seconds.</param>
    /// <param name="length">Seconds for which it is held.</param>
    /// <param name="pitch">In half tones; 69 is the A of 440 Hz.</param>
    /// <param name="volume">From 0 to 1.</param>
    /// <param name="pan">From -1 to 1.</param>
    public void Play(SoundBuffer sound, double start, double length, float pitch, float volume, float pan = 0)
    {
        for (var voice = 0; voice < Voices; voice++)
        {
            var side = Voices == 1 ? 0 : voice * 2f / (Voices - 1) - 1;
            PlayVoice(sound, start, length, pitch + side * 0.07f, volume / Voices, Math.Clamp(pan + side * 0.5f, -1, 1));
        }
    }

    private static float[] MakeWave(float[] overtones)
    {
        var wave = new float[WaveLength + 1];
        for (var i = 0; i <= WaveLength; i++)
        {
            for (var overtone = 0; overtone < overtones.Length; overtone++)
                wave[i] += overtones[overtone] * MathF.Sin(i * MathF.Tau * (overtone + 1) / WaveLength);
        }

        return wave;
    }

    private void PlayVoice(SoundBuffer sound, double start, double length, float pitch, float volume, float pan)
    {
        const int Rate = SoundBuffer.Rate;
        var first = (int)(start * Rate);
        var held = (int)(length * Rate);
        var count = held + (int)(Release * Rate);
        var step = 440 * Math.Pow(2, (pitch - 69) / 12) * WaveLength / Rate;
        var place = (double)((uint)first * 7919 % WaveLength);
        var decay = Decay > 0 ? MathF.Exp(-1 / (Decay * Rate)) : 1;
        var darken = MathF.Exp(-1 / ((Decay > 0 ? Decay * 0.35f : 0.5f) * Rate));
        var release = MathF.Exp(-5 / (Release * Rate));
        var (force, brightness, swing) = (volume, 1f, 0.0);
        for (var i = 0; i < count; i++)
        {
            if (Vibrato > 0 && (i & 63) == 0)
                swing = Vibrato * Math.Min(1, i / (0.5 * Rate)) * Math.Sin(i * (Math.Tau * 5.3 / Rate));
            place += step * (1 + swing);
            if (place >= WaveLength)
                place -= WaveLength;
            var index = (int)place;
            var part = (float)(place - index);
            var bright = brightWave[index] + (brightWave[index + 1] - brightWave[index]) * part;
            var dull = dullWave[index] + (dullWave[index + 1] - dullWave[index]) * part;
            var rise = Math.Min(1, i / (Attack * Rate));
            sound.Add(first + i, (dull + (bright - dull) * brightness) * force * rise, pan);
            force *= i < held ? decay : release;
            brightness *= darken;
        }
    }
}
