/*
 * Starts in Full mode, so that Address yields fullPath, and hands it to the browser on a click; an
 * empty or null address is only logged as an error.
 */
using Engine;

/// <summary>Opens a web page in the player's browser.</summary>
public class OpenHomePageButton : PageButtonBase
{
    public OpenHomePageButton()
    {
        mode = PageAddressMode.Full;
    }

    public string getFullPathUrl() => fullPath;

    protected override void OpenPage()
    {
        if (Address is not { Length: > 0 } url)
        {
            GameLog.ErrorOutput("OpenHomePageButton: URLがありません");
            return;
        }

        GameLog.Output("OpenHomePageButton: URL: {0}", [url]);
        Window.OpenAddress(url);
    }
}
