/*
 * Checks the client's bundle update against a local server: what it fetches, deletes, asks and
 * reports. A test publishes a numbered set of bundles, calls Start and compares the Run that comes
 * back. Start reads the named bundles before it updates, so Run.Texts shows what the start before
 * has left, not what this one fetches. Downloads stay in the player's folder from one Start to the
 * next within a test, so the order of Publish and Start calls decides what is expected. xUnit
 * makes a new instance, with its own device and server, for each test case.
 */
using Brannock.AssetBundles;
using Brannock.AssetBundles.Update;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class UpdateTests : IDisposable
{
    private readonly NewDevice player = new("title");
    private readonly LocalServer server = new(TimeProvider.System);

    public void Dispose()
    {
        server.Dispose();
        player.Dispose();
    }

    [Fact]
    public void AnUpdateAsksOnceAndFetchesWhatHasChanged()
    {
        Publish(1, new("title", "one"), new("kept", "one"), new("changed", "one"), new("gone", "one"), new("sign", "en one"), new("ja/sign", "ja one"), new("cards", "one") { Source = "master" });
        // Nothing has been downloaded yet, so the title reads as it came with the program; then
        // all seven bundles are fetched. The question is blanked because its size is not compared
        // here.
        Assert.Equal(new Run(UpdateStepStatus.Finished, 7, "shipped"), Start("title") with { Question = null });
        Assert.Equal(new Run(UpdateStepStatus.UpdateNotNeeded, 0, "one"), Start("title"));

        // Compared with version 1, "changed" and "ja/sign" have new texts, "new" is added and
        // "gone" is dropped. That makes three downloads, and the question must name the sum of
        // these three sizes. "sign" is read in its "ja" form, so "one ja one" comes from two
        // bundles.
        var sizes = Publish(2, new("title", "one"), new("kept", "one"), new("changed", "two"), new("new", "two"), new("sign", "en one"), new("ja/sign", "ja two"), new("cards", "one") { Source = "master" });
        Assert.Equal(new Run(UpdateStepStatus.Finished, 3, "one ja one") { Question = sizes["changed"] + sizes["new"] + sizes["ja/sign"] }, Start("changed", "sign"));
        Assert.Equal(new Run(UpdateStepStatus.UpdateNotNeeded, 0, "one two two ja two"), Start("kept", "changed", "new", "sign"));

        // Nothing to fetch is still something to delete, and to remember.
        Publish(3, new("title", "one"), new("changed", "two"), new("sign", "en one"), new("ja/sign", "ja two"));
        // The player is asked even about an empty download, with a size of 0; Run keeps that apart
        // from null, which means that no question came.
        Assert.Equal(new Run(UpdateStepStatus.UpdateNotNeeded, 0, "") { Question = 0 }, Start());
        Assert.Equal(new Run(UpdateStepStatus.UpdateNotNeeded, 0, "two -"), Start("changed", "kept"));
        Assert.Equal(["00003"], Directory.GetDirectories(PlayerFolder.PathOf("bundle_cache", "source_data")).Select(Path.GetFileName));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ANewerProgramDoesNotStartOnTheBundlesOfAnOlderOne(int version)
    {
        Publish(1, new("title", "one"), new("kept", "one"), new("cards", "one") { Source = "master" });
        Start();

        Publish(version, new("title", "two"), new("kept", "one"), new("cards", "two") { Source = "master" });
        Files.Write(Path.Combine(Files.Shipped, ShippedEdition.FileName), "newer");
        // The downloaded title "one" must give way to the shipped one until the update has run.
        // Title and cards are fetched; "kept" has not changed, and its earlier download still
        // serves, as the next start shows.
        Assert.Equal(new Run(UpdateStepStatus.Finished, 2, "shipped"), Start("title") with { Question = null });
        Assert.Equal(new Run(UpdateStepStatus.UpdateNotNeeded, 0, "two one"), Start("title", "kept"));
    }

    [Theory]
    [InlineData("hit damaged")]
    [InlineData("hit short")]
    [InlineData("hit cut")]
    [InlineData("hit missing")]
    [InlineData("Android_manifest short")]
    [InlineData("Android_manifest damaged")]
    [InlineData("Android_manifest missing")]
    [InlineData("master/master_manifest cut")]
    public void AFileThatArrivesBrokenIsToldAndFetchedAnewNextTime(string fault)
    {
        Publish(1, [.. Enumerable.Range(0, 10).Select(i => new MadeBundle($"other{i}", "one")), new("hit", "one")]);
        Assert.True(server.Game.Faults.TryAdd($"content/bundles/1/Android/{fault}", out _));
        // "is var" matches whatever Start returns and merely names it, so that two of its values
        // can be compared without a second start.
        Assert.Equal((UpdateStepStatus.Error, 1), Start() is var broken ? (broken.Status, broken.Dialogs) : default);

        server.Game.Faults.Clear();
        Assert.Equal((UpdateStepStatus.Finished, 0), Start() is var whole ? (whole.Status, whole.Dialogs) : default);
        Assert.Equal(new Run(UpdateStepStatus.UpdateNotNeeded, 0, "one one"), Start("hit", "other9"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatABrokenOffUpdateHasReplacedGoesWithTheNextOne(int version)
    {
        Publish(1, [.. Enumerable.Range(0, 10).Select(i => new MadeBundle($"other{i}", "one")), new("hit", "one")]);
        Start();

        // The content of a newer program may come under the old number.
        var news = Enumerable.Range(0, 10).Select(i => new MadeBundle($"other{i}", "two")).Append(new("hit", "two")).ToArray();
        Publish(version, news);
        Publisher.Ship(Files.Shipped, news);
        Files.Write(Path.Combine(Files.Shipped, ShippedEdition.FileName), "newer");
        // "hit" breaks off when others may already have replaced their files, so the cache can
        // hold old and new content side by side.
        Assert.True(server.Game.Faults.TryAdd($"content/bundles/{version}/Android/hit cut", out _));
        Assert.Equal(UpdateStepStatus.Error, Start().Status);
        server.Game.Faults.Clear();
        Assert.Equal(UpdateStepStatus.Finished, Start().Status);

        // Each file is named by its bundle and the version.
        var files = Directory.GetFiles(PlayerFolder.PathOf("bundle_cache"), "*.bundle", SearchOption.AllDirectories);
        // The part before the first hyphen is the bundle's name; finding it twice would mean that
        // a replaced file was left behind. With the count below, one file remains for each of the
        // eleven bundles.
        Assert.Distinct(files.Select(file => Path.GetFileName(file).Split('-')[0]));
        Assert.Equal(news.Length, files.Length);
    }

    [Theory]
    [InlineData("status=500")]
    [InlineData("result=100000")]
    [InlineData("unreadable")]
    [InlineData("nopayload")]
    public void AStartThatHearsNoVersionFindsItsBundlesAgainWithTheUpdate(string fault)
    {
        Publish(1, new("title", "one"), new("other", "one"));
        Start();
        Assert.True(server.Game.Faults.TryAdd($"client/assetbundle_version {fault} once", out _));
        using var stage = new SteppedStage();
        var game = new BundleGame(server.Game.ApiAddress);
        game.Start();
        stage.Await(() => game.HasStarted is not null, "The game has not started");
        // Without a version from the server the earlier downloads are not used: the title falls
        // back to the shipped bundle, and "other" cannot be read at all.
        Assert.Equal(["shipped", "-"], game.Read(stage, "title", "other"));
        game.Update();
        stage.Await(() => game.Result is not null, "The update has not ended");
        Assert.Equal(["one", "one"], game.Read(stage, "title", "other"));
        Assert.Empty(game.Questions);
    }

    [Fact]
    public void AnUpdateThatTheDeviceCannotSaveIsTold()
    {
        Publish(1, new MadeBundle("new", "one"));
        // A folder stands where the manifest file has to go, so saving fails. Deleting it later is
        // not recursive and would throw if anything had been put inside.
        var obstacle = Directory.CreateDirectory(PlayerFolder.PathOf("bundle_cache", "source_data", "00001", "master_manifest"));
        Assert.Equal((UpdateStepStatus.Error, 1), Start() is var broken ? (broken.Status, broken.Dialogs) : default);
        obstacle.Delete();
        Assert.Equal((UpdateStepStatus.Finished, 0), Start() is var whole ? (whole.Status, whole.Dialogs) : default);
    }

    [Fact]
    public void ABundleWhoseNeedsCannotBeMetFailsAndACircleLoads()
    {
        // The third argument names what a bundle needs. "nowhere" does not exist, so "lonely"
        // fails and "user" fails with it, while the ring of three and the bundle that needs itself
        // still load.
        Publish(1, new("lonely", "a", "nowhere"), new("user", "b", "lonely"), new("ring1", "c", "ring2"), new("ring2", "d", "ring3"), new("ring3", "e", "ring1"), new("self", "f", "self"));
        Start();
        using var log = new LogLines();
        Assert.Equal("- - c d e f -", Start("lonely", "user", "ring1", "ring2", "ring3", "self", "unknown").Texts);
        Assert.Equal(2, log.Take().Split("Circular Dependency Detected!").Length - 1);
    }

    [Fact]
    [Trait("Kind", "Long")]
    public void AfterAKillAtAnyMomentTheNextStartCompletesTheUpdate()
    {
        const int Sides = 5;
        const int Kills = 10;
        // Each version has twelve of the fifteen bundles, and the texts change with every third
        // number. For example, b2 reads "1" in versions 1 and 2, is missing from version 3 because
        // 5 % 5 is 0, and comes back as "2" in version 4.
        static List<MadeBundle> Bundles(int version) =>
            [.. Enumerable.Range(0, 15).Where(i => (i + version) % 5 != 0).Select(i => new MadeBundle($"b{i}", $"{(i + version) / 3}"))];

        Parallel.For(0, Sides, new ParallelOptions { MaxDegreeOfParallelism = Sides }, side =>
        {
            using var server = new LocalServer(TimeProvider.System);
            using var game = new KilledGame(KilledUpdate.Role, (KilledUpdate.ServerVariable, server.Game.ApiAddress.AbsoluteUri));
            Publisher.Ship(KilledUpdate.ShippedFor(game.Folder));
            Publisher.Publish(server.ContentFolder, 1, [.. Bundles(1)]);
            var random = new Random(side);
            for (var version = 1; version <= Kills; version++)
            {
                // From the second round on, this start follows a kill during the update to the
                // same version, and must still end with that version's bundles.
                Assert.EndsWith(string.Join(' ', Bundles(version).Select(bundle => $"{bundle.Name}={bundle.Text}")), game.Start());

                Publisher.Publish(server.ContentFolder, version + 1, [.. Bundles(version + 1)]);
                server.Game.Requests.Take();
                var end = game.Tell("update");
                // Lets up to 19 requests go by before the kill, or fewer if the update ends first;
                // with 0 it does not wait for any.
                for (var left = random.Next(20); left > 0 && !end.IsCompleted; Thread.Yield())
                    left -= server.Game.Requests.Take().Count;
                Thread.Sleep(random.Next(3));
                game.Kill();
                end.Wait();
            }
        });
    }

    private Dictionary<string, long> Publish(int version, params MadeBundle[] bundles) => Publisher.Publish(server.ContentFolder, version, bundles);

    /// <summary>Starts the game anew, reads some bundles as they are then, and brings it up to date.</summary>
    private Run Start(params string[] bundles)
    {
        using var stage = new SteppedStage();
        var game = new BundleGame(server.Game.ApiAddress);
        server.Game.Requests.Take();
        game.Start();
        stage.Await(() => game.HasStarted is not null, "The game has not started");
        Assert.True(game.HasStarted);
        var texts = string.Join(' ', game.Read(stage, bundles));
        game.Update();
        stage.Await(() => game.Result is not null, "The update has not ended");
        var requests = server.Game.Requests.Take().Select(request => request.Path).Where(path => path.StartsWith("content/bundles/")).ToLookup(path => path.EndsWith("_manifest"));
        if (game.Dialogs == 0)
            Assert.Distinct(requests[true]);
        // Single throws if there was more than one question, which holds every update that goes
        // through Start to asking once.
        return new Run(game.Result!.UpdateResult, requests[false].Count(), texts) { Question = game.Questions.Count == 0 ? null : game.Questions.Single(), Dialogs = game.Dialogs };
    }

    /// <param name="Status">How the update has ended.</param>
    /// <param name="Fetched">How many bundles were fetched.</param>
    /// <param name="Texts">What was read before the update.</param>
    private sealed record Run(UpdateStepStatus Status, int Fetched, string Texts)
    {
        /// <summary>The size that the player was asked about, if they were.</summary>
        public long? Question { get; init; }

        /// <summary>How many dialogs about failures they saw.</summary>
        public int Dialogs { get; init; }
    }
}
