using Engine;

/// <summary>Shows the scheme of the invitation that the game was started with.</summary>
public sealed class UrlSchemeTest : Component
{
    [Fill]
    private UrlSchemeManager UrlSchemeManagerPrefab;

    [Fill]
    private Button button;

    [Fill]
    private Label text;

    public void showTest(IEnumerable<string> values)
    {
        foreach (var value in values)
            Log.Info(value);
    }

    protected override void OnCreated()
    {
        UrlSchemeManagerPrefab.CopyObject().SceneObject.Name = "UrlSchemeManager";
        button.Clicked.Add(() =>
        {
            text.Text = "clicked";
            if (UrlSchemeManager.Instance?.GetUrlSchemeData(UrlSchemeKey.Invite, out var link) != true)
                return;
            text.Text = link!.Scheme;
            Log.Info(link.Scheme);
        });
    }
}

/// <summary>Keeps a manager and a label at hand. It shares this file because some file systems ignore case.</summary>
public sealed class URLSchemeTest : Component
{
    [Fill]
    public UrlSchemeManager? Manager { get; set; }

    [Fill]
    public Label? Text { get; set; }
}
