using System.Collections;
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Engine;

/// <summary>
/// A dialog that fetches a list of guilds or of players, and edits it as the server confirms what the player does to its rows.
/// After a refusal it fetches the list again: somebody else has changed what it shows.
/// </summary>
public abstract class GuildRowsDialog : CommonDialog
{
    [Fill]
    private AdvScrollView advScrollView;

    /// <summary>What the log says when no list has come.</summary>
    protected abstract string MissingListMessage { get; }

    public override void StartLoading(ScreenData screenData) => LoadRows();

    public void OnScrollerRefresh()
    {
        if (MakeScrollData() is { } rows)
        {
            advScrollView.OnRefresh(rows);
            return;
        }

        Log.Info(MissingListMessage);
        advScrollView.EmptyMessageObject?.Refresh(true);
    }

    /// <summary>Fetches the list, and ends with <see cref="ShowLoaded"/>.</summary>
    protected abstract void LoadRows();

    protected void ShowLoaded()
    {
        var isReload = IsReady;
        FinishLoading();
        if (isReload)
            OnScrollerRefresh();
    }

    protected void ReloadAfter(GuildErrorData refusal)
    {
        if (refusal.IsAboutOthers)
            LoadRows();
    }

    /// <summary>None while there is no list.</summary>
    protected abstract AdvScrollData? MakeScrollData();

    protected override void onStart()
    {
        StartTask(ShowWhenReady());
        if (GameUtility.HasSafeAreaInsets())
            SetSafeAreaInsets();
    }

    private IEnumerator ShowWhenReady()
    {
        yield return Wait.Until(() => IsReady);
        OnScrollerRefresh();
    }
}
