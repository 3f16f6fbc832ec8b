/*
 * Restarts the engine inside one process and checks that the old game is gone and the new one
 * complete. Restart is the common path: it connects a socket, asks for the restart, waits for the
 * old engine to end, counts the objects at the title and goes home. HoldLoosely keeps weak
 * references to the parts of each game, which must all be dead after a last restart and a
 * collection. Other tests break off a download or start without a needed bundle.
 */
using System.Runtime.CompilerServices;
using Brannock.Network;
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>The game ends and begins anew inside the same program, and leaves nothing behind.</summary>
public sealed class RestartTests : IDisposable
{
    private readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TenRestartsInARowLeaveOneGame()
    {
        game.GoHome();
        var old = HoldLoosely();
        // The first restart gives the number of objects that each later one must match.
        var objects = Restart(EngineRestartType.Default);
        foreach (var type in Enumerable.Repeat(Enum.GetValues<EngineRestartType>(), 3).SelectMany(types => types).Take(9))
        {
            Assert.Equal((type, objects), (type, Restart(type)));
            old.AddRange(HoldLoosely());
        }

        // The game noted last is still running, so it has to end too before the references are
        // checked.
        Restart(EngineRestartType.Default);
        GC.Collect();
        Assert.All(old, part => Assert.False(part.IsAlive, $"Something still holds the old {part.Target}"));
    }

    [Fact]
    public void ARestartDuringADownloadLeavesNothingHalfDone()
    {
        game.GoHome();
        GameEngineRestarter.Restart(EngineRestartType.ClearCacheRestart);
        game.Await(() => GameEngine.Instance is null, "The old game does not end");
        game.Server.Requests.Take();
        game.Server.Faults.TryAdd("content/bundles/1/Android/master/card silent once", out _);
        // Held tells that the server is keeping a request unanswered, so the restart surely falls
        // into the download.
        game.FindTheWay(() => game.Server.Faults.Held > 0, "the download");
        GameEngineRestarter.Restart(EngineRestartType.Default);
        game.Await(() => GameEngine.Instance is null, "The download keeps the game from ending");
        // Waits in real time and runs no frames: the ended game must already have let go of the
        // request.
        Assert.True(SpinWait.SpinUntil(() => game.Server.Faults.Held == 0, 10_000), "The download goes on");
        game.GoHome();
    }

    [Theory]
    [InlineData("sce_startscene", false)]
    [InlineData("sce_startscene", true)]
    [InlineData("pref_app", false)]
    public void AProgramWithoutItsFirstBundlesSaysSoAndTriesAgain(string missing, bool hasPlayed)
    {
        // A new player lacks the bundle from the start. For one who has played, it is deleted
        // after a good start and the cache is cleared.
        using var damaged = new WholeGame(hasPlayed ? "" : missing);
        if (hasPlayed)
        {
            damaged.GoHome();
            File.Delete(Path.Combine(Files.Shipped, "Android", missing));
            GameEngineRestarter.Restart(EngineRestartType.ClearCacheRestart);
        }

        // The button hides the message and tries again. As the bundle is still missing, the
        // message has to come back, which the second round checks.
        for (var start = 0; start < 2; start++)
        {
            damaged.Await(() => Stage.Current.Find("StartFailure") is { IsActive: true }, "The player sees nothing");
            damaged.Click(Stage.Current.Find("StartFailure")!.GetComponentBelow<Button>()!.SceneObject);
            Assert.False(Stage.Current.Find("StartFailure")!.IsActive);
        }
    }

    /// <summary>The parts of the running game, without keeping them alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<WeakReference> HoldLoosely() =>
        [.. new Component?[] { GameEngine.Instance, UIManager.Instance, GameEngine.Instance!.StateManager, GameEngine.Instance.NetworkManager, Game.Game.Instance }
            .Select(part => new WeakReference(part))];

    /// <summary>Starts anew, with an open socket, and goes home. Answers how many objects there were at the title.</summary>
    private int Restart(EngineRestartType type)
    {
        // Held in a local, so that the old game's socket is the one asked after the restart.
        var socket = NetworkManager.WebSocketServer!;
        socket.Connect(game.Server.World.Channels.IssueToken(0), game.SocketAddress);
        game.Await(() => socket.IsConnected, "There is no connection");
        GameEngineRestarter.Restart(type);
        // A second request while the first is under way must not change its type, as the check
        // below shows.
        GameEngineRestarter.Restart(EngineRestartType.ErrorRestart);
        game.Await(() => GameEngine.Instance is null, "The old game does not end");
        Assert.Equal(type, GameEngineRestarter.CurrentRestartType);
        // This kind goes home without stopping at the title, where the objects are counted. A
        // Default restart follows to get the count, and it cannot come back into this branch.
        if (type == EngineRestartType.UpdateRestart)
        {
            game.Await(() => WholeGame.IsOpen("HomeScreen"), "The new content leads nowhere");
            return Restart(EngineRestartType.Default);
        }

        game.GoToTitle();
        game.Run(1);
        Assert.False(socket.IsConnected);
        var objects = Stage.Current.Scenes.Open.Append(Stage.Current.Scenes.Kept).SelectMany(scene => scene.Roots).Sum(Count);
        game.Server.Requests.Take();
        game.GoHome();
        string[] once = ["home/prepare", "room/current", "home/index"];
        // Repeats are kept by the filter, so each of the three must be asked exactly once and in
        // this order.
        Assert.Equal(once, game.Server.Requests.Take().Select(request => request.Path).Where(once.Contains));
        return objects;
    }

    /// <summary>
    /// Counts the object itself and all below it: one with two childless children gives 3.
    /// </summary>
    private static int Count(SceneObject at) => 1 + at.Children.Sum(Count);
}
