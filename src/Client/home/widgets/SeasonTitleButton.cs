/*
 * Logs a tap and opens the season's web page, provided that there is a WebViewManager to show it.
 */
using Brannock.UI;
using Brannock.WebviewManagement;

/// <summary>Tells more about the season.</summary>
public sealed class SeasonTitleButton : ButtonBase
{
    protected override void onStart()
    {
        base.onStart();
        SetClickCallback(() =>
        {
            GameLog.Output("SeasonTitleButton");
            WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.VorselGp());
        });
    }
}
