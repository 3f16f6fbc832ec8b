using System.Collections;
using Brannock.AdvScroll;
using Engine;

/// <summary>A dialog that fetches a list of guilds or of players once, and edits it as the server confirms what the player does to its rows.</summary>
public abstract class GuildRowsDialog : CommonDialog
{
    [Fill]
    private AdvScrollView advScrollView;

    /// <summary>What the log says when no list has come.</summary>
    protected abstract string MissingListMessage { get; }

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
