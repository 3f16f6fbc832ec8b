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

    /// <summary>Overtones above it would come back as wrong notes, or are not heard.</summary>
    private const double HighestTone = 14000;

    private readonly (float[] Bright, float[] Dull)[] waves = [.. Enumerable.Range(0, 11).Select(octave => (MakeWave(Bright, octave), MakeWave(Dull, octave)))];

    public static Instrument Harp { get; } = new(Overtones(14, 1.15f), Overtones(6, 2.6f), 0.003f, 0.9f, 0.5f) { Air = 0.1f };

    public static Instrument Bell { get; } = new([1, 0, 0.5f, 0.35f, 0, 0.25f, 0, 0, 0.12f], [1, 0, 0, 0.12f], 0.002f, 1.4f, 1.2f);

    public static Instrument Piano { get; } = new(Overtones(18, 1.05f), Overtones(8, 1.9f), 0.004f, 1.6f, 0.35f) { Voices = 2, Spread = 0.025f, Air = 0.12f, Solo = 1.4f };

    public static Instrument Flute { get; } = new([1, 0.6f, 0.3f, 0.14f, 0.07f, 0.04f], [1, 0.4f, 0.14f, 0.05f], 0.05f, 0, 0.16f) { Vibrato = 0.0045f, Air = 0.07f, Middle = 79 };

    /// <summary>Many strings that rise slowly, for chords.</summary>
    public static Instrument Strings { get; } = new(Overtones(16, 1.15f), Overtones(14, 1.35f), 0.3f, 0, 0.6f) { Voices = 3, Vibrato = 0.002f, Air = 0.02f };

    /// <summary>The same players with a tune.</summary>
    public static Instrument Violins { get; } = new(Overtones(20, 1), Overtones(18, 1.2f), 0.06f, 0, 0.22f)
    {
        Voices = 3, Vibrato = 0.004f, Air = 0.03f, Middle = 76, Solo = 1.6f,
    };

    /// <summary>On their high strings: the chords lie where the low ones are.</summary>
    public static Instrument Cellos { get; } = Violins with { Middle = 66 };

    public static Instrument LowCellos { get; } = Violins with { Middle = 55 };

    public static Instrument Spiccato { get; } = new(Overtones(18, 0.9f), Overtones(10, 1.5f), 0.006f, 0.28f, 0.1f) { Voices = 2, Air = 0.12f };

    public static Instrument Horn { get; } = new([1, 0.9f, 0.8f, 0.62f, 0.46f, 0.34f, 0.24f, 0.17f, 0.12f, 0.08f, 0.05f, 0.03f], [1, 0.8f, 0.55f, 0.34f, 0.2f, 0.11f, 0.06f, 0.03f], 0.04f, 0, 0.2f)
    {
        Voices = 2, Vibrato = 0.003f, Air = 0.02f, Middle = 67,
    };

    public static Instrument Bass { get; } = new(Overtones(12, 0.9f), Overtones(8, 1.4f), 0.006f, 1.2f, 0.12f) { Air = 0.06f };

    /// <summary>How far the pitch swings.</summary>
    public float Vibrato { get; init; }

    /// <summary>Players in slightly different tune, spread over the room.</summary>
    public int Voices { get; init; } = 1;

    /// <summary>How far they are out of tune, in half tones.</summary>
    public float Spread { get; init; } = 0.07f;

    /// <summary>How much of breath, bow or finger is heard, most of it at the start.</summary>
    public float Air { get; init; }

    /// <summary>How much louder it plays a tune that it leads, so that this stands out of the chords.</summary>
    public float Solo { get; init; } = 1;

    /// <summary>The pitch around which its tunes lie best.</summary>
    public int Middle { get; init; } = 72;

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
            PlayVoice(sound, start, length, pitch + side * Spread, volume / Voices, Math.Clamp(pan + side * 0.5f, -1, 1));
        }
    }

    /// <summary>Each is weaker than the last, the faster the greater the fall.</summary>
    private static float[] Overtones(int count, float fall) => [.. Enumerable.Range(1, count).Select(overtone => MathF.Pow(overtone, -fall))];

    /// <summary>A wave for the notes of an octave, the lowest of which has 16 Hz.</summary>
    private static float[] MakeWave(float[] overtones, int octave)
    {
        var wave = new float[WaveLength + 1];
        var count = Math.Clamp((int)(HighestTone / (32 << octave)), 1, overtones.Length);
        for (var i = 0; i <= WaveLength; i++)
        {
            for (var overtone = 0; overtone < count; overtone++)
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
        var frequency = 440 * Math.Pow(2, (pitch - 69) / 12);
        var (brightWave, dullWave) = waves[Math.Clamp((int)Math.Log2(frequency / 16), 0, waves.Length - 1)];
        var step = frequency * WaveLength / Rate;
        var place = (double)((uint)first * 7919 % WaveLength);
        var decay = Decay > 0 ? MathF.Exp(-1 / (Decay * Rate)) : 1;
        var darken = MathF.Exp(-1 / ((Decay > 0 ? Decay * 0.35f : 0.5f) * Rate));
        var release = MathF.Exp(-5 / (Release * Rate));
        var (force, brightness, swing, noise, air) = (volume, 1f, 0.0, (uint)first, 0f);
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
            noise = noise * 1664525 + 1013904223;
            air += ((int)noise * (1f / int.MaxValue) - air) * 0.5f;
            var rise = Math.Min(1, i / (Attack * Rate));
            sound.Add(first + i, (dull + (bright - dull) * brightness + air * Air * (0.3f + brightness * brightness * brightness)) * force * rise, pan);
            force *= i < held ? decay : release;
            brightness *= darken;
        }
    }
}
