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

    private LiveList? live;

    /// <summary>Whether it follows what others do while it is open.</summary>
    protected virtual bool WaitsForOthers => true;

    /// <summary>The mark that goes out once the list was seen.</summary>
    protected virtual GameBadgeType Badge => GameBadgeType.None;

    /// <summary>What the log says when no list has come.</summary>
    protected abstract string MissingListMessage { get; }

    public override void StartLoading(ScreenData screenData) => LoadRows(isFollowing: false);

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
    /// <param name="isFollowing">The list is open, and nobody waits for the answer.</param>
    protected abstract void LoadRows(bool isFollowing);

    protected void ShowLoaded()
    {
        var isReload = IsReady;
        FinishLoading();
        GameDatabase.Badge.SetBadge(Badge, false);
        if (isReload)
            OnScrollerRefresh();
    }

    /// <inheritdoc cref="LiveList.Arrange"/>
    protected List<T>? Arrange<T>(List<T>? shown, IEnumerable<T>? fresh, Func<T, object?> identify) =>
        shown is null || fresh is null || live is null ? fresh?.ToList() : live.Arrange(shown, fresh, identify);

    protected void ReloadAfter(GuildErrorData refusal)
    {
        if (refusal.IsAboutOthers)
            LoadRows(isFollowing: false);
    }

    /// <summary>None while there is no list.</summary>
    protected abstract AdvScrollData? MakeScrollData();

    protected override void onStart()
    {
        StartTask(ShowWhenReady());
        if (WaitsForOthers)
            live = new LiveList(advScrollView, () => LoadRows(isFollowing: true));
    }

    private IEnumerator ShowWhenReady()
    {
        yield return Wait.Until(() => IsReady);
        OnScrollerRefresh();
    }
}
