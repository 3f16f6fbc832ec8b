using Game.Guilds;

/// <summary>Players whom the guild has invited, and who have not answered yet.</summary>
public sealed class GuildMemberScoutingDialog : GuildMemberSearchDialog
{
    protected override string ListUrl => GameUrlBuilder.Guild.MemberListScouting();

    protected override void OnItemButtonCallback(GuildMemberItem item, GuildMemberScrollItemButtonHelper.ButtonType type)
    {
        if (type == GuildMemberScrollItemButtonHelper.ButtonType.Cancel)
            AskToDrop(item.User, "SNS/SNS_64", "SNS/SNS_65", GameUrlBuilder.Guild.ScoutCancel);
    }
}
