/*
 * Tests how named resources hold on to the bundles they come from, and how the asset pool keeps
 * answers. The constructor publishes bundles and a resource database, updates the game, and only
 * then initializes the GameResourceManager, which the tests share with it. Load runs a group
 * through a cache and waits for its result, and Uses shows the counts of bundles one and two as
 * text.
 */
using Brannock.AssetBundles;
using Brannock.Resource;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class ResourceTests : IDisposable
{
    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly SteppedStage stage = new();
    private readonly BundleGame game;
    private readonly GameResourceManager resources;

    public ResourceTests()
    {
        var both = new BundleWriter();
        both.AddText("a", "a");
        both.AddText("b", "b");
        // Bundle one holds both a and b, so two names share it. The text d lies in a bundle with
        // an unknown need, which makes its load fail.
        Publisher.Publish(
            server.ContentFolder,
            1,
            new("one", "") { File = both.ToArray() },
            new("two", "c") { Asset = "c" },
            new("broken", "d", "nowhere") { Asset = "d" },
            new("res_resourcedatabase", "") { File = GameTemplates.ToBundle("ResourceDatabase") });
        game = new BundleGame(server.Game.ApiAddress);
        game.StartWhole(stage);
        resources = GameResourceManager.Instance!;
        var task = resources.StartTask(resources.Initialize());
        stage.Await(() => task.IsDone);
    }

    public void Dispose()
    {
        // The manager comes from a static Instance, so it is shut down here, while the stage still
        // exists.
        resources.Shutdown();
        stage.Dispose();
        server.Dispose();
        device.Dispose();
    }

    [Fact]
    public void ABundleStaysAsLongAsACacheHasANameOutOfIt()
    {
        var cache = new ResourceCache("Menu cache");
        Assert.Equal((true, "1 1"), (Load(cache, "a", "c"), Uses()));
        // The count of one stays at 1, because this cache already holds that bundle through a.
        // Only another cache adds a use.
        Assert.Equal((true, "1 1"), (Load(cache, "a", "b"), Uses()));
        Assert.Equal((true, "2 1"), (Load(new ResourceCache("Other"), "b"), Uses()));
        Assert.Equal("a", GameResourceManager.GetAsset<TextAsset>(" a\u3000", cache)!.Text);
        Assert.Null(GameResourceManager.GetAsset<TextAsset>("d", cache));

        var left = "";
        // The cache loaded a twice, so it takes two returns; the third changes nothing. Bundle one
        // is still held through b until the last step, and the 1 that remains belongs to the other
        // cache.
        foreach (var name in new[] { "a", "a", "a", "c", "b" })
        {
            resources.UnloadResource(name, cache);
            left += Uses() + ",";
        }

        Assert.Equal("2 1,2 1,2 1,2 0,1 0,", left);
    }

    [Fact]
    public void APreloadBringsAllOrLeavesNothing()
    {
        var cache = new ResourceCache("");
        // The load of d fails, so a is dropped again too, although its own bundle is sound.
        Assert.False(Load(cache, true, "a", "d"));
        Assert.Equal(("0 0", null), (Uses(), ((IResourceCacheInternal)cache).GetRef("a")));
        Assert.True(Load(cache, true, "a", "c"));
        Assert.Equal("c", ((IResourceCacheInternal)cache).GetPreloadAsset<TextAsset>("c")!.Text);
        Assert.Equal(("two", null, ""), (Bundle("tex_cards", 5), Bundle("tex_cards", 6), Bundle("tex_shields", 5)));

        static string? Bundle(string mapping, int id) => GameResourceManager.Database!.GetBundleNameForCustomMapping(mapping, id);
    }

    [Fact]
    public void ThePoolAnswersFromMemoryAndForgetsTheOldest()
    {
        var pool = AssetPool.Instance!;
        var texts = new List<string?>();
        void Ask(string bundle, string name) => pool.ReqestAssetListener<TextAsset>(bundle, name, text => texts.Add(text?.Text));

        Ask("one", "a");
        Ask("one", "a");
        Ask("one", "missing");
        stage.Await(() => texts.Count == 3);
        // No wait follows these two, so both answers must come during the call, even the null for
        // the missing name.
        Ask("one", "a");
        Ask("one", "missing");
        // The first three answers may come in any order; sorting downwards puts null last.
        Assert.Equal(["a", "a", null], texts.Take(3).OrderByDescending(text => text));
        Assert.Equal(["a", null], texts.Skip(3));

        pool.SetPoolLevel(PoolLevel.Forever);
        Enumerable.Range(0, 10).ToList().ForEach(i => pool.AddAsset("made", $"{i}", i));
        pool.SetPoolLevel(PoolLevel.MyDeck);
        // This makes 299 entries under made, besides those from one, of which 99 remain in total.
        // Entry 9 outlives newer ones because it was added at Forever.
        Enumerable.Range(10, 289).ToList().ForEach(i => pool.AddAsset("made", $"{i}", i));
        stage.Await(() => true);
        Assert.Equal((99, true, false), (pool.FindAssetDataList("made").Count + pool.FindAssetDataList("one").Count, pool.Exist("made", "9"), pool.Exist("one", "a")));
        pool.SetPoolLevel(PoolLevel.NoPool);
        Ask("two", "c");
        stage.Await(() => texts.Count == 6);
        Assert.Equal(("c", false), (texts[5], pool.Exist("two", "c")));
    }

    private string Uses() => $"{UsesOf("one")} {UsesOf("two")}";

    private int UsesOf(string bundle) => game.Service.GetAssetBundleMeta(bundle)?.DependencyRefCount ?? 0;

    private bool Load(ResourceCache cache, params string[] names) => Load(cache, false, names);

    private bool Load(ResourceCache cache, bool isPreload, params string[] names)
    {
        var group = new ResourceGroup { IsPreload = isPreload, Resources = [.. names.Select(name => ResourceRef.Parse(name, null))] };
        // Null means not ended yet, which keeps a failed load apart from one that is still
        // running.
        bool? result = null;
        resources.InitializeResources<TextAsset>(group, cache, isLoaded => result = isLoaded);
        stage.Await(() => result is not null);
        return result!.Value;
    }
}
