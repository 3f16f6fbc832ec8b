using Content.Building;
using Content.Sounds.Voices;
using Engine;

namespace Content.Sounds;

/// <summary>A bundle for the music that comes with the program, one for each further piece, and one for each <see cref="SoundSet"/>.</summary>
internal sealed class SoundSteps : IStepSet
{
    /// <summary>What every sound is made with.</summary>
    public const string Tools = "Sounds/*.cs";

    private const string Music = "music";
    private const string ShippedMusic = "music/*.txt";

    /// <summary>The names of the sounds by the category that loads them.</summary>
    public static ILookup<string, string> Categories =>
        Sets.Of<SoundSet>().SelectMany(set => set.Sounds.Keys, (set, name) => (set.Category, Name: name))
            .Concat(Pieces).Concat(CardVoices.Sounds.Keys.Select(name => (CardVoices.Category, Name: name))).ToLookup(sound => sound.Category, sound => sound.Name);

    public IEnumerable<Step> Steps =>
    [
        Bundle("aud_bgm", [ShippedMusic], () => Sources.FilesOf(ShippedMusic).Select(file => Piece(Music, Path.GetFileNameWithoutExtension(file)))),
        .. Pieces.Select(piece =>
            Bundle($"aud_bgm_{piece.Name}", [$"{Music}/{piece.Category}/{piece.Name}.txt"], () => [Piece($"{Music}/{piece.Category}", piece.Name)])),
        .. Sets.Of<SoundSet>().Select(set => Bundle($"aud_{set.GetType().Name}", [set.Source], () => set.Sounds)),
        Bundle("aud_voice", ["Sounds/Voices", "tables/voices.csv"], () => CardVoices.Sounds) with { Circumstances = string.Join(' ', CardVoices.Sounds.Keys) },
    ];

    /// <summary>The scores that lie in a folder named after their category.</summary>
    private static IEnumerable<(string Category, string Name)> Pieces =>
        Sources.FilesOf(Music).Except(Sources.FilesOf(ShippedMusic)).Select(file => (Path.GetFileName(Path.GetDirectoryName(file))!, Path.GetFileNameWithoutExtension(file)));

    private static KeyValuePair<string, Func<SoundBuffer>> Piece(string folder, string name) => new(name, () => Band.Play(Score.Read(name, folder)));

    private static Step Bundle(string bundle, string[] sources, Func<IEnumerable<KeyValuePair<string, Func<SoundBuffer>>>> sounds) => new(bundle, [Tools, .. sources], output =>
    {
        var assets = new BundleWriter();
        foreach (var (name, file) in sounds().AsParallel().AsOrdered().Select(sound => (sound.Key, OggFile.Encode(sound.Value()))))
            assets.Add(name, AssetKinds.Sound, file);
        output.WriteBundle(bundle.ToLowerInvariant(), assets);
    })
    { IsSlow = true };
}
