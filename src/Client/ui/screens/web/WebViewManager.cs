using Engine;

namespace Brannock.WebviewManagement;

/// <summary>Shows pages inside the game.</summary>
public sealed class WebViewManager : Component
{
    public static WebViewManager? Instance { get; private set; }

    public bool IsOpen => false;

    public void CloseWebView()
    {
    }

    /// <summary>Shows a page, and calls back when the player has closed it.</summary>
    public void DisplayWebpage(string url, Action? onClosed = null)
    {
        Log.Info($"Page: {url}");
        onClosed?.Invoke();
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}
