/*
 * Makes the short effects of a battle from synthesized instruments and noise. A table maps each
 * sound's name to a function; simple ones call a shared recipe with their own numbers, the others
 * mix layers into a buffer of fixed length and hand it to Finish with an amount of room and a
 * loudness.
 */
using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Sounds.Common;

/// <summary>What happens to cards and leaders on the field.</summary>
internal sealed class BlowSounds() : SoundSet("Sounds/Common", Battle)
{
    /// <summary>
    /// The values are functions, so reading only the keys, as ScreenStep does for its names,
    /// renders nothing.
    /// </summary>
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        // A blow, a heavy one, healing, an arrival, a shield that breaks, a leader hit, a card turned, and the four elements.
        ["80101"] = () => Impact(Blow, 0.5, 130, 3200, 0.6f),
        ["80102"] = () => Impact(Heavy, 0.9, 70, 2000, 0.8f),
        ["80103"] = () => Notes(Event, 1.4, Instrument.Harp, 0.07, 74, 76, 79, 81, 86),
        ["80104"] = () => Shimmer(Event, 1, 67),
        ["80105"] = Shatter,
        ["80106"] = () => Impact(Break, 2, 45, 1600, 1),
        ["80107"] = Turn,
        ["80111"] = Light,
        ["80112"] = Dark,
        ["80113"] = () => Blast(Blow, 300, 2600),
        ["80114"] = () => Blast(Blow, 1800, 350),
    };

    private static SoundBuffer Turn()
    {
        var sound = new SoundBuffer(0.35);
        Noise.Sweep(sound, 0, 0.1, 2600, 5200, 0.5f, 0.7f, 0.5f);
        Noise.Drum(sound, 0.1, 210, 0.4f, 0.1, 0.8f);
        return Finish(sound, 0.1f, Event);
    }

    private static SoundBuffer Shatter()
    {
        var sound = new SoundBuffer(1.5);
        // A fixed seed, so the shards fall alike each time.
        var dice = new Random(5);
        Strike(sound, 0, 95, 0.5, 1);
        Noise.Sweep(sound, 0, 0.5, 7000, 2500, 0.6f, 0.02f, 0.8f);
        // Multiplying two draws crowds the shards towards the start: they begin 0.175 seconds
        // after the first possible moment on average, and all before 0.72. Pitches run from 88 to
        // 113.
        for (var i = 0; i < 22; i++)
            Instrument.Bell.Play(sound, 0.02 + dice.NextDouble() * dice.NextDouble() * 0.7, 0.03, 88 + dice.Next(26), 0.12f * dice.NextSingle(), dice.NextSingle() * 2 - 1);
        return Finish(sound, 0.3f, Heavy);
    }

    /// <summary>A beam that strikes, and glints.</summary>
    private static SoundBuffer Light()
    {
        var sound = new SoundBuffer(1.2);
        Strike(sound, 0, 220, 0.3, 0.5f);
        foreach (var (i, pitch) in ((int[])[79, 81, 86, 91, 93]).Index())
            Instrument.Bell.Play(sound, i * 0.04, 0.12, pitch, 0.35f, i * 0.2f - 0.4f);
        return Finish(sound, 0.25f, Blow);
    }

    /// <summary>Low strings that draw near, and close.</summary>
    private static SoundBuffer Dark()
    {
        var sound = new SoundBuffer(1.4);
        foreach (var (i, pitch) in ((int[])[45, 52, 57, 62]).Index())
            Instrument.Horn.Play(sound, i * 0.05, 0.4, pitch, 0.4f, i * 0.3f - 0.45f);
        Noise.Sweep(sound, 0, 0.9, 900, 180, 0.8f, 0.3f, 0.5f);
        // Comes at 0.2, when the last of the four horns, at 0.15, has entered.
        Strike(sound, 0.2, 75, 0.6, 0.3f);
        return Finish(sound, 0.25f, Blow);
    }
}
