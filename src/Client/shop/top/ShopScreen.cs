/*
 * Wraps a nested screen manager: the data it is opened with goes down to that manager, and its
 * loading lasts as long as the manager's.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>What the footer's tab opens; the <see cref="ShopTop"/> stands in its manager.</summary>
public sealed class ShopScreen : ScreenBase
{
    [Fill]
    private ScreenManager ShopScreenManager;

    public override void OnInitialize(ScreenData screenData) => ShopScreenManager.SetInitializeScreenData(screenData);

    /// <summary>
    /// Empty because the nested manager does the loading, which UpdateLoading polls.
    /// </summary>
    public override void StartLoading(ScreenData screenData)
    {
    }

    public override ScreenLoadStatus UpdateLoading() => ShopScreenManager.IsLoadingDone ? ScreenLoadStatus.Finished : ScreenLoadStatus.Loading;

    public override void OnEnterTransitionComplete() => ShopScreenManager.ActiveScreen?.OnEnterTransitionComplete();
}
