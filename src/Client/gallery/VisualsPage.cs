/*
 * Fills the balloons once when the page starts, and lets two click handlers run a pair of fades,
 * each by a class of its own. Both fades start in the same call, so they can be compared side by
 * side.
 */
using Engine;
using Requests.Http;

namespace Brannock.Gallery;

/// <summary>Small things that move by themselves, and some that code sets going.</summary>
public sealed class VisualsPage : GalleryPage
{
    [Fill]
    private GameBalloonController balloons;

    [Fill]
    private CanvasGroupFading steps;

    [Fill]
    private GameTweenFading smooth;

    public void OnClickFadeIn()
    {
        steps.StartFadeIn();
        smooth.FadeIn();
    }

    public void OnClickFadeOut()
    {
        steps.StartFadeOut(null);
        smooth.FadeOut();
    }

    protected override void OnStarted() => balloons.UpdateBalloon(new BalloonEntry { FooterShop = "新しいパック！", FooterDeck = "", Versus = "いま、対戦がさかんです" });
}
