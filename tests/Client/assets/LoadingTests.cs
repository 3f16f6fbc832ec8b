/*
 * Tests how bundles are loaded, shared, given back, repacked and limited in number, against a
 * local server. The constructor publishes the bundles and brings a BundleGame up to date, so a
 * test body starts with a service that knows their manifests. Tests ask for something, let
 * stage.Await step until it has ended, and then check. What is still held shows in
 * DependencyRefCount and NumLoadedBundles, so a test that loads must also give back before it
 * compares with zero.
 */
using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Manager;
using Brannock.AssetBundles.Utility;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class LoadingTests : IDisposable
{
    /// <summary>
    /// Each entry gives a name, a text and the needs. Here c is shared by a and b, broken needs a
    /// bundle that is not published, user needs broken, and ring1 and ring2 need each other. The
    /// text in scenra_text is called page, not after its bundle.
    /// </summary>
    private static readonly MadeBundle[] bundles =
    [
        new("a", "a", "b", "c"), new("b", "b", "c"), new("c", "c"), new("d", "d", "a", "sign"), new("sign", "en"), new("ja/sign", "ja", "c"),
        new("broken", "", "b", "nowhere"), new("user", "", "c", "broken"), new("ring1", "", "ring2", "c"), new("ring2", "", "ring1"),
        new("scenra_text", "") { Source = "local_scenra", Asset = "page" },
    ];

    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly SteppedStage stage = new();
    private readonly BundleGame game;

    public LoadingTests()
    {
        // The bundles more0 to more19 need nothing, so in the limit test one request stands for
        // one load.
        Publisher.Publish(server.ContentFolder, 1, [.. bundles, .. Enumerable.Range(0, 20).Select(i => new MadeBundle($"more{i}", ""))]);
        game = new BundleGame(server.Game.ApiAddress);
        game.StartWhole(stage);
    }

    private AssetBundleManager Service => game.Service;

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
        device.Dispose();
    }

    [Fact]
    public void AUseOfABundleIsOneOfAllThatItNeeds()
    {
        var loader = Load("a");
        Assert.Same(loader, Load("a"));
        // One load of a counts a and b once but c twice, for a itself and again through b. Two
        // loads therefore give 2, 2 and 4.
        Assert.Equal((2, 2, 4), Uses());
        stage.Await(() => loader.IsDone);

        Assert.True(Load("a").IsDone);
        Assert.Equal((3, 3, 6), Uses());
        Assert.Equal("a", Service.LoadAsset<TextAsset>("a", "a")!.Text);
        for (var left = 2; left >= 0; left--)
        {
            Assert.True(Service.UnloadBundle("a", true, true));
            Assert.Equal((left, left, left * 2), Uses());
        }

        Assert.False(Service.UnloadBundle("a", true, true));

        // What is given back before it has come goes when it comes.
        loader = Load("a");
        // False here means only that nothing was loaded yet; the return still counts, as the zeros
        // below show.
        Assert.False(Service.UnloadBundle("a", true, true));
        stage.Await(() => loader.IsDone);
        Assert.Equal((0, 0), (Service.NumLoadedBundles, Service.GetAssetBundleMeta("a")?.DependencyRefCount ?? 0));
    }

    [Fact]
    public void WhateverHappensRequestsEndAndLeaveNothingBehind()
    {
        // The seed fixes the numbers drawn, but Await draws too, so the number of steps decides
        // which choice gets which number.
        var random = new Random(1);
        var running = new List<IAssetLoadRequest>();
        var succeeded = 0;
        // Taken before the first request, because the game may hold bundles of its own open.
        var open = Bundle.Open.Count;
        for (var round = 0; round < 400; round++)
        {
            var name = bundles[random.Next(bundles.Length)].Name;
            if (random.Next(12) == 0)
                Service.ClearDownloadQueue();
            if (random.Next(40) == 0)
                Service.AbortAllDownloads();
            running.Add(Service.RequestAsset<TextAsset>(new BundleDownloadParameters(name, Path.GetFileName(name), true, "", null, random.Next(5) == 0))!);
            // At each check this wait ends nine times out of ten, so new requests overlap with
            // unfinished ones.
            if (random.Next(2) == 0)
                stage.Await(() => random.Next(10) > 0 || running.TrueForAll(request => request.IsDone), "A request has no end");
            GiveBack(running.FindAll(request => request.IsDone && random.Next(3) == 0));
        }

        stage.Await(() => running.TrueForAll(request => request.IsDone), "A request has no end");
        GiveBack([.. running]);
        // Of 400 requests at least one must succeed and at least one fail; otherwise the run has
        // not tried both ways.
        Assert.InRange(succeeded, 1, 399);
        Assert.Equal(0, Service.NumLoadedBundles);

        // What was given up while it was being read goes as soon as that has ended.
        stage.Await(() => Bundle.Open.Count == open && Array.TrueForAll(bundles, bundle => Service.GetAssetBundleMeta(bundle.Name) is null), "A bundle stays open");

        // The list passed in must not be running itself, since the loop removes from that. FindAll
        // and the spread both make a new one.
        void GiveBack(List<IAssetLoadRequest> done)
        {
            foreach (var request in done)
            {
                running.Remove(request);
                if (request.IsError)
                    continue;
                succeeded++;
                Assert.True(Service.UnloadBundle(((AssetLoadRequestBase)request).AssetBundleName, true, true));
            }
        }
    }

    [Fact]
    public void AScenarioThatEndsWhileItsFilesLoadGivesTheirBundlesBack()
    {
        var file = new MorvekScenraResourceAsset(new ScenarioFileInfo("Text/page.txt", ScenarioFileType.Text));
        file.StartLoading();
        file.Unload();
        // Without this first wait the next would pass at once, as the count is still zero before
        // the load.
        stage.Await(() => Service.NumLoadedBundles > 0, "The bundle never comes");
        stage.Await(() => Service.NumLoadedBundles == 0, "The bundle stays");
    }

    [Theory]
    [InlineData("a", "a")]
    [InlineData("missing", null)]
    [InlineData("../a", null)]
    public void AVideoComesOutOfItsBundleAsAFile(string name, string? content)
    {
        var answers = new List<string>();
        new SceneObject("Player").AddComponent<Camera>().StartTask(BundleUtils.ExtractVideo("a", name, answers.Add));
        stage.Await(() => answers.Count > 0 && Service.NumLoadedBundles == 0);
        // Single also checks that the callback came just once. A null or empty path counts as no
        // file.
        Assert.Equal(content, answers.Single() is { Length: > 0 } path ? File.ReadAllText(path) : null);
    }

    [Fact]
    public void ABundleIsPackedByTheFirstRuleForItAndCanThenBeRead()
    {
        var text = string.Concat(Enumerable.Repeat("むかしむかし", 1000));
        // The order of these rules matters. The name card_text fits both and is unpacked by the
        // first, words and broken fit only the second, and notes.md has a dot and fits neither, so
        // its file stays as it is.
        Service.CompressionHandler.AddCompressionRule(new RegexCompressionRule("tex_*", BundleCompression.Uncompressed));
        Service.CompressionHandler.AddCompressionRule(new RegexCompressionRule("^[^.]*$", BundleCompression.Lz4));
        var plain = new BundleWriter();
        plain.AddText("tale", text);

        var packed = Pack("words", plain.ToArray());
        Assert.InRange(new FileInfo(packed.OutputPath).Length, 1, 1000);
        Assert.Equal(text, Bundle.FromFile("packed", packed.OutputPath).Load<TextAsset>("tale")!.Text);
        Assert.Equal(plain.ToArray(), File.ReadAllBytes(Pack("card_text", File.ReadAllBytes(packed.OutputPath)).OutputPath));
        Assert.True(Pack("broken", [1, 2, 3]) is { IsError: true, ResultStatus: not 0 });
        Assert.True(Pack("notes.md", [1]) is { IsError: false } untouched && untouched.OutputPath == untouched.InputPath);

        CompressionResult Pack(string name, byte[] content)
        {
            var path = Path.Combine(Files.Persistent, name);
            File.WriteAllBytes(path, content);
            CompressionResult? result = null;
            Service.CompressionHandler.RecompressIfNeeded(new FileInfo(path), done => result = done);
            stage.Await(() => result is not null);
            return result!;
        }
    }

    [Fact]
    public void OnlySoManyBundlesLoadAtATime()
    {
        var loaders = Enumerable.Range(0, 20).Select(i => Load($"more{i}")).ToList();
        Assert.Equal(6, loaders.Count(loader => loader.IsDownloadStarted));
        var most = 0;
        // The condition also measures: at each check it notes how many loads have started but not
        // ended, and keeps the highest count.
        stage.Await(() =>
        {
            most = Math.Max(most, loaders.Count(loader => loader is { IsDownloadStarted: true, IsDone: false }));
            return loaders.TrueForAll(loader => loader.IsDone);
        });
        Assert.InRange(most, 1, 6);
        Assert.DoesNotContain(loaders, loader => loader.IsError);
    }

    private IAssetBundleLoader Load(string bundle) => Service.LoadAssetBundle(bundle, false)!;

    private (int, int, int) Uses() => (UsesOf("a"), UsesOf("b"), UsesOf("c"));

    private int UsesOf(string bundle) => Service.GetAssetBundleMeta(bundle)?.DependencyRefCount ?? 0;
}
