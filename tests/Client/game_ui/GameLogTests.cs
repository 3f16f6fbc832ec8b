using System.Collections;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class GameLogTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly LogLines log = new();

    public void Dispose()
    {
        GameLog.StaysOn = false;
        log.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void ALineTellsWhoWroteItAndWhen()
    {
        GameLog.Output();
        GameLog.Output("value = {0}", 5);
        GameLog.ErrorOutput("{not a place}");
        GameLog.Output("{1}", 5);
        Steps().MoveNext();
        ((Action)(() => GameLog.Output("lambda")))();
        CallSmall();
        var lines = log.Take().Split('\n');
        const string Me = "Client.Tests.GameLogTests : ";
        Assert.Equal(
            [$"[{Me}{nameof(ALineTellsWhoWroteItAndWhen)}]", $"[{Me}{nameof(ALineTellsWhoWroteItAndWhen)}] value = 5", $"[{Me}{nameof(ALineTellsWhoWroteItAndWhen)}] {{not a place}}",
                $"[{Me}{nameof(ALineTellsWhoWroteItAndWhen)}] {{1}}", $"[{Me}{nameof(Steps)}] steps", $"[{Me}{nameof(ALineTellsWhoWroteItAndWhen)}] lambda",
                $"[{Me}{nameof(Small)}] small"],
            lines.Select(line => line[line.IndexOf('[')..]));
        Assert.All(lines, line => Assert.Matches(new Regex(@"^\*{5} \((0|[1-9]\d?)(:(0|[1-9]\d?)){2}\.(0|[1-9]\d{0,2})\) \["), line));
    }

    [Fact]
    public void OnceTheEngineExistsOnlyThoseWhoWishReadOn()
    {
        new SceneObject("Engine").AddComponent<GameEngine>();
        log.Take();
        GameLog.ErrorOutput("nobody");
        Assert.Equal("", log.Take());
        GameLog.StaysOn = true;
        GameLog.Output("somebody");
        Assert.EndsWith("somebody", log.Take());
    }

    /// <summary>Compiled as a method that has run often, into which small ones are built.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void CallSmall() => Small();

    private static void Small() => GameLog.Output("small");

    private static IEnumerator Steps()
    {
        GameLog.Output("steps");
        yield break;
    }
}
