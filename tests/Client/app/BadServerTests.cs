using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>Whatever the server answers on the way to the menu, the player can go on.</summary>
public sealed class BadServerTests : IDisposable
{
    private static readonly string[] faults =
    [
        "result=600000 message=all,2030-01-01 12:00:00", "result=4", "result=1", "result=400000", "status=500", "short", "cut", "unreadable", "nopayload", "wrongtypes", "unknownkeys",
    ];

    private readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("client/distributor")]
    [InlineData("client/assetbundle_version")]
    [InlineData("session/start")]
    [InlineData("home/prepare")]
    [InlineData("tutorial/initial_check")]
    [InlineData("room/current")]
    public void TheWayToTheMenuHasNoDeadEnd(string path)
    {
        game.GoHome();
        foreach (var fault in faults)
        {
            GameDatabase.PlayerSettings.FinishTutorial = false;
            Assert.True(game.Server.Faults.TryAdd($"{path} {fault} once", out var error), error);
            GameEngineRestarter.Restart(EngineRestartType.Default);
            game.Await(() => GameEngine.Instance is null, "The old game does not end");
            game.FindTheWayHome($"{path} {fault}");
            game.Server.Faults.Clear();
        }
    }
}
