using static Content.Sounds.Effects;

namespace Content.Sounds.Common;

/// <summary>The sounds of controls and the jingles. They come with the program.</summary>
internal sealed class CommonSounds() : SoundSet("Sounds/Common", Always)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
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
        ["20101"] = Win,
        ["20102"] = Lose,
        ["20103"] = Draw,
    };

    private static SoundBuffer Slide()
    {
        var sound = new SoundBuffer(0.3);
        Noise.Sweep(sound, 0, 0.24, 900, 3600, 0.5f, 0.55f, 0.35f);
        return Finish(sound, 0.08f, 0.32f);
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
}
