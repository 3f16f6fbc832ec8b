using Game.Guilds;

/// <summary>The guilds that the player has asked, and that have not answered yet.</summary>
public sealed class GuildListAppliedDialog : GuildListDialog
{
    protected override string ListUrl => GameUrlBuilder.Guild.GuildListApplied();

    protected override void OnItemButtonCallback(GuildItem item, GuildScrollItemButtonHelper.ButtonType type)
    {
        if (type == GuildScrollItemButtonHelper.ButtonType.Cancel)
            AskToDrop(item.Guild, "SNS/SNS_42", "SNS/SNS_43", GameUrlBuilder.Guild.JoinCancel(item.Guild.GuildId));
    }
}
