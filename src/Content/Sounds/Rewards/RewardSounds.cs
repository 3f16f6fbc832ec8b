using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Sounds.Rewards;

/// <summary>A stamp, a chest that opens, a reward that rises from it, rewards that are listed, and a box that is set down.</summary>
internal sealed class RewardSounds() : SoundSet("Sounds/Rewards", Menu)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        ["21501"] = () => Impact(Event, 0.5, 120, 1400, 0.3f),
        ["21502"] = Chest,
        ["21503"] = () => Notes(Event, 0.8, Instrument.Bell, 0.05, 86, 91, 93, 98),
        ["21504"] = () => Notes(Event, 1.5, Instrument.Harp, 0.08, 67, 69, 74, 76, 81),
        ["21505"] = () => Impact(Event, 0.45, 80, 700, 0.2f),
    };

    /// <summary>It rattles four times, and springs open in time with the animation.</summary>
    private static SoundBuffer Chest()
    {
        const double OpenAt = 0.7;
        var sound = new SoundBuffer(2.6);
        for (var knock = 0; knock < 4; knock++)
            Noise.Drum(sound, 0.08 + knock * 0.1, 130 + knock * 20, 0.35f, 0.12);
        Strike(sound, OpenAt, 65, 0.4, 0.3f);
        Noise.Sweep(sound, OpenAt, 0.5, 1200, 6000, 0.3f, 0.55f, 0.35f);
        foreach (var (i, pitch) in ((int[])[74, 79, 81, 86, 88]).Index())
            Instrument.Bell.Play(sound, OpenAt + i * 0.05, 1.2, pitch, 0.3f);
        return Finish(sound, 0.35f, Blow);
    }
}
