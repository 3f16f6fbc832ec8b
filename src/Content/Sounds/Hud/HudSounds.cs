using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Sounds.Hud;

/// <summary>
/// What a battle announces: its start, a turn, a phase, a second of the countdown, the time of day, that the player is to choose, the cards that
/// turn over, the last seconds, an emote, and a rank that rises or falls.
/// </summary>
internal sealed class HudSounds() : SoundSet("Sounds/Hud", Menu)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        ["20201"] = () => Impact(Blow, 1.8, 55, 3000, 0.7f),
        ["20202"] = () => Notes(Event, 1.1, Instrument.Harp, 0.06, 62, 69, 74, 81),
        ["20203"] = () => Notes(Notice, 0.6, Instrument.Harp, 0.05, 69, 74),
        ["20204"] = () => Notes(Notice, 0.4, Instrument.Bell, 0, 81),
        ["20205"] = () => Notes(Notice, 1.4, Instrument.Bell, 0.16, 81, 76, 69),
        ["20206"] = () => Notes(Notice, 0.5, Instrument.Harp, 0.07, 79, 86),
        ["20207"] = TurnCards,
        ["20208"] = () => Notes(Event, 0.5, Instrument.Bell, 0.12, 93, 93),
        ["20209"] = () => Notes(Notice, 0.6, Instrument.Flute, 0.14, 79, 76),
        ["20210"] = () => Notes(Event, 1.5, Instrument.Horn, 0.12, 62, 69, 74, 81),
        ["20211"] = () => Notes(Notice, 1, Instrument.Piano, 0.12, 69, 64, 57),
    };

    /// <summary>Two sheets that bend, one a little after the other, and snap flat.</summary>
    private static SoundBuffer TurnCards()
    {
        var sound = new SoundBuffer(0.4);
        foreach (var start in (double[])[0, 0.035])
        {
            Noise.Sweep(sound, start, 0.13, 1700, 5400, 0.6f, 0.7f, 0.6f);
            Noise.Drum(sound, start + 0.12, 260, 0.25f, 0.08, 0.9f);
        }

        return Finish(sound, 0.1f, Event);
    }
}
