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

    /// <summary>By the length of a page: the ways to speak it, as <see cref="Tongue.Sing"/> reads them.</summary>
    private static readonly Dictionary<string, string> melodies = new()
    {
        ["1a"] = "42", ["1b"] = "254", ["1c"] = "13",
        ["2a"] = "2453", ["2b"] = "51 34", ["2c"] = "34215",
        ["3a"] = "24 53142", ["3b"] = "5313 254", ["3c"] = "1 3524 13",
    };

    /// <summary>What is said, asked and called ends with these marks.</summary>
    private static readonly Dictionary<string, char> tones = new() { ["says"] = '。', ["asks"] = '？', ["calls"] = '！' };

    public static IEnumerable<(string Path, Func<byte[]> Make)> Files =>
    [
        .. Sources.FilesOf(Scores).Select(Path.GetFileNameWithoutExtension).Select(name => Sound($"Music/{name}", () => Band.Play(Score.Read(name!, Scores)))),
        .. from role in Cast.Roles
           from tone in tones
           from melody in melodies
           select Sound($"Voice/{role.Key}_{tone.Key}{melody.Key}", () => Tongue.Sing(role.Value.Figure, role.Value.Element, melody.Value, tone.Value, Touch)),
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
