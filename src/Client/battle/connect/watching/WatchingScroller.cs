using Brannock.AdvScroll;
using Requests.Http;

namespace Game.Watching;

public sealed class WatchingScroller : AdvScrollView
{
    public void Initialize(IEnumerable<WatchingBattleData> battles) => OnInit(AdvScrollUtility.GetScrollData(battles.ToList()));

    /// <summary>Shows other battles, from the first.</summary>
    public void Refresh(IEnumerable<WatchingBattleData> battles)
    {
        OnRefresh(AdvScrollUtility.GetScrollData(battles.ToList()));
        MoveToFirst();
    }
}
