namespace Content.Sounds;

/// <summary>
/// What short sounds are made of. Those that sound over music keep to D, E, G and A, which every battle's key has.
/// </summary>
internal static class Effects
{
    /// <summary>Notes one after the other that ring on together.</summary>
    public static SoundBuffer Notes(Loudness loudness, double length, Instrument instrument, double gap, params int[] pitches)
    {
        var sound = new SoundBuffer(length);
        for (var i = 0; i < pitches.Length; i++)
            instrument.Play(sound, i * gap, 0.12, pitches[i], 0.4f, (i - (pitches.Length - 1) / 2f) * 0.12f);
        return Finish(sound, 0.25f, loudness);
    }

    /// <summary>Bells that rise from a pitch, in a growing hiss.</summary>
    public static SoundBuffer Shimmer(Loudness loudness, double length, int root)
    {
        var sound = new SoundBuffer(length);
        Noise.Sweep(sound, 0, length * 0.8, 500, 6500, 0.22f, 0.75f, 0.3f);
        int[] steps = [0, 7, 12, 14, 19, 24, 26, 31];
        for (var i = 0; i < steps.Length; i++)
            Instrument.Bell.Play(sound, i * length * 0.08, 0.1, root + steps[i], 0.16f + i * 0.03f, i % 2 - 0.5f);
        return Finish(sound, 0.4f, loudness);
    }

    /// <summary>A blow, and a burst of noise that dies away.</summary>
    public static SoundBuffer Impact(Loudness loudness, double length, float pitch, float brightness, float noise)
    {
        var sound = new SoundBuffer(length);
        Strike(sound, 0, pitch, Math.Min(length, 0.7), noise);
        Noise.Sweep(sound, 0, length * 0.45, brightness, brightness / 6, noise * 0.8f, 0.02f, 0.7f);
        return Finish(sound, 0.2f, loudness);
    }

    /// <summary>Noise that sweeps from one frequency to another, with a blow in the middle.</summary>
    public static SoundBuffer Blast(Loudness loudness, float from, float to)
    {
        var sound = new SoundBuffer(1.1);
        Noise.Sweep(sound, 0, 0.95, from, to, 1.2f, 0.25f, 0.6f);
        Strike(sound, 0.18, 60, 0.5, 0.4f);
        return Finish(sound, 0.25f, loudness);
    }

    /// <summary>A drum with a body some octaves higher: small speakers play nothing of the drum itself.</summary>
    public static void Strike(SoundBuffer sound, double start, float pitch, double length, float noise)
    {
        const float LowestBody = 190;
        Noise.Drum(sound, start, pitch, 0.6f, length, noise);
        var body = pitch * MathF.Pow(2, MathF.Max(0, MathF.Ceiling(MathF.Log2(LowestBody / pitch))));
        Noise.Drum(sound, start, body, 0.8f, Math.Min(length, 0.45), noise);
        Noise.Drum(sound, start, body * 1.59f, 0.4f, Math.Min(length, 0.25), 0);
    }

    /// <summary>Adds the room, sets the loudness and fades the end; every effect ends with it.</summary>
    public static SoundBuffer Finish(SoundBuffer sound, float room, Loudness loudness)
    {
        Room.Fill(sound, room, 0.55f);
        sound.SetLoudness((double)loudness, 0.1);
        // No sound may end with a click.
        var fade = Math.Min(sound.Length, SoundBuffer.Rate / 12);
        for (var i = 0; i < fade; i++)
        {
            sound.Left[^(i + 1)] *= (float)i / fade;
            sound.Right[^(i + 1)] *= (float)i / fade;
        }

        return sound;
    }
}
