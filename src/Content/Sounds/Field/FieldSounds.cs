using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Sounds.Field;

/// <summary>What skills sound like beside their blows.</summary>
internal sealed class FieldSounds() : SoundSet("Sounds/Field", Battle)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        // A cut-in, a value that rises, one that falls, a revival, a rank-up, a blow past all defence, a card that leaves, and a strike on its way.
        ["80121"] = () => Rush(Notice, 0.3, 700, 4200),
        ["80122"] = () => Notes(Notice, 0.8, Instrument.Spiccato, 0.06, 67, 69, 74, 79),
        ["80123"] = () => Notes(Notice, 0.8, Instrument.Spiccato, 0.08, 67, 64, 62, 57),
        ["80124"] = () => Notes(Event, 1.6, Instrument.Flute, 0.11, 69, 74, 81, 86, 88),
        ["80125"] = () => Notes(Event, 1.3, Instrument.Horn, 0.1, 62, 69, 74, 81),
        ["80126"] = () => Impact(Heavy, 0.6, 320, 8000, 0.9f),
        ["80127"] = () => Rush(Notice, 0.7, 3600, 500),
        ["80128"] = () => Rush(Event, 0.45, 250, 2400),

        // A dart in flight.
        ["80129"] = () => Rush(Notice, 0.25, 5200, 1500),
    };

    private static SoundBuffer Rush(Loudness loudness, double length, float from, float to)
    {
        var sound = new SoundBuffer(length + 0.1);
        Noise.Sweep(sound, 0, length, from, to, 0.6f, 0.5f, 0.4f);
        return Finish(sound, 0.15f, loudness);
    }
}
