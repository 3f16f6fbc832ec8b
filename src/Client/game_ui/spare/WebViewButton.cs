/*
 * Logs a page's address and shows it in the web view; a null or empty one only leaves an error in
 * the log.
 */
using Brannock.WebviewManagement;

/// <summary>Opens a web page inside the game.</summary>
public class WebViewButton : PageButtonBase
{
    protected override void OpenPage()
    {
        if (Address is not { Length: > 0 } url)
        {
            GameLog.ErrorOutput("WebViewButton none url");
            return;
        }

        GameLog.Output("WebViewButton Click url = {0}", [url]);
        WebViewManager.Instance?.DisplayWebpage(url);
    }
}
