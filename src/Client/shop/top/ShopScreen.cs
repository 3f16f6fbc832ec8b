using Brannock.ScreenManagement;
using Engine;

/// <summary>What the footer's tab opens; the <see cref="ShopTop"/> stands in its manager.</summary>
public sealed class ShopScreen : ScreenBase
{
    [Fill]
    private ScreenManager ShopScreenManager;

    [Fill]
    private SceneObject background;

    public override void OnInitialize(ScreenData screenData) => ShopScreenManager.SetInitializeScreenData(screenData);

    public override void StartLoading(ScreenData screenData)
    {
        if (!GameUtility.HasSafeAreaInsets())
            return;
        SetSafeAreaInsets(ShopScreenManager.Transform);
        SetSafeAreaInsets(background.Transform);
    }

    public override ScreenLoadStatus UpdateLoading() => ShopScreenManager.IsLoadingDone ? ScreenLoadStatus.Finished : ScreenLoadStatus.Loading;

    public override void OnEnterTransitionComplete() => ShopScreenManager.ActiveScreen?.OnEnterTransitionComplete();
}
