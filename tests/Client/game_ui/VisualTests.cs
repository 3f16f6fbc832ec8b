/*
 * Checks two visual components made from templates: one that scales with the distance of its
 * object, and the balloons that show only where there is something to say. Both tests change the
 * input, let the component react and then read the state of the scene objects.
 */
using System.Numerics;
using Requests.Http;
using Xunit;

namespace Client.Tests;

public sealed class VisualTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly GameTemplates templates = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0.2f, 1)]
    [InlineData(0.4f, 0.72f)]
    [InlineData(0.7f, 0.7f)]
    public void ThingsShrinkWithTheirDistance(float distance, float scale)
    {
        var scaled = templates.Make("Scaled");
        scaled.Find("Center")!.Transform.Position = new Vector3(0, distance, 0);
        stage.Jump(0);
        Assert.Equal(scale, scaled.Find("Seen")!.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void ABalloonWithNothingToSayIsHidden()
    {
        var balloons = templates.Make("VisualsPage").GetComponentBelow<GameBalloonController>()!;
        balloons.UpdateBalloon(new BalloonEntry { FooterShop = "sale", FooterDeck = "deck", FooterHome = "home" });
        Assert.Equal("Deck Shop", Shown());
        // An update replaces the whole former state: Shop goes because its text is not set this
        // time, Deck because its text is empty.
        balloons.UpdateBalloon(new BalloonEntry { FooterDeck = "", Versus = "now" });
        Assert.Equal("Versus", Shown());
        balloons.Hide();
        Assert.Equal("", Shown());

        // The names come in the order of BalloonList, not in that of the entry's properties.
        string Shown() => string.Join(' ', balloons.BalloonList.Where(balloon => balloon.ActiveSelf).Select(balloon => balloon.BalloonType));
    }
}
