/*
 * Loads the invitation status, shows one cell for each friend's rewards and the number still to
 * earn, and shares the invitation link on a click. StartLoading only sends the request; loading
 * finishes in the response, once the cells and the title are in place, and a failed request closes
 * the dialog.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>Shows what invited friends earn the player, and hands out the link that invites them.</summary>
public sealed class InviteFriendDialog : CommonDialog
{
    [Fill]
    private UIItem ItemTemplate;

    [Fill]
    private SceneObject ItemArea;

    [Fill]
    private Label RewardTitleText;

    [Fill]
    private ButtonBase InviteButton;

    public override void StartLoading(ScreenData screenData) => inviteFriendRequest();

    protected override void onStart() => InviteButton.SetClickCallback(onInviteButtonClicked);

    private static void onInviteButtonClicked() =>
        NativeShareAdapter.Share(Localization.Get("FriendInvitation/FriendInvitation6"), GameUtility.OfficialURL.Invitation(GameDatabase.Player.OpenID), null);

    private void inviteFriendRequest() =>
        new ApiCall(GameUrlBuilder.Friend.Index()) { Owner = this, OnFailure = CloseScreen }.Send<InvitationIndexReceiveData>(inviteFriendResponse);

    private void inviteFriendResponse(InvitationIndexReceiveData status)
    {
        var inviteFriendData = new InviteFriendData(status);
        createItems(inviteFriendData);
        // The rest is the number of reward tiers less the friends who came: 5 tiers and 2 friends
        // give 3, and it stays at 0 when more friends came than there are tiers.
        RewardTitleText.Text =
            $"{Localization.Get("FriendInvitation/FriendInvitation2")} {inviteFriendData.RewardRestCount}{Localization.Get("FriendInvitation/FriendInvitation7")}";
        FinishLoading();
    }

    private void createItems(InviteFriendData inviteFriendData)
    {
        foreach (var (i, tier) in inviteFriendData.Rewards.Index())
        {
            var cell = GameUtility.MakeClone(ItemTemplate, ItemArea.Transform)!;
            cell.Initialize(tier);
            cell.LoadAndSetSprite(0);
            // Index 0 belongs to the first friend, so with 2 friends cells 0 and 1 get the stamp.
            if (i < inviteFriendData.InviteCount)
                cell.SetStamp();
        }
    }
}
