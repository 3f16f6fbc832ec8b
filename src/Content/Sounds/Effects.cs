namespace Content.Sounds;

/// <summary>What short sounds are made of.</summary>
internal static class Effects
{
    /// <summary>Notes one after the other that ring on together.</summary>
    public static SoundBuffer Notes(double length, Instrument instrument, double gap, float volume, params int[] pitches)
    {
        var sound = new SoundBuffer(length);
        for (var i = 0; i < pitches.Length; i++)
            instrument.Play(sound, i * gap, 0.12, pitches[i], volume, (i - (pitches.Length - 1) / 2f) * 0.12f);
        return Finish(sound, 0.25f, 0.55f);
    }

    /// <summary>Bells that rise from a pitch, in a growing hiss.</summary>
    public static SoundBuffer Shimmer(double length, int root)
    {
        var sound = new SoundBuffer(length);
        Noise.Sweep(sound, 0, length * 0.8, 500, 6500, 0.22f, 0.75f, 0.3f);
        int[] steps = [0, 7, 12, 16, 19, 24, 28, 31];
        for (var i = 0; i < steps.Length; i++)
            Instrument.Bell.Play(sound, i * length * 0.08, 0.1, root + steps[i], 0.16f + i * 0.03f, i % 2 - 0.5f);
        return Finish(sound, 0.4f, 0.6f);
    }

    /// <summary>A drum and a burst of noise that dies away.</summary>
    public static SoundBuffer Impact(double length, float pitch, float brightness, float noise)
    {
        var sound = new SoundBuffer(length);
        Noise.Drum(sound, 0, pitch, 0.9f, Math.Min(length, 0.7), noise);
        Noise.Sweep(sound, 0, length * 0.45, brightness, brightness / 6, noise * 0.8f, 0.02f, 0.7f);
        return Finish(sound, 0.2f, 0.75f);
    }

    /// <summary>Noise that sweeps from one frequency to another, with a thud.</summary>
    public static SoundBuffer Blast(float from, float to)
    {
        var sound = new SoundBuffer(1.1);
        Noise.Sweep(sound, 0, 0.95, from, to, 0.9f, 0.25f, 0.6f);
        Noise.Drum(sound, 0.18, 60, 0.6f, 0.5, 0.4f);
        return Finish(sound, 0.25f, 0.7f);
    }

    /// <summary>Adds the room, sets the peak and fades the end; every effect ends with it.</summary>
    public static SoundBuffer Finish(SoundBuffer sound, float room, float peak)
    {
        Room.Fill(sound, room, 0.55f);
        sound.Normalize(peak);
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
