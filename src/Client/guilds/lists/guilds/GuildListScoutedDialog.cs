/*
 * Lets the player accept or refuse invitations. Accepting closes the dialog, while refusing only
 * takes out the row, so the others can still be answered.
 */
using Game.Guilds;

/// <summary>The guilds that have invited the player.</summary>
public sealed class GuildListScoutedDialog : GuildListDialog
{
    /// <summary>
    /// ShowLoaded puts this badge out, and only a successful fetch gets there, so a failed one
    /// leaves it lit.
    /// </summary>
    protected override GameBadgeType Badge => GameBadgeType.GuildOffer;

    protected override string ListUrl => GameUrlBuilder.Guild.GuildListScouted();

    protected override void OnItemButtonCallback(GuildItem item, GuildScrollItemButtonHelper.ButtonType type)
    {
        if (type == GuildScrollItemButtonHelper.ButtonType.Accept)
            AskToJoin(item.Guild, "SNS/SNS_28", "SNS/SNS_39", GameUrlBuilder.Guild.ScoutAccept(item.Guild.GuildId));
        else if (type == GuildScrollItemButtonHelper.ButtonType.Refuse)
            AskToDrop(item.Guild, "SNS/SNS_40", "SNS/SNS_41", GameUrlBuilder.Guild.ScoutRefuse(item.Guild.GuildId));
    }
}
