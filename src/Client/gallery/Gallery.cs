using System.Numerics;
using Engine;

namespace Brannock.Gallery;

/// <summary>Shows everything that screens are made of, each by itself: an index of all pages, and one page at a time.</summary>
public class Gallery : Component
{
    private readonly List<GalleryPage> pages = [];

    [Fill]
    private Label titleText;

    [Fill]
    private Label numberText;

    [Fill]
    private SceneObject ground;

    [Fill]
    private SceneObject body;

    [Fill]
    private SceneObject index;

    [Fill]
    private SceneObject indexContent;

    [Fill]
    private Label groupHeading;

    [Fill]
    private SceneObject groupEntries;

    [Fill]
    private GalleryEntry entry;

    private SceneObject? shown;

    /// <summary>The number of the page that is open, -1 while the index is.</summary>
    private int current = -1;

    /// <summary>Opens the page of a template; false when there is none of that name.</summary>
    public bool TryOpen(string name)
    {
        var number = pages.FindIndex(page => page.Name == name);
        if (number >= 0)
            Show(number);
        return number >= 0;
    }

    protected override void OnCreated()
    {
        var marked = Bundle.Open.SelectMany(bundle => bundle.Name == "pref_gallery" ? bundle.LoadAll<SceneObject>() : []).Select(template => template.GetComponent<GalleryPage>()).OfType<GalleryPage>();
        var groups = marked.GroupBy(page => page.Group).OrderBy(group => group.Min(page => page.Place));
        foreach (var group in groups)
            AddGroup(group.Key, group.OrderBy(page => page.Place).ThenBy(page => page.Name, StringComparer.Ordinal));
        Show(-1);
    }

    protected override void OnUpdated()
    {
        if (Stage.Current.Service<Keyboard>().WasPressed(Key.Escape) && UIManager.Instance?.FrontDialogManager?.ActiveScreen is null)
            OnClickIndex();
    }

    private void AddGroup(string name, IEnumerable<GalleryPage> members)
    {
        ((Label)groupHeading.CopyObject(indexContent)).Text = name;
        var entries = groupEntries.Copy(indexContent);
        foreach (var page in members)
        {
            var number = pages.Count;
            pages.Add(page);
            ((GalleryEntry)entry.CopyObject(entries)).Show(page, () => Show(number));
        }
    }

    private void OnClickIndex() => Show(-1);

    private void OnClickBack() => Show(current <= 0 ? pages.Count - 1 : current - 1);

    private void OnClickNext() => Show((current + 1) % pages.Count);

    private void Show(int number)
    {
        shown?.Destroy();
        shown = null;
        current = number;
        index.SetActive(number < 0);
        var page = number < 0 ? null : pages[number];
        titleText.Text = page?.Title ?? "ギャラリー";
        numberText.Text = page is null ? $"{pages.Count}" : $"{number + 1} / {pages.Count}";
        ground.SetActive(page is not { HasGround: false });
        if (page is null)
            return;
        shown = page.SceneObject.Copy(body);
        if (page.IsScreen)
            ShowWhole(shown.Transform);
    }

    /// <summary>Gives a page the size of the whole window and scales it into the place below the bar.</summary>
    private void ShowWhole(Transform page)
    {
        var room = body.Transform.Rect.Size;
        var screen = SceneObject.GetComponentAbove<Canvas>()!.Size;
        page.AnchorMin = page.AnchorMax = page.Pivot = new Vector2(0.5f);
        page.SizeDelta = screen;
        page.LocalScale = new Vector3(MathF.Min(room.X / screen.X, room.Y / screen.Y));
    }
}
