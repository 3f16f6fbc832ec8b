/*
 * Offers guilds to apply to, at first those from the search address and, after a successful
 * lookup, those that the find dialog returns. The found list takes the place of guildList without
 * another request, so the same rows and buttons serve both.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Guilds;

/// <summary>Recommended guilds, or the one that the player has looked up.</summary>
public sealed class GuildListJoinDialog : GuildListDialog
{
    [Fill]
    private ButtonBase findGuildButton;

    public override void StartLoading(ScreenData screenData)
    {
        findGuildButton.SetClickCallback(() => ScreenManager.DisplayDialog("GuildFindDialog", null, ScreenOption.OnScreen, ShowFound));
        base.StartLoading(screenData);
    }

    /// <summary>
    /// If this were true, a LiveList could call LoadRows and put the list of the search address
    /// back over a guild that was looked up.
    /// </summary>
    protected override bool WaitsForOthers => false;

    protected override string ListUrl => GameUrlBuilder.Guild.GuildListSearch();

    protected override void OnItemButtonCallback(GuildItem item, GuildScrollItemButtonHelper.ButtonType type)
    {
        if (type == GuildScrollItemButtonHelper.ButtonType.Apply)
            AskToJoin(item.Guild, "SNS/SNS_37", "SNS/SNS_38", GameUrlBuilder.Guild.Join(item.Guild.GuildId));
    }

    private void ShowFound(ScreenResultBase answer)
    {
        // Closing the find dialog without yes and data leaves the present list as it is.
        if (answer.GetDialogResult() is not { Result: DialogResult.Yes, Data: { } data })
            return;
        guildList = data.GetValue<List<Guild>>("guild_list");
        OnScrollerRefresh();
    }
}
