using System.Numerics;
using Engine;

namespace Brannock.WebviewManagement;

/// <summary>The frame around a web page: its title above, and what the player closes it with.</summary>
public sealed class WebViewController : Component
{
    private readonly HashSet<string> schemes = [];

    [Fill]
    private PageView webView;

    [Fill]
    private Transform frame;

    [Fill]
    private Picture background;

    [Fill]
    private Label titleText;

    [Fill]
    private Button closeButton;

    [Fill]
    private SceneObject spinner;

    private bool showsSpinner;
    private bool showsWhenLoaded;

    /// <summary>Raised whenever the view is hidden, by the player or by code.</summary>
    public EventList Hidden { get; } = new();

    /// <summary>Raised for every page that is there, be it one that says why there is none.</summary>
    public EventList LoadFinished { get; } = new();

    /// <summary>Raised when a link of a registered scheme is clicked.</summary>
    public EventList<Uri> SchemeLinkClicked { get; } = new();

    /// <summary>Whether a page is on its way, be it one that a link leads to.</summary>
    public bool IsLoading => webView.IsLoading;

    public bool CanHide
    {
        set => closeButton.Interactable = value;
    }

    public bool CanBounce
    {
        set => webView.GetComponent<Engine.ScrollView>()!.Movement = value ? ScrollMovement.Elastic : ScrollMovement.Clamped;
    }

    public bool AutoShowOnLoadFinish
    {
        set => showsWhenLoaded = value;
    }

    public bool ShowSpinnerOnLoad
    {
        set => showsSpinner = value;
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        Stage.Current.Service<PointerSystem>().Cover();
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        Hidden.Raise();
    }

    public void LoadRequest(string url)
    {
        spinner.SetActive(showsSpinner);
        webView.Load(url);
    }

    public void LoadHTMLString(string html) => webView.Show(html, new Uri("about:blank"));

    public void StopLoading() => webView.StopLoading();

    /// <summary>Has links of a scheme reported instead of followed.</summary>
    public void SetURLScheme(string schemeName) => schemes.Add(schemeName.ToLowerInvariant());

    /// <summary>Forgets the pages so far.</summary>
    public void ClearCache() => webView.Reset();

    public void SetFullScreen()
    {
        frame.AnchorMin = Vector2.Zero;
        frame.AnchorMax = Vector2.One;
        frame.SizeDelta = frame.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Sets the size in canvas units.</summary>
    public void SetSize(float width, float height) => frame.SetSize(new Vector2(width, height));

    public void SetBackgroundColor(Color color) => background.Color = color;

    public void SetToolBarType(WebViewSettings.ControlType type) => closeButton.SceneObject.SetActive(type != WebViewSettings.ControlType.None);

    /// <summary>Goes back to the page from which a link led here; from the first one, out of the view.</summary>
    public void GoBack()
    {
        Stage.Current.Service<PointerSystem>().Leave(SceneObject);
        if (webView.CanGoBack)
            webView.GoBack();
        else
            Hide();
    }

    protected override void OnCreated()
    {
        closeButton.Clicked.Add(GoBack);
        webView.Loaded.Add(Finish);
        webView.Failed.Add(_ => Finish());
        webView.OwnLinkClicked.Add(link =>
        {
            if (schemes.Contains(link.Scheme))
                SchemeLinkClicked.Raise(link);
            else
                Log.Warning($"[WebViewController]: nobody knows links like {link.Scheme}:");
        });
    }

    private void Finish()
    {
        spinner.SetActive(false);
        titleText.Text = webView.Title;
        if (showsWhenLoaded)
            Show();
        LoadFinished.Raise();
    }
}
