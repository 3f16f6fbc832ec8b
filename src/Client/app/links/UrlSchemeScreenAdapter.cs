using Engine;

/// <summary>Tells the launch links which screens there are while its scene lives.</summary>
public sealed class UrlSchemeScreenAdapter : Component
{
    protected override void OnCreated()
    {
        if (UrlSchemeManager.Instance is { } links)
            links.SetScreenManager(UIManager.MainScreenManager);
    }

    protected override void OnDestroyed() => UrlSchemeManager.Instance?.RemoveScreenManager();
}
