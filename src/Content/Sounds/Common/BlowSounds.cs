using static Content.Sounds.Effects;

namespace Content.Sounds.Common;

/// <summary>What happens to cards and leaders on the field.</summary>
internal sealed class BlowSounds() : SoundSet("Sounds/Common", Battle)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        // A blow, a heavy one, healing, an arrival, a shield that breaks, a leader hit, a card turned, and the four elements.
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
    };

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
}
