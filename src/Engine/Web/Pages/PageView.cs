using System.Collections;

namespace Engine;

/// <summary>
/// Fills the scroll view on its object with a web page, as rows below each other. Each kind of row has a template, whose last label
/// takes the text; that for pictures holds a picture.
/// Links to the same host open here, others in the system's browser.
/// </summary>
public sealed class PageView : Component
{
    private readonly Stack<Uri> earlier = [];
    private readonly List<Texture> pictures = [];
    private readonly List<SceneObject> rows = [];
    private Routine? loading;
    private WebRequest? request;

    /// <summary>Raised when a page is shown.</summary>
    public EventList Loaded { get; } = new();

    /// <summary>Raised with the error when a page could not be had; the view then shows <see cref="FailureTerm"/>.</summary>
    public EventList<string> Failed { get; } = new();

    /// <summary>Raised for links that are no web addresses, which is how a page talks to the game.</summary>
    public EventList<Uri> OwnLinkClicked { get; } = new();

    [Fill]
    public SceneObject HeadingRow { get; set; } = null!;

    [Fill]
    public SceneObject SmallHeadingRow { get; set; } = null!;

    [Fill]
    public SceneObject ParagraphRow { get; set; } = null!;

    [Fill]
    public SceneObject ListItemRow { get; set; } = null!;

    /// <summary>Has a <see cref="Button"/> too.</summary>
    [Fill]
    public SceneObject LinkRow { get; set; } = null!;

    [Fill]
    public SceneObject PictureRow { get; set; } = null!;

    [Fill]
    public Color TextColor { get; set; } = Color.Black;

    [Fill]
    public Color LinkColor { get; set; } = new(0.1f, 0.35f, 0.75f);

    /// <summary>What is said in place of a page that could not be had; without it, the error.</summary>
    [Fill]
    public string FailureTerm { get; set; } = "";

    /// <summary>The link that then tries again.</summary>
    [Fill]
    public string RetryTerm { get; set; } = "";

    public string Title { get; private set; } = "";

    public Uri? Address { get; private set; }

    public bool IsLoading => loading is { IsDone: false };

    public bool CanGoBack => earlier.Count > 0;

    private ScrollView Scroll => GetComponent<ScrollView>()!;

    /// <summary>Loads a page in place of the present one, which stays until the new one is there.</summary>
    public void Load(string address)
    {
        StopLoading();
        loading = StartTask(LoadSteps(address));
    }

    /// <summary>Shows a page that is at hand.</summary>
    public void Show(string html, Uri address)
    {
        StopLoading();
        Show(PageReader.Read(html, address), address);
        Loaded.Raise();
    }

    public void StopLoading()
    {
        loading?.Stop();
        request?.Abort();
    }

    /// <summary>Loads the page from which a link led here.</summary>
    public void GoBack()
    {
        if (!earlier.TryPop(out var address))
            return;
        Address = null;
        Load(address.AbsoluteUri);
    }

    /// <summary>Takes all rows away.</summary>
    public void Clear()
    {
        rows.ForEach(row => row.Destroy());
        rows.Clear();
        DestroyPictures();
    }

    /// <summary>Shows nothing and knows no earlier page.</summary>
    public void Reset()
    {
        StopLoading();
        Clear();
        earlier.Clear();
        Address = null;
        Title = "";
    }

    protected internal override void OnDestroyed()
    {
        StopLoading();
        DestroyPictures();
    }

    private IEnumerator LoadSteps(string address)
    {
        request = WebRequest.Get(address);
        request.SetHeader("Accept-Language", Localization.CurrentLanguageCode);
        request.Send();
        yield return request;
        if (request.Error is { } error)
        {
            ShowFailure(error, address);
            Failed.Raise(error);
        }
        else
        {
            Show(request.Text, new Uri(address));
        }
    }

    /// <summary>What is no address cannot be tried again either.</summary>
    private void ShowFailure(string error, string address)
    {
        List<PageBlock> blocks = [new(PageBlockKind.Paragraph, FailureTerm.Length == 0 ? error : Localization.Get(FailureTerm))];
        if (Uri.TryCreate(address, UriKind.Absolute, out var target) && FailureTerm.Length > 0)
            blocks.Add(new PageBlock(PageBlockKind.Link, Localization.Get(RetryTerm), target));
        Show(new Page("", blocks), target);
    }

    private void Show(Page page, Uri? address)
    {
        if (Address is not null && Address != address)
            earlier.Push(Address);
        Address = address;
        Title = page.Title;
        Clear();
        foreach (var block in page.Blocks)
            AddRow(block);
        Scroll.VerticalPosition = 1;
    }

    private void AddRow(PageBlock block)
    {
        var row = TemplateOf(block.Kind).Copy(Scroll.Content);
        rows.Add(row);
        var labels = row.GetComponentsBelow<Label>(true);
        foreach (var label in labels)
            label.Color = block.Kind == PageBlockKind.Link ? LinkColor : TextColor;
        if (labels.Count > 0)
            labels[^1].Text = block.Text;

        if (block.Kind == PageBlockKind.Link)
            row.GetComponentBelow<Button>(true)?.Clicked.Add(() => Follow(block.Address!));
        else if (block.Kind == PageBlockKind.Picture)
            StartTask(LoadPicture(row, block.Address!));
    }

    private SceneObject TemplateOf(PageBlockKind kind) => kind switch
    {
        PageBlockKind.Heading => HeadingRow,
        PageBlockKind.SmallHeading => SmallHeadingRow,
        PageBlockKind.ListItem => ListItemRow,
        PageBlockKind.Link => LinkRow,
        PageBlockKind.Picture => PictureRow,
        _ => ParagraphRow,
    };

    private void Follow(Uri target)
    {
        if (target.Scheme != Uri.UriSchemeHttp && target.Scheme != Uri.UriSchemeHttps)
            OwnLinkClicked.Raise(target);
        else if (target.Authority == Address?.Authority)
            Load(target.AbsoluteUri);
        else
            Window.OpenAddress(target.AbsoluteUri);
    }

    private IEnumerator LoadPicture(SceneObject row, Uri address)
    {
        var picture = WebRequest.GetAsset<Texture>(address.AbsoluteUri);
        picture.Send();
        yield return picture;
        if (picture.Asset is not Texture texture)
            yield break;
        // How wide the row is shows only once it has been laid out.
        yield return Wait.Until(() => row.IsActive || !row.Exists());
        yield return Wait.EndOfFrame;
        if (!row.Exists() || row.GetComponentBelow<Picture>(true) is not { } shown)
        {
            texture.Destroy();
            yield break;
        }

        pictures.Add(texture);
        shown.Sprite = new Sprite(texture) { Density = Math.Max(1, texture.Width / row.Transform.Rect.Width) };
    }

    private void DestroyPictures()
    {
        pictures.ForEach(picture => picture.Destroy());
        pictures.Clear();
    }
}
