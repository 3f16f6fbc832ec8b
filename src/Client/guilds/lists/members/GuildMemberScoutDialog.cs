/*
 * Lists players to invite and takes out each one once the server has confirmed the invitation; it
 * does not follow what others do meanwhile.
 */
using Game.Guilds;

/// <summary>Players whom the guild may invite.</summary>
public sealed class GuildMemberScoutDialog : GuildMemberSearchDialog
{
    protected override bool WaitsForOthers => false;

    protected override string ListUrl => GameUrlBuilder.Guild.MemberListScout();

    protected override void OnItemButtonCallback(GuildMemberItem item, GuildMemberScrollItemButtonHelper.ButtonType type)
    {
        if (type == GuildMemberScrollItemButtonHelper.ButtonType.Scout)
            AskToDrop(item.User, "SNS/SNS_60", "SNS/SNS_61", GameUrlBuilder.Guild.Scout);
    }
}
