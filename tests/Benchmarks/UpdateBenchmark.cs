/*
 * Measures a client that updates from content version 1 to 2, against a server in the same
 * process. Run publishes both versions, has Install write version 1 to a device folder once, and
 * lets Update play three rounds on copies of it: the update, loading and unloading 300 bundles,
 * then 120 frames of player changes. Run takes the best value of each measure, but every round
 * must have fetched exactly 200 bundles. Files and GameDatabase are shared by the whole process,
 * so rounds run one after another and each sets them before it starts its game.
 */
using System.Diagnostics;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Utility;
using Brannock.Utility;
using Client.Tests;
using Engine;
using Server;

/// <summary>
/// While 200 of 10,000 bundles are replaced, the loading screen keeps moving: no frame takes longer than 50 ms. What was loaded leaves no memory behind.
/// Afterwards the player changes in every frame, and saving them makes none longer than the screen shows it.
/// </summary>
internal static class UpdateBenchmark
{
    private const int Bundles = 10_000;
    private const int Changed = 200;
    private const int Loaded = 300;
    private const int Changes = 120;
    private const double AllowedFrame = 50;
    /// <summary>
    /// One frame at 60 a second, about 16.7 ms.
    /// </summary>
    private const double AllowedChange = 1000 / 60.0;
    private const double AllowedRest = 2;

    public static bool Run()
    {
        var folder = Directory.CreateTempSubdirectory("update").FullName;
        // Started on a pool thread, so that nothing in the start has to come back to this one,
        // which blocks until the result is there.
        var server = Task.Run(() => GameServer.StartAsync(new GameServerOptions
        {
            DataFolder = Path.Combine(folder, "server"),
            ContentFolder = Path.Combine(folder, "content"),
        })).Result;
        try
        {
            Files.Shipped = Path.Combine(folder, "shipped");
            Publisher.Ship(Files.Shipped);
            Publish(folder, 1);
            Publish(folder, 2);
            var device = Path.Combine(folder, "device");
            Install(folder, device);

            // The first round also compiles the code, and a busy machine can hold up a frame of the others.
            var rounds = Enumerable.Range(0, 3).Select(i => Update(device, Path.Combine(folder, $"round{i}"), server.ApiAddress)).ToList();
            // The three minimums may come from different rounds, so one hold-up spoils no more
            // than the values of its own round.
            var frame = rounds.Min(round => round.Frame);
            var change = rounds.Min(round => round.Change);
            var rest = rounds.Min(round => round.Rest);
            var isMet = frame <= AllowedFrame && change <= AllowedChange && rest <= AllowedRest && rounds.TrueForAll(round => round.Downloads == Changed);
            Console.WriteLine($"update of {rounds[0].Downloads} of {Bundles} bundles: longest frame {frame:0} of {AllowedFrame} ms, {change:0.0} of {AllowedChange:0.0} ms as the player changes, {rest:0.0} of {AllowedRest} MB stay behind: {(isMet ? "met" : "MISSED")}");
            return isMet;
        }
        finally
        {
            // The server keeps its data in the folder, so it has to stop before the folder is
            // deleted.
            Task.Run(server.DisposeAsync().AsTask).Wait();
            Directory.Delete(folder, true);
        }
    }

    /// <summary>
    /// The first 200 texts end in the version and the others in 0, so just those 200 differ:
    /// bundle5 ends in 1, then in 2, but bundle250 in 0 both times. The first 300 are 10,001
    /// characters long, about 6 MB as strings, so texts that stay in memory exceed the 2 MB
    /// allowed.
    /// </summary>
    private static void Publish(string folder, int version) => Publisher.Publish(
        Path.Combine(folder, "content"),
        version,
        [.. Enumerable.Range(0, Bundles).Select(i => new MadeBundle($"bundle{i}", new string('x', i < Loaded ? 10_000 : 10) + (i < Changed ? version : 0)))]);

    /// <summary>Puts the first version on a device, without all the downloads.</summary>
    private static void Install(string folder, string device)
    {
        _ = new Stage();
        Files.Persistent = device;
        var cache = BundleStore.Current.AddCache(Path.Combine(device, Const.CACHE_FOLDER, Const.DEFAULT_CACHE_NAME));
        foreach (var source in new[] { "Android", "master", "local_scenra" })
        {
            // Path.Combine drops the empty part: the Android manifest lies in the folder Android
            // itself, the one of master in Android/master.
            var host = Path.Combine(folder, "content", "bundles", "1", "Android", source == "Android" ? "" : source);
            var manifest = CustomBundleManifestV2.Parse(StringUtil.CreateFromCompressedStream(File.OpenRead(Path.Combine(host, source + "_manifest"))))!;
            ManifestUtil.SaveManifestV2(source, 1, manifest);
            foreach (var entry in manifest.GetEntries())
                cache.Add(entry.Name, entry.Hash, File.ReadAllBytes(Path.Combine(host, entry.Name)));
        }

        GameDatabase.LoadLocalSettings();
        // Has to agree with the version under which the manifests were saved above.
        GameDatabase.AssetBundleManagerSettings.CurrentVersion = 1;
        GameDatabase.Save();
    }

    private static Round Update(string installed, string device, Uri apiAddress)
    {
        // Each round spoils only its copy, so the next one finds version 1 installed again.
        FileUtils.DirectoryCopy(installed, device);
        Files.Persistent = device;
        var stage = new Stage();
        var longest = TimeSpan.Zero;
        var game = new BundleGame(apiAddress);
        // An earlier round in this process may have left a newer version here, with which there
        // would be nothing to update.
        GameDatabase.AssetBundleManagerSettings.CurrentVersion = 1;
        game.Start();
        Play(() => game.HasStarted is not null);
        game.Update();
        Play(() => game.Result is not null);

        var before = GC.GetTotalMemory(true);
        var requests = Enumerable.Range(0, Loaded).Select(i => game.Service.RequestAsset<TextAsset>($"bundle{i}", $"bundle{i}", false)!).ToList();
        Play(() => requests.TrueForAll(request => request.IsDone));
        var texts = requests.Sum(request => request.GetAsset<TextAsset>()!.Text.Length);
        // The requests lead to the loaded texts and would keep them in memory through the
        // measurement below.
        requests.Clear();
        // Asks again before each frame, until UnloadAllBundles returns false.
        Play(() => !game.Service.UnloadAllBundles(false, true, true));
        var rest = (GC.GetTotalMemory(true) - before) / 1e6;
        // Loading and unloading count towards the update's longest frame too. From here Play finds
        // a new maximum, for the player's changes. The full collections run outside Play and so
        // count in neither.
        var update = longest;
        longest = TimeSpan.Zero;
        var changes = 0;
        stage.AddStep(FramePhase.Late, GameDatabase.UpdatePlayer);
        // The check comes before the frame and raises the count each time: 0 to 119 let a frame
        // run and 120 ends it, which makes 120 frames.
        Play(() => changes++ == Changes);

        game.Service.Shutdown();
        stage.Find("Game")!.Destroy();
        stage.Frame();
        SaveQueue.Finish();
        Directory.Delete(device, true);
        // Had the texts been empty, the memory figure would prove nothing, so it becomes one that
        // fails the limit.
        return new Round(update.TotalMilliseconds, longest.TotalMilliseconds, texts > 0 ? rest : double.MaxValue, game.Downloads);

        // Runs frames at about the pace of a screen and keeps the longest. The sleep is not
        // counted: a frame of 5 ms is followed by 11 ms of rest and counts as 5.
        void Play(Func<bool> isOver)
        {
            while (!isOver())
            {
                var start = Stopwatch.GetTimestamp();
                stage.Frame();
                var frame = Stopwatch.GetElapsedTime(start);
                if (frame > longest)
                    longest = frame;
                if (frame < TimeSpan.FromMilliseconds(16))
                    Thread.Sleep(TimeSpan.FromMilliseconds(16) - frame);
            }
        }
    }

    /// <param name="Frame">The longest frame in milliseconds.</param>
    /// <param name="Change">The longest one in which the player changed.</param>
    /// <param name="Rest">How much memory was left in use, in megabytes.</param>
    /// <param name="Downloads">How many bundles were fetched.</param>
    private sealed record Round(double Frame, double Change, double Rest, int Downloads);
}
