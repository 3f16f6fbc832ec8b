using Brannock.AdvScroll;

namespace Game.Social.Follow;

/// <summary>A list of players.</summary>
public sealed class FollowFixScroller : AdvScrollView
{
    public void Initialize(List<FollowUserData> users) => OnInit(AdvScrollUtility.GetScrollData(users));

    /// <summary>Shows other players, from the first on or from where the list stands.</summary>
    public void Refresh(List<FollowUserData> users, bool isFromFirst = true)
    {
        OnRefresh(AdvScrollUtility.GetScrollData(users));
        if (isFromFirst && Initialized)
            MoveToFirst();
    }
}
