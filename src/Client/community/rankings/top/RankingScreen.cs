/*
 * Wraps an inner screen manager and counts as loaded only when that one does, which is why
 * StartLoading is empty and UpdateLoading polls. The back button returns home.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Holds the rankings' top page.</summary>
public sealed class RankingScreen : ScreenBase
{
    [Fill]
    private ScreenManager rankingScreenManager;

    public override void StartLoading(ScreenData screenData)
    {
    }

    public override ScreenLoadStatus UpdateLoading() => rankingScreenManager.IsLoadingDone ? ScreenLoadStatus.Finished : ScreenLoadStatus.Loading;

    public override void Android_OnEnterBackButton()
    {
        SoundUtils.PlaySE.Ok();
        RankingTopDialog.ReturnHome();
    }
}
