using static Content.Sounds.Effects;

namespace Content.Sounds.Field;

/// <summary>What skills sound like beside their blows.</summary>
internal sealed class FieldSounds() : SoundSet("Sounds/Field", Battle)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        // A cut-in, a value that rises, one that falls, a revival, a rank-up, a blow past all defence, a card that leaves, and a strike on its way.
        ["80121"] = () => Rush(0.3, 700, 4200, 0.3f),
        ["80122"] = () => Notes(0.8, Instrument.Spiccato, 0.06, 0.5f, 67, 71, 74, 79),
        ["80123"] = () => Notes(0.8, Instrument.Spiccato, 0.08, 0.5f, 63, 60, 57, 54),
        ["80124"] = () => Notes(1.6, Instrument.Flute, 0.11, 0.5f, 69, 76, 81, 85, 88),
        ["80125"] = () => Notes(1.3, Instrument.Horn, 0.1, 0.5f, 60, 67, 72, 76),
        ["80126"] = () => Impact(0.6, 320, 8000, 0.9f),
        ["80127"] = () => Rush(0.7, 3600, 500, 0.35f),
        ["80128"] = () => Rush(0.45, 250, 2400, 0.6f),

        // A dart in flight.
        ["80129"] = () => Rush(0.25, 5200, 1500, 0.35f),
    };

    private static SoundBuffer Rush(double length, float from, float to, float loudness)
    {
        var sound = new SoundBuffer(length + 0.1);
        Noise.Sweep(sound, 0, length, from, to, 0.6f, 0.5f, 0.4f);
        return Finish(sound, 0.15f, loudness);
    }
}
