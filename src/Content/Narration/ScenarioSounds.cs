using Content.Pictures.Scenarios;
using Content.Sounds;
using Content.Sounds.Voices;
using static Content.Sounds.Effects;
using static Content.Sounds.Loudness;

namespace Content.Narration;

/// <summary>What scenarios can play, by their paths.</summary>
internal static class ScenarioSounds
{
    private const string Scores = "Narration/music";

    /// <summary>The ways to speak, each with a line of that kind; only its length and marks count.</summary>
    private static readonly Dictionary<string, string> tones = new()
    {
        ["says1"] = "そうじゃな。", ["says2"] = "うむ、遠いところじゃ。", ["says3"] = "行っておいで。",
        ["asks1"] = "どこへ行く？", ["asks2"] = "ほう、そうか？", ["asks3"] = "だれ？",
        ["calls1"] = "さあ、行くぞ！", ["calls2"] = "そこじゃ！", ["calls3"] = "よくやったな！",
    };

    public static IEnumerable<(string Path, Func<byte[]> Make)> Files =>
    [
        .. Sources.FilesOf(Scores).Select(Path.GetFileNameWithoutExtension).Select(name => Sound($"Music/{name}", () => Band.Play(Score.Read(name!, Scores)))),
        .. Cast.Roles.SelectMany(role => tones.Select(tone => Sound($"Voice/{role.Key}_{tone.Key}", () => Tongue.Say(role.Value.Figure, role.Value.Element, tone.Value, Touch)))),
        Sound("Ambience/wind", Wind),
        Sound("Effect/page", () => Rustle(0.35, 1)),
        Sound("Effect/flutter", () => Rustle(1.6, 9)),
        Sound("Effect/thud", () => Impact(Blow, 1.2, 52, 700, 0.3f)),
        Sound("Effect/gust", () => Blast(Event, 300, 2400)),
        Sound("Effect/chime", () => Shimmer(Event, 1.8, 67)),
    ];

    private static (string, Func<byte[]>) Sound(string path, Func<SoundBuffer> make) => ($"Sound/{path}", () => OggFile.Encode(make()));

    /// <summary>Sheets of paper, one after the other.</summary>
    private static SoundBuffer Rustle(double length, int sheets)
    {
        var sound = new SoundBuffer(length);
        for (var i = 0; i < sheets; i++)
            Noise.Sweep(sound, i * 0.14, 0.22, 1800 + i % 3 * 500, 5200, 0.5f, 0.4f, 0.5f);
        return Finish(sound, 0.1f, Notice);
    }

    /// <summary>Gusts that die away before the end, so that it repeats unheard.</summary>
    private static SoundBuffer Wind()
    {
        var sound = new SoundBuffer(9);
        Noise.Sweep(sound, 0, 4.5, 260, 620, 0.5f, 0.5f, 0.3f);
        Noise.Sweep(sound, 2.5, 4, 700, 380, 0.4f, 0.5f, 0.25f);
        Noise.Sweep(sound, 5, 3.9, 320, 480, 0.45f, 0.5f, 0.3f);
        return Finish(sound, 0.3f, Ambience);
    }
}
