/*
 * Makes the sounds of opening packs, each by a function stored under its name, so that listing the
 * names makes no sound yet. SoundSteps runs these functions in parallel, so Beat, Burst, Rustle
 * and Fanfare each fill a buffer of their own and share no state. They lay noise and notes at
 * their times, and Finish comes last, over the whole mix.
 */
using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Sounds.Shop;

/// <summary>The opening of packs: paper that slides and turns, and what announces a rare card.</summary>
internal sealed class PackSounds() : SoundSet("Sounds/Shop", "gacha_se")
{
    /// <summary>The seconds after which a rare card shows its face.</summary>
    private const double Reveal = 1;

    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        ["pack_beat1"] = () => Beat(57),
        ["pack_beat2"] = () => Beat(61),
        ["pack_beat3"] = () => Beat(64),
        ["pack_beat4"] = () => Beat(69),
        ["pack_burst"] = Burst,
        ["pack_deal"] = () => Rustle(6, 0.08),
        ["pack_order"] = () => Rustle(2, 0.07),
        ["pack_turn"] = () => Rustle(1, 0),
        ["pack_copper"] = () => Notes(Event, 0.9, Instrument.Bell, 0.06, 81, 88),
        ["pack_silver"] = () => Fanfare(Instrument.Strings, 62, 69, 74, 78),
        ["pack_gold"] = () => Fanfare(Instrument.Horn, 50, 57, 62, 66, 69, 74, 78, 81),
    };

    /// <summary>
    /// The pitch also sets where the sweep ends: 57 gives 2850 and 69 gives 3450, so later beats
    /// climb in both bell and noise.
    /// </summary>
    private static SoundBuffer Beat(int pitch)
    {
        var sound = new SoundBuffer(1.1);
        Strike(sound, 0, 58, 0.4, 0.1f);
        Instrument.Bell.Play(sound, 0, 0.1, pitch + 12, 0.3f);
        Noise.Sweep(sound, 0.05, 0.45, 400, pitch * 50, 0.3f, 0.9f, 0.3f);
        return Finish(sound, 0.25f, Event);
    }

    private static SoundBuffer Burst()
    {
        var sound = new SoundBuffer(2);
        Strike(sound, 0, 52, 0.7, 0.6f);
        Noise.Sweep(sound, 0, 0.9, 7000, 1200, 0.5f, 0.02f, 0.8f);
        foreach (var (i, pitch) in ((int[])[74, 76, 78, 81, 83, 86, 88, 90, 93]).Index())
            Instrument.Harp.Play(sound, i * 0.045, 0.1, pitch, 0.25f, i % 2 - 0.5f);
        return Finish(sound, 0.35f, Blow);
    }

    private static SoundBuffer Rustle(int cards, double gap)
    {
        // Grows with the cards so that the last one fits: six at 0.08 give 0.83 seconds, and the
        // last sweep starts at 0.4.
        var sound = new SoundBuffer(0.35 + cards * gap);
        for (var i = 0; i < cards; i++)
            Noise.Sweep(sound, i * gap, 0.16, 1800 + i * 150, 5200, 0.5f, 0.35f, 0.9f);
        return Finish(sound, 0.1f, Notice);
    }

    /// <summary>A rising hiss, then a chord with bells over it.</summary>
    private static SoundBuffer Fanfare(Instrument instrument, params int[] chord)
    {
        var sound = new SoundBuffer(3.4);
        Noise.Sweep(sound, 0, Reveal, 300, 6000, 0.4f, 0.95f, 0.3f);
        Strike(sound, Reveal, 55, 0.7, 0.5f);
        foreach (var (i, pitch) in chord.Index())
        {
            instrument.Play(sound, Reveal, 1.2, pitch, 0.14f, i % 2 * 0.6f - 0.3f);
            // Bells enter one by one from the reveal on, the eighth at 1.56 seconds, each with the
            // opposite sign to its chord note's last argument.
            Instrument.Bell.Play(sound, Reveal + i * 0.08, 0.1, pitch + 12, 0.22f, 0.3f - i % 2 * 0.6f);
        }

        return Finish(sound, 0.4f, Blow);
    }
}
