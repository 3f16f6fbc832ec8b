using Brannock.AdvScroll;
using Requests.Http;

namespace Game.Watching;

public sealed class WatchingScroller : AdvScrollView
{
    public void Initialize(IEnumerable<WatchingBattleData> battles) => OnInit(AdvScrollUtility.GetScrollData(battles.ToList()));

    /// <summary>Shows other battles, from the first on or from where the list stands.</summary>
    public void Refresh(IEnumerable<WatchingBattleData> battles, bool isFromFirst = true)
    {
        OnRefresh(AdvScrollUtility.GetScrollData(battles.ToList()));
        if (isFromFirst)
            MoveToFirst();
    }
}
