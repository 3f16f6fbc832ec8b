using Brannock.UI;
using Brannock.WebviewManagement;

/// <summary>Leads to the page of the season's tournament.</summary>
public sealed class RankingTopBannerButton : ButtonBase
{
    protected override void onClick()
    {
        base.onClick();
        WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.VorselGp());
    }
}
