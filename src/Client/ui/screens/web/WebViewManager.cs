using Game.Const;
using System.Web;
using Brannock.Utility;
using Engine;

namespace Brannock.WebviewManagement;

/// <summary>Shows web pages over the game, one at a time.</summary>
public sealed class WebViewManager : Component
{
    /// <summary>Links of this scheme speak to the game.</summary>
    private const string OwnScheme = "kavro";

    private static readonly SoleInstance<WebViewManager> instance = new("[WebViewManager]: Multiple instances detected!");

    private readonly HashSet<string> messageSchemes = new(StringComparer.OrdinalIgnoreCase);

    [Fill]
    private SceneObject webViewPrefab;

    [Fill]
    private WebViewSettings settings = new();

    private WebViewController webViewController;
    private bool loadingCancel;

    /// <summary>Raised once, when the view is hidden next.</summary>
    public event Action? WebViewHideEvent;

    /// <summary>Raised once, when the next page is there.</summary>
    public event Action? WebViewLoadFinishEvent;

    /// <summary>Raised for every message that a page sends; see <see cref="SetWebMessageCallback"/>.</summary>
    public event Action<Dictionary<string, string>>? WebViewMessageEvent;

    /// <summary>Raised when a link in a page speaks to the game. Such links never reach the system.</summary>
    public event Action<Uri>? OwnLinkClicked;

    public static WebViewManager? Instance => instance.Current;

    public WebViewSettings Settings => settings;

    public bool IsOpen { get; private set; }

    /// <summary>Shows a page in place of the present one, and calls back when the player has closed the view.</summary>
    public void DisplayWebpage(string url, Action? onClosed = null)
    {
        WebViewHideEvent += onClosed;
        loadingCancel = false;
        IsOpen = true;
        ApplySettings();
        // An empty page goes first, so that the one before is not seen while the new one loads.
        webViewController.LoadHTMLString(NetworkConst.HTMLString.Empty);
        webViewController.ClearCache();
        webViewController.LoadRequest(url);
    }

    /// <inheritdoc cref="WebViewController.GoBack"/>
    public void GoBack() => webViewController.GoBack();

    public void CloseWebView() => webViewController.Hide();

    public void DestroyWebView() => webViewController.SceneObject.Destroy();

    public void ClearCache() => webViewController.ClearCache();

    public void SetWebViewSettings(WebViewSettings newSettings)
    {
        settings = newSettings;
        ApplySettings();
    }

    /// <summary>Has links of a scheme bring messages: the names and values of their query.</summary>
    public void SetWebMessageCallback(string schemeName, Action<Dictionary<string, string>> callback)
    {
        messageSchemes.Add(schemeName);
        webViewController.SetURLScheme(schemeName);
        WebViewMessageEvent += callback;
    }

    public void RemoveWebMessageCallback(Action<Dictionary<string, string>> callback) => WebViewMessageEvent -= callback;

    protected override void OnCreated()
    {
        if (!instance.TryBecome(this))
            return;
        var view = webViewPrefab.Copy(SceneObject);
        view.SetActive(false);
        webViewController = view.GetComponent<WebViewController>() ?? view.AddComponent<WebViewController>();
        ApplySettings();
        webViewController.Hidden.Add(OnHidden);
        webViewController.LoadFinished.Add(OnLoadFinished);
        webViewController.SchemeLinkClicked.Add(OnSchemeLinkClicked);
        webViewController.SetURLScheme(OwnScheme);
    }

    private void ApplySettings()
    {
        webViewController.CanHide = settings.CanHide;
        webViewController.CanBounce = settings.CanBounce;
        webViewController.AutoShowOnLoadFinish = settings.AutoShowOnLoadFinish;
        webViewController.ShowSpinnerOnLoad = settings.ShowSpinnerOnLoad;
        webViewController.SetToolBarType(settings.ToolBar);
        webViewController.SetFullScreen();
        webViewController.SetBackgroundColor(settings.BackgroundColor);
    }

    private void OnHidden()
    {
        loadingCancel = webViewController.IsLoading;
        IsOpen = false;
        var hidden = WebViewHideEvent;
        WebViewHideEvent = null;
        hidden?.Invoke();
    }

    /// <summary>A page that was closed before it came stays closed.</summary>
    private void OnLoadFinished()
    {
        if (!loadingCancel)
            webViewController.Show();
        loadingCancel = false;
        var loaded = WebViewLoadFinishEvent;
        WebViewLoadFinishEvent = null;
        loaded?.Invoke();
    }

    private void OnSchemeLinkClicked(Uri link)
    {
        if (messageSchemes.Contains(link.Scheme))
        {
            var query = HttpUtility.ParseQueryString(link.Query);
            WebViewMessageEvent?.Invoke(query.AllKeys.OfType<string>().ToDictionary(name => name, name => query[name] ?? ""));
        }
        else if (OwnLinkClicked is null)
        {
            Log.Warning($"[WebViewManager]: nobody takes the link {link}");
        }
        else
        {
            OwnLinkClicked(link);
        }
    }
}
