/*
 * Shows the player's own guild by role and turns the management buttons into requests. It replaces
 * the base's fetch, because its rows come from the loaded guild. After a change of office only the
 * role in memory is edited and the rows are drawn again, while handing over the guild closes the
 * dialog.
 */
using Game.Guilds;
using Requests.Http;
using static Game.Guilds.GuildMemberScrollItemButtonHelper;

/// <summary>The members and their offices. It answers yes when the player has handed the guild over.</summary>
public sealed class GuildMemberManagementDialog : GuildMemberSearchDialog
{
    protected override string ListUrl => GameUrlBuilder.Guild.Show();

    protected override void LoadRows(bool isFollowing) => GuildUtil.LoadOwnGuild(
        this,
        guild =>
        {
            userList = Arrange(userList, guild.MembersByRole(), user => user.OpenId);
            ShowLoaded();
        },
        FinishLoading,
        isMask: !isFollowing);

    protected override void OnItemButtonCallback(GuildMemberItem item, ButtonType type)
    {
        var member = item.User;
        switch (type)
        {
            case ButtonType.ChangeMaster:
                // What the buttons allow hangs on the player's own role, which this call gives
                // away, so the dialog ends here and edits no roles.
                Ask<EmptyPayload>(member, "SNS/SNS_54", "SNS/SNS_55", GameUrlBuilder.Guild.ChangeMaster, _ => DialogClose(DialogResult.Yes, null), isDangerous: true);
                break;
            case ButtonType.ChangeSub:
                // The list is not sorted again, so the row stays in its place and only its role
                // and buttons change.
                Ask<EmptyPayload>(member, "SNS/SNS_56", "SNS/SNS_57", GameUrlBuilder.Guild.ChangeSubMaster, _ => member.GuildRole = GuildRole.SubMaster);
                break;
            case ButtonType.RemoveSub:
                Ask<EmptyPayload>(member, "SNS/SNS_74", "SNS/SNS_75", GameUrlBuilder.Guild.RemoveSubMaster, _ => member.GuildRole = GuildRole.None);
                break;
            case ButtonType.Remove:
                AskToDrop(member, "SNS/SNS_58", "SNS/SNS_59", GameUrlBuilder.Guild.RemoveMember, isDangerous: true);
                break;
        }
    }
}
