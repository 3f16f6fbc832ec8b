/*
 * Tests the addresses that a bundle source builds, the reading and refusal of manifests, and the
 * comparison of two manifests with what the device holds. The address and parsing tests need no
 * server, since they work on fixed texts. The comparison first runs a whole update, so that one
 * bundle with a known hash is on the device, and then feeds small handmade manifests to the diff
 * tool.
 */
using Brannock.AssetBundles;
using Brannock.AssetBundles._Internal;
using Engine;
using Newtonsoft.Json;
using Xunit;

namespace Client.Tests;

/// <summary>What a source says about its bundles, and where they are.</summary>
public sealed class SourceTests : IDisposable
{
    /// <summary>
    /// A well-formed hash of 32 hex digits that belongs to no published bundle.
    /// </summary>
    private const string Hash = "00112233445566778899aabbccddeeff";

    private readonly NewDevice device = new();
    private readonly SteppedStage stage = new();

    public void Dispose()
    {
        stage.Dispose();
        device.Dispose();
    }

    /// <summary>
    /// The platform's source adds no folder of its own, a localized one puts the language before
    /// its name, and a slash at the end of the host is not doubled. An empty host falls back to
    /// 127.0.0.1.
    /// </summary>
    [Theory]
    [InlineData("Platform", false, AssetBundleSourceMode.FromRemote, "http://host/7", "http://host/7/Android/")]
    [InlineData("master", false, AssetBundleSourceMode.FromCache, "http://host/7/", "http://host/7/Android/master/")]
    [InlineData("voices", true, AssetBundleSourceMode.FromRemote, "http://host/7", "http://host/7/Android/ja/voices/")]
    [InlineData("master", false, AssetBundleSourceMode.FromRemote, "", "http://127.0.0.1/Android/master/")]
    [InlineData("Platform", false, AssetBundleSourceMode.FromBackup, "http://host/7", "file://{shipped}/copy/Android/")]
    public void EachSourceHasItsAddress(string name, bool isLocalized, AssetBundleSourceMode mode, string host, string address)
    {
        GameDatabase.LoadLocalSettings();
        var source = new AssetBundleSource(new AssetBundleSourceParams
        {
            Name = name,
            SourceMode = AssetBundleSourceType.RemoteServer,
            IsLocalized = isLocalized,
            androidUseBackup = true,
            localBackupSourceName = "Android",
        });
        source.SetMode(mode, host, mode == AssetBundleSourceMode.FromBackup ? "copy" : "Android");
        // Attribute values must be constants, so the shipped folder is filled in only here.
        Assert.Equal(address.Replace("{shipped}", Files.Shipped) + "card", source.GetBundleUrl("card"));
    }

    [Fact]
    public void AManifestKeepsItsFormAndItsBundles()
    {
        // The crc is larger than a signed 32-bit number can hold. Need 9 has no entry and comes
        // back as an empty name, while 8 becomes ja/b.
        const string Text = $$"""{"version":2,"bundles":[{"id":7,"n":"a","sz":10,"crc":4000000000,"h":"{{Hash}}","dep":[9,8]},{"id":8,"n":"ja/b","sz":1,"crc":0,"h":"{{Hash}}","dep":[]}]}""";
        var manifest = CustomBundleManifestV2.Parse(Text)!;
        var text = new StringWriter();
        new Brannock.Serialization.JsonWriter(text).SerializeObject(manifest);
        Assert.Equal(Text, text.ToString());
        Assert.Equal(["", "ja/b"], manifest.GetDependencies("a"));
        // The unknown c adds 0 to the total, so 10 + 1 gives 11.
        Assert.Equal((11, 0, 4000000000, default), (manifest.GetTotalBundleSize(["a", "ja/b", "c"]), manifest.GetBundleSize("c"), manifest.GetBundleCrc("a"), manifest.GetBundleHash("c")));

        // A part of it is none, wherever it was cut off.
        for (var end = 1; end < Text.Length; end++)
        {
            var part = Text[..end];
            Assert.True(Record.Exception(() => CustomBundleManifestV2.Parse(part)) is JsonException or FormatException, part);
        }
    }

    /// <summary>
    /// The first two texts lack closing brackets. The others repeat an id or a name, shorten the
    /// hash, use a path that is not a plain name with at most a language before it, or have no
    /// name.
    /// </summary>
    [Theory]
    [InlineData("""{"version":2,"bundles":[{"id":1,"n":"a"},{"id":2,"n":"b"}""")]
    [InlineData("""{"version":2,"bundles":[{"id":1,"n":"a"}]""")]
    [InlineData("""{"bundles":[{"id":1,"n":"a"},{"id":1,"n":"b"}]}""")]
    [InlineData("""{"bundles":[{"id":1,"n":"a"},{"id":2,"n":"a"}]}""")]
    [InlineData("""{"bundles":[{"id":1,"n":"a","h":"12"}]}""")]
    [InlineData("""{"bundles":[{"id":1,"n":"../a"}]}""")]
    [InlineData("""{"bundles":[{"id":1,"n":"/a"}]}""")]
    [InlineData("""{"bundles":[{"id":1,"n":"ja/a/b"}]}""")]
    [InlineData("""{"bundles":[{"id":1}]}""")]
    public void AManifestThatIsNotSoundIsRefused(string text)
    {
        var error = Record.Exception(() => CustomBundleManifestV2.Parse(text));
        // If nothing was thrown, error is null and matches neither type, so an accepted manifest
        // fails the test.
        Assert.True(error is JsonException or FormatException, error?.ToString());
    }

    [Fact]
    public void ManifestsDifferInWhatTheDeviceLacks()
    {
        using var server = new LocalServer(TimeProvider.System);
        Publisher.Publish(server.ContentFolder, 1, new MadeBundle("here", ""));
        var game = new BundleGame(server.Game.ApiAddress);
        game.StartWhole(stage);
        var here = game.Service.Sources.GetAssetBundleHash("", "here", false)!.Value.ToString();
        // Each manifest is written as name, hash and crc. With the hash already on the device, a
        // changed crc or a crc of 5 without an old entry fetches the bundle again, but a crc of 0
        // does not. In the last case both manifests agree, yet the device lacks that hash, so it
        // is fetched.
        foreach (var (old, now, downloads, removed) in new[]
        {
            ($"here {here} 5", $"here {here} 5", "", ""),
            ($"here {here} 5", "", "", "here"),
            ($"here {here} 5", $"here {here} 6", "here", "here"),
            ("", $"here {here} 5", "here", "here"),
            ("", $"here {here} 0", "", ""),
            ("", $"new {Hash} 5", "new", ""),
            ($"here {Hash} 5", $"here {Hash} 5", "here", ""),
        })
        {
            var differences = new BundleManifestDiffTool();
            Assert.True(differences.Run("Platform", Manifest(old), Manifest(now)));
            // A second run for the same source is refused, and its swapped manifests must not
            // alter the merged result.
            Assert.False(differences.Run("Platform", Manifest(now), Manifest(old)));
            var result = differences.MergeResults();
            Assert.Equal((downloads, removed), (string.Join(' ', result.NewBundlesDownloadList.Select(entry => entry.BundleDownload.BundleName)), string.Join(' ', result.RemovedBundles)));
        }

        // An empty text splits into one part, not three, and so gives the empty manifest. Size and
        // needs are left out, which the parser accepts.
        static CustomBundleManifestV2 Manifest(string bundle) => bundle.Split(' ') is [var name, var hash, var crc]
            ? CustomBundleManifestV2.Parse($$"""{"bundles":[{"id":1,"n":"{{name}}","crc":{{crc}},"h":"{{hash}}"}]}""")!
            : CustomBundleManifestV2.Empty;
    }
}
