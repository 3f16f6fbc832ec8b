using Brannock.ScreenManagement;
using Engine;

/// <summary>What the footer's tab opens; the <see cref="CardSearchScreen"/> stands in its manager.</summary>
public sealed class SearchScreen : ScreenBase
{
    [Fill]
    public ScreenManager SearchScreenManager;

    [Fill]
    private SceneObject background;

    protected override void OnStarted()
    {
        if (!GameUtility.HasSafeAreaInsets())
            return;
        SetSafeAreaInsets(SearchScreenManager.Transform);
        SetSafeAreaInsets(background.Transform);
    }
}
