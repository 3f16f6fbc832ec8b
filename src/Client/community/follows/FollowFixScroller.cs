using Brannock.AdvScroll;
using Brannock.ScreenManagement;

namespace Game.Social.Follow;

/// <summary>A list of players.</summary>
public sealed class FollowFixScroller : AdvScrollView
{
    private List<FollowUserData> shown = [];
    private LiveList? live;

    public void Initialize(List<FollowUserData> users) => OnInit(AdvScrollUtility.GetScrollData(shown = users));

    /// <inheritdoc cref="LiveList(Engine.Component, Action)"/>
    public void Follow(Action ask) => live = new LiveList(this, ask);

    /// <summary>Shows other players, from the first on or from where the list stands.</summary>
    public void Refresh(List<FollowUserData> users, bool isFromFirst = true)
    {
        shown = isFromFirst || live is null ? users : live.Arrange(shown, users, user => user.OpenId);
        OnRefresh(AdvScrollUtility.GetScrollData(shown));
        if (isFromFirst && Initialized)
            MoveToFirst();
    }
}
