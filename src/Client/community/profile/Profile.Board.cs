/*
 * Runs the profile's message board: it decides whether the viewer sees it, loads, posts and
 * deletes messages, and marks new ones as seen. ShowBoard runs once isSelf and profileData are
 * set, and its load replaces the rows and fades them in. The live list's load asks for the same
 * slice but replaces the rows only when the ids differ. The messages field holds the entries on
 * display, and the comparison, the badge and MarkSeen all work from it.
 */
using Brannock.AdvScroll;
using Brannock.Extensions;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Requests.Http;

namespace Brannock.UI;

/// <content>The message board, which its owner and those who follow them can read.</content>
public sealed partial class Profile
{
    /// <summary>
    /// Both the visible load and the live one ask for this many, so that their lists of ids can be
    /// compared.
    /// </summary>
    private const int MessagesShown = 100;
    private const float BoardFadeSeconds = 0.1f;
    private const double SecondsBetweenLooks = 0.5;

    private LiveList liveBoard;
    private ProfileMessageIndexReceiveData.MessageEntry[] messages = [];

    [Fill]
    private ButtonBase postButton;

    [Fill]
    private ButtonBase LikeLogButton;

    [Fill]
    private SceneObject messageObject;

    [Fill]
    private SceneObject messageBase;

    [Fill]
    private SceneObject postObject;

    [Fill]
    private OpacityGroup messageGroup;

    [Fill]
    private EmptyMessageObject emptyMessageObject;

    [Fill]
    private MessageItem messageTemplate;

    /// <summary>The profiles that are open, this one among them.</summary>
    public IEnumerable<Profile> OpenProfiles => SceneObject.Parent!.Children.Select(dialog => dialog.GetComponent<Profile>()).OfType<Profile>();

    /// <summary>Makes room for another profile. The player's own stays where it is the only one, so that they can come back to it.</summary>
    public void SelfClose()
    {
        // The count includes this profile, so 1 means that it stands alone.
        if (!isSelf || OpenProfiles.Count() > 1)
            OnNoClicked();
    }

    private void ShowBoard()
    {
        // Follower means here that the viewer follows this player: TakeFollowStatus sets it after
        // a successful follow request.
        var isMessage = isSelf || profileData.FollowStatus == FollowStatus.Follower;
        messageObject.SetActive(isMessage);
        myScrollRect.Movement = isMessage ? ScrollMovement.Elastic : ScrollMovement.Clamped;
        if (!isMessage)
            return;
        // Players can read their own board but are not offered to post on it.
        postObject.SetActive(!isSelf);
        refreshMessage();
    }

    private void refreshMessage() => postIndexMessage(openID, 0, MessagesShown);

    /// <summary>
    /// One request serves two uses: isFollowing sends the answer to FollowBoard, which compares
    /// before it redraws, and makes the call quiet when offline. Otherwise the answer replaces the
    /// rows and fades them in.
    /// </summary>
    private void postIndexMessage(string openId, int offset, int limit, bool isFollowing = false) =>
        new ApiCall(GameUrlBuilder.Profile.MessageIndex(openId), new ProfileMessageIndexSendData { Offset = offset, Limit = limit }) { Owner = this, IsQuietOffline = isFollowing }
            .Send<ProfileMessageIndexReceiveData>(isFollowing ? FollowBoard : messageIndexResponse);

    private void messageIndexResponse(ProfileMessageIndexReceiveData board)
    {
        ShowMessages(board.Messages ?? []);
        messageGroup.Opacity = 0;
        messageGroup.FadeTo(1, BoardFadeSeconds);
    }

    /// <summary>Others write and delete while the player reads.</summary>
    private void FollowBoard(ProfileMessageIndexReceiveData board)
    {
        var now = liveBoard.Arrange(messages, board.Messages ?? [], message => message.MessageId);
        // The ids are compared in order, so going from 7, 5 to 8, 7, 5 rebuilds the rows, as does
        // a deletion, while an unchanged sequence leaves them alone.
        if (!now.Select(message => message.MessageId).SequenceEqual(messages.Select(message => message.MessageId)))
            ShowMessages([.. now]);
    }

    private void ShowMessages(ProfileMessageIndexReceiveData.MessageEntry[] entries)
    {
        // This has to come before ShowNews, which reads the field to set the badge.
        messages = entries;
        ShowNews();
        messageBase.GetComponentsBelow<MessageItem>(true).ForEach(item => item.SceneObject.Destroy());
        emptyMessageObject.Refresh(entries.Length == 0);
        foreach (var entry in entries)
        {
            var item = GameUtility.MakeClone(messageTemplate, messageBase.Transform)!;
            item.Setup(entry, () => postDeleteMessage(openID, entry.MessageId), SelfClose);
            // On their own board players can delete any message, on another's only those they
            // wrote.
            item.deleteButton.Show(isSelf || GameDatabase.Player.IsSelf(entry.OpenId));
        }
    }

    /// <summary>The board begins below the window's edge, so a message stays new until its owner has scrolled to it.</summary>
    private void MarkSeen()
    {
        // The timer from onStart calls this every half second, so it leaves early unless the
        // viewer owns the board and something on it is still new.
        if (!isSelf || !Array.Exists(messages, message => message.IsNew))
            return;
        var view = myScrollRect.Viewport!.Transform;
        var seen = messageBase.GetComponentsBelow<MessageItem>().Where(item => item.Entry.IsNew && view.HasInside(item.Transform)).Select(item => item.Entry).ToList();
        if (seen.Count == 0)
            return;
        // The marks are cleared before the call goes out, so that the next tick does not send the
        // same ids again.
        seen.ForEach(message => message.IsNew = false);
        ShowNews();
        var ids = new ProfileMessageSeenSendData { MessageIds = [.. seen.Select(message => message.MessageId)] };
        new ApiCall(GameUrlBuilder.Profile.MessageSeen(), ids) { IsQuietOffline = true }.Send();
    }

    /// <summary>The dot at home goes out with the last message's own mark.</summary>
    private void ShowNews()
    {
        // Another player's messages must not touch the badge, which belongs to the player's own
        // board.
        if (isSelf)
            GameDatabase.Badge.SetBadge(GameBadgeType.Profile, Array.Exists(messages, message => message.IsNew));
    }

    private void onPostMessageClicked() => Ask<ProfilePostMessageResultData>("ProfilePostMessageDialog", null, typed =>
    {
        // A yes with an empty text sends nothing.
        if (typed.Message.Length > 0)
            postPostMessage(openID, typed.Message);
    });

    /// <summary>
    /// The board is loaded again after posting, which brings the new message with the MessageId
    /// that its row needs for deletion.
    /// </summary>
    private void postPostMessage(string openId, string message) =>
        new ApiCall(GameUrlBuilder.Profile.MessagePost(openId), new ProfilePostMessageSendData { Message = message }) { Owner = this }.Send(refreshMessage);

    private void postDeleteMessage(string openId, int message_id) =>
        new ApiCall(GameUrlBuilder.Profile.MessageDelete(openId), new ProfileMessageDeleteSendData { MessageId = message_id }) { Owner = this }.Send(() =>
        {
            refreshMessage();
            DecideDialog.ShowDialog(Localization.Get("Profile/Profile_Message_Title"), Localization.Get("Profile/Profile_Message_Deleted"));
        });

    private void onIineLogButton() => ScreenManager.DisplayDialog("ProfileNiceDialog", null, ScreenOption.OnScreen);
}
