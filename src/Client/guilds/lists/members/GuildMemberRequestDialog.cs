/*
 * Lets an administrator accept or refuse players who ask to join. The server answers both calls
 * with the requests still open, and that answer replaces the list, so no row is taken out by hand.
 */
using Game.Guilds;

/// <summary>Players who ask to come in.</summary>
public sealed class GuildMemberRequestDialog : GuildMemberSearchDialog
{
    protected override GameBadgeType Badge => GameBadgeType.GuildOffer;

    protected override string ListUrl => GameUrlBuilder.Guild.MemberListRequested();

    protected override void OnItemButtonCallback(GuildMemberItem item, GuildMemberScrollItemButtonHelper.ButtonType type)
    {
        if (type == GuildMemberScrollItemButtonHelper.ButtonType.Accept)
            Ask<GuildMemberSearchResponse>(item.User, "SNS/SNS_66", "SNS/SNS_67", GameUrlBuilder.Guild.RequestAccept, AfterAccepting);
        else if (type == GuildMemberScrollItemButtonHelper.ButtonType.Refuse)
            Ask<GuildMemberSearchResponse>(item.User, "SNS/SNS_68", "SNS/SNS_69", GameUrlBuilder.Guild.RequestRefuse, TakeList);
    }

    /// <summary>
    /// A missing answer becomes an empty list and not null, so the base does not treat it as a list
    /// that never came.
    /// </summary>
    private void TakeList(GuildMemberSearchResponse? stillOpen) => userList = [.. stillOpen?.Users ?? []];

    /// <summary>With the guild's last place all other requests end.</summary>
    private void AfterAccepting(GuildMemberSearchResponse? stillOpen)
    {
        // With 3 requests on show, accepting one should leave 2, so an empty answer means that the
        // others ended too, and the player is told. With only 1 on show an empty answer is the
        // normal outcome.
        if (userList is { Count: >= 2 } && stillOpen?.Users is null or [])
            GuildUtil.Tell("SNS/SNS_62", "SNS/SNS_90");
        // Must follow the check above, which needs the count from before the answer.
        TakeList(stillOpen);
    }
}
