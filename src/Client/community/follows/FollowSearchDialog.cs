using Brannock.ScreenManagement;
using Engine;

namespace Game.Social.Follow;

/// <summary>Lists the players that a search has found, which it gets as "users".</summary>
public sealed class FollowSearchDialog : CommonDialog
{
    [Fill]
    private FollowFixScroller ScrollView;

    public override void StartLoading(ScreenData screenData)
    {
        ScrollView.Initialize([.. screenData.GetValue<FollowUserData[]>("users") ?? []]);
        FinishLoading();
    }
}
