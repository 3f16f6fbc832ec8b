/*
 * Plays the whole game against faulty server answers or damaged local files, and checks that the
 * player still gets to the home screen. A test first reaches a known place with GoHome or
 * GoToTitle, then sets the trouble, and in many cases restarts the engine. After a restart request
 * it waits until GameEngine.Instance is null, so that what follows meets the new game and not the
 * old one. FindTheWayHome and FindTheWay then press what a player could press until the goal is
 * met.
 */
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>Whatever the server answers on the way to the menu, the player can go on.</summary>
public sealed class BadServerTests : IDisposable
{
    /// <summary>
    /// Each entry is put after "once" in a rule for Faults.TryAdd. A rule that it does not accept
    /// makes the test fail with the error text.
    /// </summary>
    private static readonly string[] answers =
    [
        "result=600000 message=all,2030-01-01 12:00:00", "result=4", "result=300000", "result=400000", "status=500", "short", "cut", "nopayload", "wrongtypes", "unknownkeys",
    ];

    private static readonly string[] downloads = ["status=500", "missing", "short", "cut", "damaged"];

    private readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [Trait("Kind", "Long")]
    [InlineData("client/distributor")]
    [InlineData("client/assetbundle_version")]
    [InlineData("session/start")]
    [InlineData("home/prepare")]
    [InlineData("tutorial/initial_check")]
    [InlineData("room/current")]
    [InlineData("content/bundles/1/Android/Android_manifest")]
    [InlineData("content/bundles/1/Android/pref_game")]
    [InlineData("content/bundles/1/Android/sce_menuscene")]
    [InlineData("content/bundles/1/Android/master/master_manifest")]
    [InlineData("content/bundles/1/Android/master/card")]
    public void TheWayToTheMenuHasNoDeadEnd(string path)
    {
        // The path chooses both the faults and the kind of restart: "session/start" meets the ten
        // answers after a Default restart, a path below "content" the five downloads after a
        // ClearCacheRestart.
        var isDownload = path.StartsWith("content", StringComparison.Ordinal);
        game.GoHome();
        foreach (var fault in isDownload ? downloads : answers)
        {
            Assert.True(game.Server.Faults.TryAdd($"{path} once {fault}", out var error), error);
            GameDatabase.PlayerSettings.FinishTutorial = false;
            GameEngineRestarter.Restart(isDownload ? EngineRestartType.ClearCacheRestart : EngineRestartType.Default);
            game.Await(() => GameEngine.Instance is null, "The old game does not end");
            // Throws away what the old game asked, so that only requests of the new start can
            // satisfy the check at the end of the round.
            game.Server.Requests.Take();
            game.FindTheWayHome($"{path} {fault}");
            // Without this, a fault on a path that the game does not ask for would pass unnoticed.
            Assert.Contains(path, game.Server.Requests.Take().Select(request => request.Path));
        }
    }

    [Theory]
    [InlineData("nopayload")]
    [InlineData("unreadable")]
    [InlineData("result=77")]
    public void TheVersionCheckAfterTheTitleIsAskedAgain(string fault)
    {
        // The fault is added only once the title is there, so that it cannot be used up by a
        // request made on the way to it.
        game.GoToTitle();
        Assert.True(game.Server.Faults.TryAdd($"client/assetbundle_version once {fault}", out var error), error);
        game.FindTheWayHome(fault);
    }

    [Fact]
    public void BundlesThatWereDamagedOnTheDeviceAreFetchedAgain()
    {
        game.GoHome();
        var cache = BundleStore.Current.WritingCache!.Folder;
        GameEngineRestarter.Restart(EngineRestartType.Default);
        game.Await(() => GameEngine.Instance is null, "The old game does not end");
        // The middle of a file with more than 200 bytes leaves room for the 64 bytes overwritten
        // below: with 201 bytes they are 100 to 163. Smaller files stay whole.
        var files = Directory.GetFiles(cache, "*", SearchOption.AllDirectories).Where(file => new FileInfo(file).Length > 200).ToList();
        Assert.NotEmpty(files);
        foreach (var file in files)
        {
            var bytes = File.ReadAllBytes(file);
            // The length stays the same, so the damage shows only in the content.
            bytes.AsSpan(bytes.Length / 2, 64).Fill(0xEE);
            Files.Write(file, bytes);
        }

        game.FindTheWayHome("damaged bundles");
    }

    [Fact]
    public void WithoutRoomForDownloadsThePlayerReadsSoAndGoesOnWhenThereIsSome()
    {
        game.GoToTitle();
        var cache = BundleStore.Current.WritingCache!.Folder;
        // A plain file takes the name of the cache folder, so nothing can be saved beneath that
        // path until it is deleted.
        Directory.Delete(cache, true);
        File.WriteAllText(cache, "in the way");
        game.FindTheWay(() => game.Shown.Contains("OkDialog"), "no room");
        Assert.Contains(UIManager.Instance!.FrontDialogManager!.GetComponentsBelow<Label>(), label => label.Text.Contains("保存できませんでした"));

        // It starts anew with what came with the program.
        game.FindTheWay(() => WholeGame.IsOpen("StartScreenTop"), "no room");
        File.Delete(cache);
        game.FindTheWayHome("room again");
    }

    [Fact]
    public void AnIdentityThatTheServerDoesNotKnowIsSetAside()
    {
        game.GoHome();
        ClientIdHelper.SaveClientId("lost", "0000000042", true);
        GameEngineRestarter.Restart(EngineRestartType.Default);
        game.Await(() => GameEngine.Instance is null, "The old game does not end");

        // Nobody calls for a restart from here on: the game has to drop the identity and then end
        // by itself. As HasClientId is false by then, GoHome registers a new player.
        game.FindTheWay(() => !ClientIdHelper.HasClientId, "an unknown identity");
        game.Await(() => GameEngine.Instance is null, "The game does not begin anew");
        game.GoHome();
        // The refused identity must still be on the device, in a file beside the one in use.
        Assert.Contains(Directory.GetFiles(Files.Persistent, "__userid.old*"), file => File.ReadAllText(file).StartsWith("lost", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void OneDamagedLetterLosesNoAccount(int place)
    {
        game.GoHome();
        var file = Path.Combine(Files.Persistent, "__userid");
        var whole = File.ReadAllText(file);
        var letters = whole.ToCharArray();
        // A negative place means the last letter, so 0 and -1 damage the two ends of the text.
        letters[place < 0 ? ^1 : place] = '~';
        File.WriteAllText(file, new string(letters));

        // As after the end of the program, nobody remembers who played.
        ClientIdHelper.LoadClientId();
        GameEngineRestarter.Restart(EngineRestartType.Default);
        game.Await(() => GameEngine.Instance is null, "The old game does not end");
        game.GoHome();
        // The main file and its copy must both hold the text from before the damage. A copy
        // overwritten with the damaged text would fail here.
        Assert.Equal((whole, whole), (File.ReadAllText(file), File.ReadAllText(file + ".bak")));
        Assert.EndsWith(GameDatabase.Player.OpenID, whole, StringComparison.Ordinal);
    }
}
