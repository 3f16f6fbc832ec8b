/*
 * Captures what GameLog writes and checks the form of a line and when lines are written at all.
 * Before a GameEngine exists everything tested is written; afterwards only with StaysOn set.
 */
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
        // The switch is static and would otherwise stay on for later tests.
        GameLog.StaysOn = false;
        log.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void ALineTellsWhoWroteItAndWhen()
    {
        GameLog.Output();
        GameLog.Output("value = {0}", [5]);
        GameLog.ErrorOutput("{not a place}");
        var lines = log.Take().Split('\n');
        const string Me = $"[{nameof(GameLogTests)} : {nameof(ALineTellsWhoWroteItAndWhen)}]";
        // Without a text only the caller's tag is written. Braces are filled in only when
        // arguments come along, so "{not a place}" stays as it is.
        Assert.Equal([Me, $"{Me} value = 5", $"{Me} {{not a place}}"], lines.Select(line => line[line.IndexOf('[')..]));
        // The time has no leading zeros, as in "(9:5:3.42)", with up to three digits after the
        // dot.
        Assert.All(lines, line => Assert.Matches(new Regex(@"^\*{5} \((0|[1-9]\d?)(:(0|[1-9]\d?)){2}\.(0|[1-9]\d{0,2})\) \["), line));
    }

    [Fact]
    public void OnceTheEngineExistsOnlyThoseWhoWishReadOn()
    {
        new SceneObject("Engine").AddComponent<GameEngine>();
        // Throws away what adding the engine may have written, so the empty result below speaks
        // only of the next line.
        log.Take();
        GameLog.ErrorOutput("nobody");
        Assert.Equal("", log.Take());
        GameLog.StaysOn = true;
        GameLog.Output("somebody");
        Assert.EndsWith("somebody", log.Take());
    }
}
