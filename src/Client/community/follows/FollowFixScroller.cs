using Brannock.AdvScroll;

namespace Game.Social.Follow;

/// <summary>A list of players.</summary>
public sealed class FollowFixScroller : AdvScrollView
{
    public void Initialize(List<FollowUserData> users) => OnInit(AdvScrollUtility.GetScrollData(users));

    /// <summary>Shows other players, from the first on.</summary>
    public void Refresh(List<FollowUserData> users)
    {
        OnRefresh(AdvScrollUtility.GetScrollData(users));
        if (Initialized)
            MoveToFirst();
    }
}
