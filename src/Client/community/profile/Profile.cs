/*
 * Loads one player's profile, fills the dialog with it, and handles following, unfollowing and
 * copying the id. StartLoading sets openID and isEditable and sends the request. The answer sets
 * isSelf and profileData, fills the sections and opens the board; the portrait comes after that,
 * and its arrival ends the loading. The editing and board code share these fields, so nothing
 * there may rely on profileData before the answer is in.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Social;
using Game.Social.Follow;
using Requests.Http;

namespace Brannock.UI;

/// <summary>
/// Shows the player whose id it gets as "OpenID". Without one it shows the player's own profile, which they can edit.
/// </summary>
public sealed partial class Profile : CommonDialog
{
    /// <summary>What the dialog's object is called while it shows the editable profile.</summary>
    public const string MyProfileName = "MyProfile";

    private const string NoValue = "--";
    private const int PlacesWithMedal = 3;

    private string openID = "";
    /// <summary>
    /// Tells how the dialog was opened, not whose profile it is: the player's own id passed as
    /// "OpenID" leaves this false.
    /// </summary>
    private bool isEditable;
    /// <summary>
    /// Comes from the server's answer and is false until then, which also keeps MarkSeen idle.
    /// </summary>
    private bool isSelf;
    /// <summary>
    /// Assigned in userProfileResponse. The click handlers read it without a check and rely on
    /// dontTouch to hold clicks back until then.
    /// </summary>
    private ProfileData profileData;

    [Fill]
    private Label TitleBarText;

    [Fill]
    private Label UserTitleText;

    [Fill]
    private Label UserNameText;

    [Fill]
    private Label UserLevelText;

    [Fill]
    private Label UserIDText;

    [Fill]
    private Label UserGuildText;

    [Fill]
    private SceneObject guildLine;

    [Fill]
    private Label UserCommentText;

    [Fill]
    private SceneObject commentBox;

    /// <summary>Invites the player to write the first comment.</summary>
    [Fill]
    private SceneObject commentHint;

    [Fill]
    private Label UserRPText;

    [Fill]
    private Label UserBPText;

    [Fill]
    private Label UserWinText;

    [Fill]
    private Label UserLoseText;

    [Fill]
    private Label UserDrawText;

    [Fill]
    private Label UserRateText;

    [Fill]
    private Label UserMaxRankText;

    [Fill]
    private Label UserMaxRPText;

    [Fill]
    private Label RecordRPRankText;

    [Fill]
    private Label RecordBPRankText;

    /// <summary>The medals of the first three places, then what holds any other place's number.</summary>
    [Fill]
    private List<SceneObject> UserRPRankImages = [];

    [Fill]
    private List<SceneObject> UserBPRankImages = [];

    [Fill]
    private Picture UserCharacterImage;

    [Fill]
    private ButtonBase FollowRequestButton;

    [Fill]
    private ButtonBase UnFollowRequestButton;

    [Fill]
    private ButtonBase OpenIDCopyButton;

    [Fill]
    private RankEmblem rankEmblem;

    /// <summary>For the grades below diamond, and for diamond.</summary>
    [Fill]
    private List<SceneObject> bgImages = [];

    [Fill]
    private Engine.ScrollView myScrollRect;

    /// <summary>Keeps the controls from being used while there is no profile.</summary>
    [Fill]
    private SceneObject dontTouch;

    [Fill]
    private Animator copiedNotice;

    /// <summary>Shows a player's profile over everything else; nothing without an id.</summary>
    public static void Open(string? openId)
    {
        // A profile further down would be brought to the front as it is, with another player in it.
        if (!string.IsNullOrEmpty(openId))
            ScreenManager.Main?.DisplayDialog("Profile", ScreenData.Of(("OpenID", openId)), ScreenOption.OnScreen | ScreenOption.ForceCreateNew);
    }

    public override void StartLoading(ScreenData screenData)
    {
        isEditable = !screenData.HasValue("OpenID");
        openID = isEditable ? GameDatabase.Player.OpenID : screenData.GetValue<string>("OpenID") ?? "";
        TitleBarText.Term = isEditable ? "Profile/Profile_MyProfile" : "Profile/Profile_PlayerInfo";
        if (isEditable)
            SceneObject.Name = MyProfileName;

        // Without their sprites these would be white squares on a profile that fails to load.
        UserCharacterImage.Enabled = false;
        rankEmblem.Show(false);
        // Only userProfileResponse takes this away again, so the controls stay blocked when the
        // request fails.
        dontTouch.SetActive(true);
        postUserProfileRequest(openID, isEditable, () => ShowPortrait(FinishLoading));
    }

    protected override void onStart()
    {
        UserNameEditButton.SetClickCallback(onUserNameEditClicked);
        UserPlateEditButton.SetClickCallback(onUserPlateEditClicked);
        TitleEditButton.SetClickCallback(onTitleEditClicked);
        CommentEditButton.SetClickCallback(onCommentEditClicked);
        FollowRequestButton.SetSwitchCallback(onFollowRequestClicked);
        UnFollowRequestButton.SetSwitchCallback(onUnFollowRequestClicked);
        OpenIDCopyButton.SetClickCallback(onOpenIdCopyClicked);
        postButton.SetClickCallback(onPostMessageClicked);
        LikeLogButton.SetClickCallback(onIineLogButton);
        emptyMessageObject.Refresh();
        Engine.Timer.Every(SecondsBetweenLooks, MarkSeen, this);
        // The lambda reads openID when it is called, not here, so it asks for the player that
        // StartLoading has set by then.
        liveBoard = new LiveList(messageGroup, () => postIndexMessage(openID, 0, MessagesShown, isFollowing: true));
    }

    private static void ShowPlace(List<SceneObject> images, Label number, int place)
    {
        // Images 0 to 2 are the medals and image 3 is for the rest: place 1 shows image 0, place 3
        // shows image 2, and place 4 shows image 3. Place 0 means no place; it also shows image 3,
        // with "--" as its number.
        var shown = place is >= 1 and <= PlacesWithMedal ? place - 1 : PlacesWithMedal;
        foreach (var (i, image) in images.Index())
            image.SetActive(i == shown);
        number.Text = place == 0 ? NoValue : $"{place}";
    }

    private static void reloadFollowScreen()
    {
        // The follow list is reloaded only when it is the page in view on the social screen;
        // otherwise there is nothing to refresh.
        if (ScreenManager.Main?.ActiveScreen is SocialScreen { ChildScreenManager.ActiveScreen: FollowScreen follows })
            follows.Reload();
    }

    /// <summary>
    /// On failure the callback is skipped and FinishLoading runs directly, so the dialog still
    /// leaves its loading state, without a portrait.
    /// </summary>
    private void postUserProfileRequest(string openId, bool editable, Action callback) =>
        new ApiCall(GameUrlBuilder.Profile.Get(openId)) { Owner = this, OnFailure = FinishLoading }.Send<ProfileReceiveData>(answer =>
        {
            userProfileResponse(answer.Profile, openId, editable);
            callback();
        });

    private void userProfileResponse(ProfileReceiveData.ProfileEntry entry, string openId, bool editable)
    {
        // These two assignments come first because the methods called below read both fields.
        isSelf = entry.Self;
        // The id is the one that was asked for, not one read from the answer; the copy button uses
        // it later.
        profileData = new ProfileData(entry) { OpenId = openId };
        ShowPlayer();
        ShowResults(entry.CurrentBattleResults);
        // This happens whenever the profile is the player's own, even if it was opened by id, so
        // the stored name, level and plate follow the server.
        if (isSelf)
            StorePlayer();
        // Both conditions count: the player's own profile opened by id has isSelf true but
        // editable false, and shows none of these buttons.
        foreach (var button in new[] { UserPlateEditButton, UserNameEditButton, TitleEditButton, CommentEditButton, LikeLogButton })
            button.SetActive(isSelf && editable);
        newTitleMark.SetActive(entry.HasNewTitle);
        ShowFollowButtons(profileData.FollowStatus);
        ShowBoard();
        // Comes last, so that the controls open up only when the data behind them is set.
        dontTouch.SetActive(false);
    }

    private void ShowPlayer()
    {
        UserNameText.Text = profileData.Name;
        UserTitleText.Text = profileData.DisplayTitle ?? "";
        UserGuildText.Text = profileData.GuildName;
        guildLine.SetActive(profileData.GuildName.Length > 0);
        UserIDText.Text = profileData.GroupedOpenId;
        ShowComment();
        UserLevelText.Text = $"{profileData.Level}";
        rankEmblem.Show(true);
        rankEmblem.Setup(profileData.RankGrade, profileData.RankGradeLevel);
        var isDiamond = profileData.RankGrade == (int)RankGrade.DIAMOND;
        bgImages[0].SetActive(!isDiamond);
        bgImages[1].SetActive(isDiamond);
    }

    private void ShowComment()
    {
        var isEmpty = profileData.ProfileComment.Length == 0;
        UserCommentText.Text = profileData.ProfileComment;
        commentHint.SetActive(isEmpty);
        // An empty comment hides the box, except on the editable profile, where the box stays for
        // the player to fill.
        commentBox.SetActive(!isEmpty || isEditable);
    }

    private void ShowResults(ProfileReceiveData.CurrentBattleResultsEntry current)
    {
        // A best rating below 0 stands for no rating. The best rating then shows "--", and the
        // place is passed on as 0, which ShowPlace prints as "--" too. The current rating is
        // nullable and is tested on its own.
        var isRated = profileData.BestRatingPoint >= 0;
        UserWinText.Text = $"{profileData.RankMatchWinCount}";
        UserLoseText.Text = $"{profileData.RankMatchLossCount}";
        UserDrawText.Text = $"{profileData.RankMatchDrawCount}";
        UserRateText.Text = profileData.WinRateText;
        UserMaxRankText.Text = $"{GameUtility.GetGradeString(profileData.BestRankGrade, "")} {profileData.BestRankGradeLevel}";
        UserMaxRPText.Text = isRated ? $"{profileData.BestRatingPoint}" : NoValue;
        UserRPText.Text = current.RatingPoint is { } rating ? $"{rating}" : NoValue;
        UserBPText.Text = $"{current.BattlePoint}";
        ShowPlace(UserRPRankImages, RecordRPRankText, isRated ? current.RpRanking : 0);
        ShowPlace(UserBPRankImages, RecordBPRankText, current.BpRanking);
    }

    private void ShowPortrait(Action? callback)
    {
        // Hides the old portrait while the new one loads, which matters after a change of plate.
        UserCharacterImage.Enabled = false;
        var show = UserCharacterImage.Expect();
        profileData.LoadPlateSprite(portrait =>
        {
            show(portrait);
            // Runs after the portrait is set, so that on opening, FinishLoading reveals a complete
            // dialog. A change of plate passes null, as nothing waits for it.
            callback?.Invoke();
        });
    }

    /// <summary>
    /// Copies name, level and plate to the stored player, then calls UpdatePlayer once they are all
    /// set. It may run only for the player's own profile, or another's data would overwrite theirs:
    /// the loading path checks isSelf, and the name and plate edits start from buttons shown only
    /// there.
    /// </summary>
    private void StorePlayer()
    {
        var player = GameDatabase.Player;
        player.SetName(profileData.Name);
        player.SetLevel(profileData.Level);
        player.SetPlateId(profileData.PlateId);
        player.LoadPlateSprite(null);
        GameDatabase.UpdatePlayer();
    }

    private void ShowFollowButtons(FollowStatus status)
    {
        // At Limit the follow button stays visible but cannot be pressed. A player who is already
        // followed gets the unfollow button instead, and one's own profile shows neither.
        FollowRequestButton.Show(!isSelf && status != FollowStatus.Follower);
        FollowRequestButton.ToggleInteractable(status != FollowStatus.Limit);
        UnFollowRequestButton.Show(!isSelf && status == FollowStatus.Follower);
    }

    private void onFollowRequestClicked() =>
        new ApiCall(GameUrlBuilder.Follow.FollowReqest(openID)) { Owner = this, IsMasked = true }.Send<FollowRequestReciveData>(followResponse);

    private void followResponse(FollowRequestReciveData answer)
    {
        // A refused request leaves status, buttons and board as they were.
        if (answer.Success)
            TakeFollowStatus(FollowStatus.Follower);
    }

    /// <summary>
    /// No Success flag is read here, unlike with following: once the call has gone through, the
    /// status becomes NoFollow.
    /// </summary>
    private void onUnFollowRequestClicked() =>
        new ApiCall(GameUrlBuilder.Follow.UnFollowReqest(openID)) { Owner = this, IsMasked = true }.Send(unFollowResponse);

    private void unFollowResponse() => TakeFollowStatus(FollowStatus.NoFollow);

    /// <summary>The board opens to whoever follows, and closes again.</summary>
    private void TakeFollowStatus(FollowStatus status)
    {
        // The status is stored first because ShowBoard reads it from profileData: Follower shows
        // and loads the board, NoFollow hides it.
        profileData.FollowStatus = status;
        ShowFollowButtons(status);
        ShowBoard();
        reloadFollowScreen();
    }

    private void onOpenIdCopyClicked()
    {
        // Copies the plain id, not the GroupedOpenId text that the dialog displays.
        Clipboard.Text = profileData.OpenId;
        copiedNotice.SetTrigger("Show");
    }
}
