/*
 * Shows the guild's rank and a star rating based on its number of members, with buttons to the
 * ranking of guilds and the ranking inside the guild.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>Tells of the guilds' monthly contest, and leads to its two rankings.</summary>
public sealed class GuildEventDialog : CommonDialog
{
    private const int Stars = 5;

    [Fill]
    private ButtonBase guildRankingButton;

    [Fill]
    private ButtonBase rankingInGuildButton;

    [Fill]
    private GuildRankDisplay guildRankDisplay;

    [Fill]
    private GuildStarDisplay guildStarDisplay;

    public override void StartLoading(ScreenData screenData)
    {
        guildRankingButton.SetClickCallback(onGuildRankingButton);
        rankingInGuildButton.SetClickCallback(onRankingInGuildButton);
        // Without a guild the two displays are left untouched, but the ranking buttons still work.
        if (screenData.GetValue<Guild>("guild") is { } guild)
            updateUI(guild);
        FinishLoading();
    }

    private static void onGuildRankingButton() => RankingDialog.Open(RankingId.Guild);

    private static void onRankingInGuildButton() => RankingDialog.Open(RankingId.InGuild);

    private void updateUI(Guild guild)
    {
        guildRankDisplay.Show(guild.GuildRank);
        // Gives 1 star for no members and 5 for a full guild, rounding down. Multiplying before
        // dividing matters in integers: with a maximum of 30, 15 members give 1 + 60 / 30 = 3 and
        // 14 give 1 + 56 / 30 = 2.
        guildStarDisplay.Display(1 + guild.NumMembers * (Stars - 1) / GuildConst.GUILD_MEMBER_MAX);
        guildStarDisplay.SetText(Localization.Format("Common/common_221", guild.NumMembers));
    }
}
