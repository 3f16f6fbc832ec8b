using Content.Building;
using Content.Master;
using Engine;

namespace Content.Sounds;

internal static class SoundSteps
{
    public static IEnumerable<Step> All =>
    [
        new("aud_bgm", ["Sounds", "music"], output => Write(output, "aud_bgm", Directory.EnumerateFiles(Path.Combine(Sources.Folder, "music"))
            .Select(file => Path.GetFileNameWithoutExtension(file)).Select(name => (name, new Func<byte[]>(() => OggFile.Encode(Band.Play(Score.Read(name)))))))),
        new("aud_se", ["Sounds"], output => Write(output, "aud_se", Effects.All.Select(effect => (effect.Key, new Func<byte[]>(() => OggFile.Encode(effect.Value())))))),
        new("aud_voice", ["Sounds", "Master/Voices.cs"], output => Write(output, "aud_voice",
        [
            (Voices.ShortName, () => OggFile.Encode(new SoundBuffer(0.9))),
            (Voices.LongName, () => OggFile.Encode(new SoundBuffer(2.4))),
        ])),
    ];

    private static void Write(Output output, string bundle, IEnumerable<(string Name, Func<byte[]> Make)> sounds)
    {
        var assets = new BundleWriter();
        foreach (var (name, file) in sounds.AsParallel().AsOrdered().Select(sound => (sound.Name, sound.Make())))
            assets.Add(name, AssetKinds.Sound, file);
        output.WriteBundle(bundle, assets);
    }
}
