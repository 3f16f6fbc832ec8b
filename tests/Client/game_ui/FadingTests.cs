/*
 * Steps two kinds of fades frame by frame and watches opacity, touches and the order of callbacks.
 * CanvasGroupFading is driven with frames in which no time passes, GameTweenFading with steps of a
 * tenth of a second.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class FadingTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly SceneObject fades = new GameTemplates().Make("Fades");

    public FadingTests()
    {
        stage.Jump(0);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void StepsFadeByTheFrameAndTellEveryone()
    {
        var heard = "";
        // Held in variables so that the same delegates can be taken off at the end; the events are
        // static and outlive the test.
        CanvasGroupFading.OnCompeteFadeIn hearIn = () => heard += "in ";
        CanvasGroupFading.OnCompeteFadeOut hearOut = () => heard += "out ";
        CanvasGroupFading.Delegate_OnCompeteFadeIn += hearIn;
        CanvasGroupFading.Delegate_OnCompeteFadeOut += hearOut;
        var fading = fades.GetComponentBelow<CanvasGroupFading>()!;
        var group = fading.GetComponent<OpacityGroup>()!;

        fading.StartFadeOut(() => heard += "gone ");
        for (var i = 0; i < 10; i++)
            stage.Jump(0);
        // After ten frames the group is already invisible, but touches are still off and nobody
        // has been told. That comes with the eleventh.
        Assert.Equal((0, false, ""), (group.Opacity, group.TakesTouches, heard));
        stage.Jump(0);
        // The static event is raised before the callback passed to StartFadeOut.
        Assert.Equal((true, "out gone "), (group.TakesTouches, heard));
        fading.StartFadeIn();
        for (var i = 0; i < 15; i++)
            stage.Jump(0);
        Assert.Equal((1, "out gone in "), (group.Opacity, heard));
        CanvasGroupFading.Delegate_OnCompeteFadeIn -= hearIn;
        CanvasGroupFading.Delegate_OnCompeteFadeOut -= hearOut;
    }

    [Fact]
    public void ANewFadeSilencesTheOldOneAndKeepsItsTime()
    {
        var heard = "";
        var fading = fades.GetComponentBelow<GameTweenFading>()!;
        var group = fading.GetComponent<OpacityGroup>()!;
        fading.FadeOut(() => heard += "out ", 2);
        stage.Jump(0.1);
        // No time is given here, so the 2 seconds of the fade before still hold, and its "out"
        // callback must never come.
        fading.FadeIn(() => heard += "in ");
        for (var i = 0; i < 19; i++)
            stage.Jump(0.1);
        Assert.Equal("", heard);
        // After 19 steps, 1.9 of the 2 seconds are over: nearly opaque but not finished.
        Assert.InRange(group.Opacity, 0.9f, 0.9999f);
        stage.Jump(0.1);
        // A step beyond the 2 seconds, so that rounding in the sum of tenths cannot leave the fade
        // unfinished.
        stage.Jump(0.1);
        Assert.Equal((1, "in "), (group.Opacity, heard));
    }
}
