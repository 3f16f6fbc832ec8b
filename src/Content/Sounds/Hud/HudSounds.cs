using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Sounds.Hud;

/// <summary>What a battle announces: its start, a turn, a phase, a second of the countdown, the time of day, and that the player is to choose.</summary>
internal sealed class HudSounds() : SoundSet("Sounds/Hud", Menu)
{
    public override Dictionary<string, Func<SoundBuffer>> Sounds => new()
    {
        ["20201"] = () => Impact(Blow, 1.8, 55, 3000, 0.7f),
        ["20202"] = () => Notes(Event, 1.1, Instrument.Harp, 0.06, 62, 69, 74, 81),
        ["20203"] = () => Notes(Notice, 0.6, Instrument.Harp, 0.05, 69, 74),
        ["20204"] = () => Notes(Touch, 0.25, Instrument.Bell, 0, 93),
        ["20205"] = () => Notes(Notice, 1.4, Instrument.Bell, 0.16, 81, 76, 69),
        ["20206"] = () => Notes(Notice, 0.5, Instrument.Harp, 0.07, 79, 86),
    };
}
