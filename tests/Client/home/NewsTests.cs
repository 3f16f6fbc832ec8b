/*
 * Checks the parts of the news canvas: the rotating banners, the running line of news and the
 * panel with the player's rank. The constructor makes the camera and the canvas and runs the game
 * once, and the tests find their component below that canvas. They then set its content, let time
 * pass and look at the resulting scene objects.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class NewsTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly SceneObject canvas;

    public NewsTests()
    {
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new(0, 0, -10);
        canvas = game.Make("NewsCanvas");
        game.Run();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void NewBannersTakeThePlaceOfTheOldAndTheirPicturesGo()
    {
        var strip = canvas.GetComponentBelow<RotationBanner>()!;
        var old = Banners(3);
        strip.Setup(old, null);
        game.Run(0.2);
        var shown = Banners(2);
        strip.Setup(shown, null);
        game.Run(0.2);
        var pages = canvas.GetComponentsBelow<RotationBannerUpdater>();
        Assert.NotEmpty(pages);
        // Setup hands the textures over to the strip: it destroys them when new banners replace
        // them and, as the end of this test shows, when it is destroyed itself.
        Assert.All(old, banner => Assert.False(banner.Texture.Exists()));
        Assert.All(shown, banner => Assert.True(banner.Texture.Exists()));
        // The pages are compared with the set of new textures, so the check does not depend on how
        // many pages the strip makes or in which order.
        Assert.All(pages, page => Assert.Contains(page.GetComponent<RawPicture>()!.Texture, shown.Select(banner => banner.Texture)));
        strip.SceneObject.Destroy();
        game.Run();
        Assert.All(shown, banner => Assert.False(banner.Texture.Exists()));
    }

    [Fact]
    public void OneBannerStaysWhereItIs()
    {
        var strip = canvas.GetComponentBelow<RotationBanner>()!;
        strip.Setup(Banners(1), null);
        game.Run(0.2);
        var page = canvas.GetComponentBelow<RotationBannerUpdater>()!;
        var place = page.Transform.Position;
        // Twelve seconds give a rotation ample time to begin; a single banner must not move at
        // all.
        game.Run(12);
        Assert.Equal(place, page.Transform.Position);
    }

    [Fact]
    public void TheNewsRunWithoutASeamUntilThereAreOthers()
    {
        var ticker = canvas.GetComponentBelow<LaserBeam>()!;
        var row = ticker.GetComponentBelow<LaserBeamController>()!;
        ticker.SetTextAndPlay("News", false);
        game.Run(3);
        var texts = row.GetComponentsBelow<Label>();
        var width = texts[0].PreferredWidth;
        // There are enough copies to fill twice the visible width, but never fewer than two. With
        // a width of 300 and a text of 100 that makes 6; with a text of 700 the quotient rounds up
        // to 1, so 2 are made.
        Assert.Equal(Math.Max(2, (int)MathF.Ceiling(2 * ticker.Transform.Rect.Width / width)), texts.Count);

        // It begins again before the second text has passed the first one's place.
        var lowest = 0f;
        for (var i = 0; i < 200; i++)
        {
            game.Run();
            lowest = Math.Min(lowest, row.Transform.AnchoredPosition.X);
        }

        var step = texts[1].Transform.AnchoredPosition.X - texts[0].Transform.AnchoredPosition.X;
        // One round is the distance between two neighbouring copies, since the second then stands
        // where the first began. With a step of 100 the row must get at least 80 and at most 101
        // units to the left before it starts over.
        Assert.InRange(-lowest, step * 0.8f, step + 1);

        ticker.SetTextAndPlay("News", false);
        // The same text again must not restart the run, so the row is still away from 0. An empty
        // text ends it, leaving one label at the start.
        Assert.NotEqual(0, row.Transform.AnchoredPosition.X);
        ticker.SetTextAndPlay("", false);
        game.Run(5);
        Assert.Single(row.GetComponentsBelow<Label>());
        Assert.Equal(0, row.Transform.AnchoredPosition.X);
    }

    [Theory]
    [InlineData(1, "BpText")]
    [InlineData(5, "RpText")]
    public void ThePanelShowsTheRankOnceAndThePointsThatCount(int grade, string points)
    {
        GameDatabase.Player.SetRank(grade, 2);
        GameDatabase.Player.SetWin(2, 0, 5);
        var panel = canvas.GetComponentBelow<HomeRankInfo>()!;
        // The panel is filled twice because a second call must replace the emblem, not add another
        // one.
        panel.DisplayInfo("First");
        panel.DisplayInfo("Second");
        Assert.Single(canvas.Find("EmblemTransform")!.Children);
        // Just one of the two point texts is active: BpText at grade 1, RpText at grade 5.
        Assert.Equal([points], new[] { "RpText", "BpText" }.Where(name => canvas.Find(name)!.IsActive));
        Assert.Contains("3", canvas.Find("WinText")!.GetComponent<Label>()!.Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// Each call makes new textures. Two lists may hold equal names, but they share no texture, so
    /// one can be destroyed without the other.
    /// </summary>
    private static List<BannerData> Banners(int count) => [.. Enumerable.Range(0, count).Select(i => new BannerData { Texture = new Texture($"{i}", 1, 1) })];
}
