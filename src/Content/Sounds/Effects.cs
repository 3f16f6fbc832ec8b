namespace Content.Sounds;

/// <summary>The short sounds, by the numbers under which the game knows them.</summary>
internal static class Effects
{
    public static IReadOnlyDictionary<string, Func<SoundBuffer>> All { get; } = new Dictionary<string, Func<SoundBuffer>>
    {
        ["20001"] = () => Notes(0.4, Instrument.Bell, 0.05, 0.5f, 84, 91),
        ["20002"] = () => Notes(0.4, Instrument.Bell, 0.06, 0.45f, 79, 72),
        ["20019"] = () => Notes(0.6, Instrument.Harp, 0.05, 0.5f, 84, 79, 76),
        ["20105"] = () => Shimmer(1.6, 60),
        ["20106"] = () => Impact(1.4, 65, 2400, 0.5f),
        ["20107"] = () => Notes(1.8, Instrument.Bell, 0.07, 0.5f, 72, 76, 79, 84, 88, 91, 96),
        ["20117"] = () => Notes(0.5, Instrument.Bell, 0.045, 0.5f, 88, 83),
        ["20118"] = Slide,
        ["20119"] = () => Notes(0.6, Instrument.Bell, 0.045, 0.5f, 83, 88, 95),
        ["20120"] = () => Notes(1.2, Instrument.Harp, 0.06, 0.5f, 62, 69, 74, 78, 81),
        ["80150"] = () => Impact(0.9, 90, 900, 0.35f),

        // Battle: a blow, a heavy one, healing, an arrival, a shield that breaks, a leader hit, a card turned, and the four elements.
        ["80101"] = () => Impact(0.5, 130, 3200, 0.6f),
        ["80102"] = () => Impact(0.9, 70, 2000, 0.8f),
        ["80103"] = () => Notes(1.4, Instrument.Harp, 0.07, 0.45f, 72, 76, 79, 83, 86),
        ["80104"] = () => Shimmer(1, 67),
        ["80105"] = Shatter,
        ["80106"] = () => Impact(2, 45, 1200, 1),
        ["80107"] = Turn,
        ["80111"] = () => Notes(1.2, Instrument.Bell, 0.04, 0.45f, 79, 84, 88, 91, 96),
        ["80112"] = () => Notes(1.4, Instrument.Strings, 0.1, 0.8f, 46, 52, 58),
        ["80113"] = () => Blast(300, 2600),
        ["80114"] = () => Blast(1800, 350),

        // What a battle announces: its start, a turn, a phase, a second of the countdown, the time of day, and that the player is to choose.
        ["20201"] = () => Impact(1.8, 55, 3000, 0.7f),
        ["20202"] = () => Notes(1.1, Instrument.Harp, 0.06, 0.5f, 62, 69, 74, 81),
        ["20203"] = () => Notes(0.6, Instrument.Harp, 0.05, 0.35f, 69, 74),
        ["20204"] = () => Notes(0.25, Instrument.Bell, 0, 0.4f, 93),
        ["20205"] = () => Notes(1.4, Instrument.Bell, 0.16, 0.3f, 81, 76, 69),
        ["20206"] = () => Notes(0.5, Instrument.Harp, 0.07, 0.4f, 79, 86),

        ["20101"] = Win,
        ["20102"] = Lose,
        ["20103"] = Draw,
    };

    /// <summary>Notes one after the other that ring on together.</summary>
    private static SoundBuffer Notes(double length, Instrument instrument, double gap, float volume, params int[] pitches)
    {
        var sound = new SoundBuffer(length);
        for (var i = 0; i < pitches.Length; i++)
            instrument.Play(sound, i * gap, 0.12, pitches[i], volume, (i - (pitches.Length - 1) / 2f) * 0.12f);
        return Finish(sound, 0.25f, 0.55f);
    }

    private static SoundBuffer Shimmer(double length, int root)
    {
        var sound = new SoundBuffer(length);
        Noise.Sweep(sound, 0, length * 0.8, 500, 6500, 0.22f, 0.75f, 0.3f);
        int[] steps = [0, 7, 12, 16, 19, 24, 28, 31];
        for (var i = 0; i < steps.Length; i++)
            Instrument.Bell.Play(sound, i * length * 0.08, 0.1, root + steps[i], 0.16f + i * 0.03f, i % 2 - 0.5f);
        return Finish(sound, 0.4f, 0.6f);
    }

    private static SoundBuffer Impact(double length, float pitch, float brightness, float noise)
    {
        var sound = new SoundBuffer(length);
        Noise.Drum(sound, 0, pitch, 0.9f, Math.Min(length, 0.7), noise);
        Noise.Sweep(sound, 0, length * 0.45, brightness, brightness / 6, noise * 0.8f, 0.02f, 0.7f);
        return Finish(sound, 0.2f, 0.75f);
    }

    private static SoundBuffer Slide()
    {
        var sound = new SoundBuffer(0.3);
        Noise.Sweep(sound, 0, 0.24, 900, 3600, 0.5f, 0.55f, 0.35f);
        return Finish(sound, 0.08f, 0.32f);
    }

    private static SoundBuffer Turn()
    {
        var sound = new SoundBuffer(0.35);
        Noise.Sweep(sound, 0, 0.1, 2600, 5200, 0.5f, 0.7f, 0.5f);
        Noise.Drum(sound, 0.1, 210, 0.4f, 0.1, 0.8f);
        return Finish(sound, 0.1f, 0.5f);
    }

    private static SoundBuffer Shatter()
    {
        var sound = new SoundBuffer(1.5);
        var dice = new Random(5);
        Noise.Drum(sound, 0, 95, 0.8f, 0.5, 1);
        Noise.Sweep(sound, 0, 0.5, 7000, 2500, 0.6f, 0.02f, 0.8f);
        for (var i = 0; i < 22; i++)
            Instrument.Bell.Play(sound, 0.02 + dice.NextDouble() * dice.NextDouble() * 0.7, 0.03, 88 + dice.Next(26), 0.12f * dice.NextSingle(), dice.NextSingle() * 2 - 1);
        return Finish(sound, 0.3f, 0.75f);
    }

    private static SoundBuffer Blast(float from, float to)
    {
        var sound = new SoundBuffer(1.1);
        Noise.Sweep(sound, 0, 0.95, from, to, 0.9f, 0.25f, 0.6f);
        Noise.Drum(sound, 0.18, 60, 0.6f, 0.5, 0.4f);
        return Finish(sound, 0.25f, 0.7f);
    }

    private static SoundBuffer Win()
    {
        var sound = new SoundBuffer(5);
        (double At, double Length, int Pitch)[] fanfare = [(0, 0.16, 67), (0.18, 0.16, 67), (0.36, 0.16, 67), (0.54, 0.55, 72), (1.14, 0.3, 70), (1.46, 0.3, 72), (1.78, 1.7, 76)];
        foreach (var (at, length, pitch) in fanfare)
        {
            Instrument.Horn.Play(sound, at, length, pitch, 0.5f);
            Instrument.Horn.Play(sound, at, length, pitch - 5, 0.28f, -0.4f);
            Instrument.Bell.Play(sound, at, length, pitch + 12, 0.14f, 0.4f);
        }

        foreach (var pitch in (int[])[48, 55, 60, 64, 67])
            Instrument.Strings.Play(sound, 1.7, 1.9, pitch, 0.3f);
        Noise.Drum(sound, 0.54, 70, 0.6f);
        Noise.Drum(sound, 1.78, 60, 0.8f, 0.8);
        return Finish(sound, 0.45f, 0.8f);
    }

    private static SoundBuffer Lose()
    {
        var sound = new SoundBuffer(5);
        (double At, int Pitch)[] fall = [(0, 69), (0.5, 67), (1, 65), (1.5, 64)];
        foreach (var (at, pitch) in fall)
        {
            Instrument.Piano.Play(sound, at, at > 1 ? 2 : 0.6, pitch, 0.45f);
            Instrument.Flute.Play(sound, at, at > 1 ? 1.6 : 0.48, pitch, 0.2f, 0.3f);
        }

        foreach (var pitch in (int[])[45, 52, 57, 60])
            Instrument.Strings.Play(sound, 0, 1.4, pitch, 0.25f);
        foreach (var pitch in (int[])[40, 52, 56, 59])
            Instrument.Strings.Play(sound, 1.5, 1.8, pitch, 0.25f);
        return Finish(sound, 0.5f, 0.7f);
    }

    private static SoundBuffer Draw()
    {
        var sound = new SoundBuffer(4);
        int[] steps = [62, 67, 69, 74];
        for (var i = 0; i < steps.Length; i++)
        {
            Instrument.Harp.Play(sound, i * 0.22, 1.2, steps[i], 0.4f, i * 0.3f - 0.45f);
            Instrument.Strings.Play(sound, 0.6, 1.8, steps[i] - 12, 0.24f);
        }

        return Finish(sound, 0.45f, 0.7f);
    }

    private static SoundBuffer Finish(SoundBuffer sound, float room, float peak)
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
