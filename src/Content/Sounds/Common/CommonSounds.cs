using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Sounds.Common;

/// <summary>The sounds of controls and the jingles. They come with the program.</summary>
internal sealed class CommonSounds() : SoundSet("Sounds/Common", Always)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        // Yes, no, SP taken back, a pack that appears, stands and breaks, SP set and taken away, something that slides, SP gained, and what joins.
        ["20001"] = () => Notes(Touch, 0.4, Instrument.Bell, 0.05, 86, 93),
        ["20002"] = () => Notes(Touch, 0.4, Instrument.Bell, 0.06, 81, 74),
        ["20019"] = () => Notes(Touch, 0.6, Instrument.Harp, 0.05, 86, 81, 76),
        ["20105"] = () => Shimmer(Event, 1.6, 62),
        ["20106"] = () => Impact(Event, 1.4, 65, 2400, 0.5f),
        ["20107"] = () => Notes(Event, 1.8, Instrument.Bell, 0.07, 74, 76, 81, 86, 88, 93, 98),
        ["20117"] = () => Notes(Touch, 0.5, Instrument.Bell, 0.045, 88, 81),
        ["20118"] = Slide,
        ["20119"] = () => Notes(Notice, 0.6, Instrument.Bell, 0.045, 81, 88, 93),
        ["20120"] = () => Notes(Notice, 1.2, Instrument.Harp, 0.06, 62, 69, 74, 76, 81),
        ["80150"] = () => Impact(Blow, 0.9, 90, 900, 0.35f),
        ["20101"] = Win,
        ["20102"] = Lose,
        ["20103"] = Draw,
    };

    private static SoundBuffer Slide()
    {
        var sound = new SoundBuffer(0.3);
        Noise.Sweep(sound, 0, 0.24, 900, 3600, 0.5f, 0.55f, 0.35f);
        return Finish(sound, 0.08f, Touch);
    }

    /// <summary>Three calls and a long chord of D.</summary>
    private static SoundBuffer Win()
    {
        var sound = new SoundBuffer(5);
        (double At, double Length, int Pitch, int Below)[] fanfare =
            [(0, 0.16, 69, 66), (0.18, 0.16, 69, 66), (0.36, 0.16, 69, 66), (0.54, 0.55, 74, 69), (1.14, 0.3, 72, 67), (1.46, 0.3, 74, 69), (1.78, 1.7, 78, 74)];
        foreach (var (at, length, pitch, below) in fanfare)
        {
            Instrument.Horn.Play(sound, at, length, pitch, 0.5f);
            Instrument.Horn.Play(sound, at, length, below, 0.3f, -0.4f);
            Instrument.Bell.Play(sound, at, length, pitch + 12, 0.14f, 0.4f);
        }

        foreach (var pitch in (int[])[50, 57, 62, 66, 69])
            Instrument.Strings.Play(sound, 1.7, 1.9, pitch, 0.3f);
        Strike(sound, 0.54, 70, 0.35, 0.3f);
        Strike(sound, 1.78, 60, 0.8, 0.3f);
        return FinishJingle(sound, 0.45f);
    }

    /// <summary>Four steps down to an open end.</summary>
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
        return FinishJingle(sound, 0.5f);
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

        return FinishJingle(sound, 0.45f);
    }

    /// <summary>However a battle ends, its tune is as loud: between the music of the battle and that at home.</summary>
    private static SoundBuffer FinishJingle(SoundBuffer sound, float room) => Finish(sound, room, Event).SetLoudness(-17.5, 3);
}
