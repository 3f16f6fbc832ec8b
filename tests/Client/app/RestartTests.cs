using System.Runtime.CompilerServices;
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
        var first = HoldLoosely();
        var (objects, requests) = Restart(EngineRestartType.Default);
        foreach (var type in Enumerable.Repeat(Enum.GetValues<EngineRestartType>(), 3).SelectMany(types => types).Take(9))
        {
            var (nowObjects, nowRequests) = Restart(type);
            Assert.Equal((type, objects), (type, nowObjects));
            if (type == EngineRestartType.Default)
                Assert.Equal(requests, nowRequests);
        }

        GC.Collect();
        Assert.All(first, thing => Assert.False(thing.IsAlive, $"Something still holds the old {thing.Target}"));
    }

    /// <summary>The parts of the running game, without keeping them alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<WeakReference> HoldLoosely() =>
        [.. new Component?[] { GameEngine.Instance, UIManager.Instance, GameEngine.Instance!.StateManager, GameEngine.Instance.NetworkManager, Game.Game.Instance }
            .Select(part => new WeakReference(part))];

    /// <summary>Starts anew and goes home. Answers how many objects there are then, and what the server was asked on the way.</summary>
    private (int Objects, string Requests) Restart(EngineRestartType type)
    {
        game.Server.Requests.Take();
        GameEngineRestarter.Restart(type);
        GameEngineRestarter.Restart(EngineRestartType.ErrorRestart);
        game.Await(() => GameEngine.Instance is null, "The old game does not end");
        if (type == EngineRestartType.UpdateRestart)
            game.Await("HomeScreen");
        else if (type == EngineRestartType.ErrorRestart)
            game.EnterFromTitle();
        else
            game.GoHome();
        game.Run(1);
        Assert.Equal(type, GameEngineRestarter.CurrentRestartType);
        var requests = string.Join(' ', game.Server.Requests.Take().Select(request => request.Path));
        return (Stage.Current.Scenes.Open.Append(Stage.Current.Scenes.Kept).SelectMany(scene => scene.Roots).Sum(Count), requests);
    }

    private static int Count(SceneObject at) => 1 + at.Children.Sum(Count);
}
