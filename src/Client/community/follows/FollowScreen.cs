/*
 * Loads one of three lists of players at a time and shows it, or the search in its place.
 * StartLoading asks for the mutual list, and Initialize waits for IsReady before it fills the
 * scroller and listens to the tabs. From then on tab taps, Reload and the scroller's own asking go
 * through postIndexRequest, which notes the wanted list in currentIndex, and on to ShowList, which
 * draws the answer.
 */
using System.Collections;
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

namespace Game.Social.Follow;

/// <summary>Whom the player follows and who follows them, in three lists, and the search for more.</summary>
public sealed class FollowScreen : ScreenBase
{
    public const string Tutorial = "WatchingSocialTutorialScreen";

    /// <summary>How many players one may follow, and so how long a list is.</summary>
    public const int MostFollows = 100;

    private List<FollowUserData> followList = [];

    /// <summary>The list that was asked for last; empty on the tab of the search.</summary>
    private string currentIndex = "";

    /// <summary>
    /// The server's count, kept apart from the length of followList.
    /// </summary>
    private int totalNum;

    [Fill]
    private FollowFixScroller FixScrollView;

    [Fill]
    private ToggleGroupBase toggleGroup;

    [Fill]
    private FollowSearch search;

    [Fill]
    private SceneObject totalNumObject;

    [Fill]
    private Label totalNumText;

    [Fill]
    private EmptyMessageObject emptyMessageObjectMutual;

    [Fill]
    private EmptyMessageObject emptyMessageObjectFollow;

    [Fill]
    private EmptyMessageObject emptyMessageObjectFollower;

    public enum FollowType
    {
        Mutual = 0,
        NotMutual = 1,
        Follower = 2,
    }

    public override void StartLoading(ScreenData screenData)
    {
        search.Hide(true);
        totalNumObject.SetActive(false);
        postIndexRequest(() =>
        {
            // Draws only the message; the scroller gets this list in Initialize.
            ShowEmptyMessage(FollowType.Mutual);
            FinishLoading();
        }, GameUrlBuilder.Follow.TYPE_MUTUAL);
        SimpleTutorialScreen.ShowOnce(
            Tutorial, GameDatabase.PlayerSettings.FinishWatchingSocialTutorial, _ => GameDatabase.PlayerSettings.FinishWatchingSocialTutorial = true);
    }

    /// <summary>Fetches the list that is shown anew.</summary>
    public void Reload()
    {
        if (currentIndex.Length > 0)
            postIndexRequest(() => ShowList(TypeOf(currentIndex)), currentIndex);
    }

    protected override void OnStarted() => StartTask(Initialize());

    private static FollowType TypeOf(string indexType) => indexType switch
    {
        GameUrlBuilder.Follow.TYPE_MUTUAL => FollowType.Mutual,
        GameUrlBuilder.Follow.TYPE_NOT_MUTUAL => FollowType.NotMutual,
        _ => FollowType.Follower,
    };

    private IEnumerator Initialize()
    {
        yield return Wait.Until(() => IsReady);
        // The first list does not pass through ShowList, so its flag is set here, as for any list
        // but the followers.
        followList.ForEach(user => user.ShowWatchButton = true);
        FixScrollView.Initialize(followList);
        // Reads currentIndex at each asking, so it follows the tab, and keeps the list's position.
        FixScrollView.Follow(() => postIndexRequest(() => ShowList(TypeOf(currentIndex), isFromFirst: false), currentIndex, isFollowing: true));
        toggleGroup.OnActiveToggleTouched += OnToggleClicked;
    }

    private void OnToggleClicked(ToggleBase toggle) => showTableArea(toggle.Name, null);

    private void showTableArea(string tabName, Action? callback)
    {
        // An empty text means the search; null means an unknown tab, which leaves the screen as it
        // was.
        var indexType = tabName switch
        {
            "TabMutual" => GameUrlBuilder.Follow.TYPE_MUTUAL,
            "TabFollow" => GameUrlBuilder.Follow.TYPE_NOT_MUTUAL,
            "TabFollower" => GameUrlBuilder.Follow.TYPE_FOLLOWER,
            "TabSearch" => "",
            _ => null,
        };
        if (indexType is null)
            return;
        var isSearch = indexType.Length == 0;
        search.Show(isSearch);
        FixScrollView.SceneObject.SetActive(!isSearch);
        totalNumObject.SetActive(false);
        if (isSearch)
        {
            // Also makes a list answer still on its way fail the check in postIndexRequest, so it
            // cannot draw over the search.
            currentIndex = "";
            ShowEmptyMessage(null);
            callback?.Invoke();
            return;
        }

        postIndexRequest(() =>
        {
            ShowList(TypeOf(indexType));
            callback?.Invoke();
        }, indexType);
    }

    /// <param name="isFollowing">The list is open, and nobody waits for the answer.</param>
    private void postIndexRequest(Action callback, string indexType, bool isFollowing = false)
    {
        // Must be set before sending, because the answer is compared with it.
        currentIndex = indexType;
        var call = new ApiCall(GameUrlBuilder.Follow.Index(indexType), new FollowSendData(0, MostFollows))
        {
            Owner = this,
            IsMasked = !isFollowing,
            IsQuietOffline = isFollowing,
            OnFailure = FinishLoading,
        };
        call.Send<FollowReciveData>(list =>
        {
            // Drops a late answer, callback included: after quick taps on TabFollow and
            // TabFollower, the first answer finds the other index here.
            if (indexType != currentIndex)
                return;
            totalNum = list.TotalNum;
            // A missing list counts as empty, so later steps need no null check.
            followList = [.. list.Users ?? []];
            callback();
        });
    }

    private void ShowList(FollowType type, bool isFromFirst = true)
    {
        if (type == FollowType.Follower)
            GameDatabase.Badge.SetBadge(GameBadgeType.Friend, false);
        // Set before Refresh, which hands these same users to the scroller.
        followList.ForEach(user => user.ShowWatchButton = type != FollowType.Follower);
        FixScrollView.Refresh(followList, isFromFirst);
        totalNumObject.SetActive(type == FollowType.NotMutual);
        totalNumText.Text = $"{totalNum}/{MostFollows}";
        ShowEmptyMessage(type);
    }

    private void ShowEmptyMessage(FollowType? shown)
    {
        // Stays null for a filled list or for the search, and null equals none of the types, so
        // all three messages go off. An empty list of followers turns on just the last.
        var empty = followList.Count == 0 ? shown : null;
        emptyMessageObjectMutual.Refresh(empty == FollowType.Mutual);
        emptyMessageObjectFollow.Refresh(empty == FollowType.NotMutual);
        emptyMessageObjectFollower.Refresh(empty == FollowType.Follower);
    }
}
