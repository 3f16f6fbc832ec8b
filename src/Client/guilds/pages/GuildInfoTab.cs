/*
 * Shows the player's own guild and loads it again when the tab is entered, when its LiveList asks
 * for it and after dialogs that may have changed it. Each load ends in updateGuildDisplay, which
 * replaces the shared guild field, sets the buttons by the player's role and refreshes the
 * members. Leaving and deleting both run through Quit. Initialize must come first, as it supplies
 * the screen managers and wires the buttons.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Guilds;
using Requests.Http;

/// <summary>The player's guild, with what their role lets them do to it.</summary>
public sealed class GuildInfoTab : UIBase
{
    private ScreenManager rootScreenManager;
    private ScreenManager socialScreenManager;
    /// <summary>
    /// Set by updateGuildDisplay, so it is empty until the scroller has reported that it is ready.
    /// </summary>
    private Guild guild;

    [Fill]
    private AdvScrollerBase guildMemberScroller;

    [Fill]
    private GuildInfoDisplay guildInfoDisplay;

    [Fill]
    private ButtonBase guildIdCopyButton;

    [Fill]
    private ButtonBase guildEventButton;

    [Fill]
    private ButtonBase guildAdministratorButton;

    [Fill]
    private ButtonBase guildEditButton;

    [Fill]
    private ButtonBase guildLeaveButton;

    [Fill]
    private ButtonBase guildDeleteButton;

    public void Initialize(ScreenManager rootScreenManager, ScreenManager socialScreenManager, Guild guild, Action initCallback)
    {
        (this.rootScreenManager, this.socialScreenManager) = (rootScreenManager, socialScreenManager);
        guildIdCopyButton.SetClickCallback(guildInfoDisplay.CopyId);
        // The function decides from the dialog's answer whether to load the guild again: not after
        // the event dialog, always after the administrator dialog, and after the edit dialog only
        // on yes.
        guildEventButton.SetClickCallback(() => Open("GuildEventDialog", _ => false));
        guildAdministratorButton.SetClickCallback(() => Open("GuildAdministratorDialog", _ => true));
        guildEditButton.SetClickCallback(() => Open("GuildUpdateDialog", result => result == DialogResult.Yes));
        // Reads the field and not the parameter, so the question names the guild as last loaded,
        // even if it was renamed since Initialize.
        guildLeaveButton.SetClickCallback(() => GuildUtil.Ask("SNS/SNS_14", "SNS/SNS_15", this.guild.Name, () => Quit(GameUrlBuilder.Guild.Leave(), "SNS/SNS_46", "SNS/SNS_78"), isDangerous: true));
        guildDeleteButton.SetClickCallback(() => GuildUtil.Ask("SNS/SNS_71", "SNS/SNS_72", this.guild.Name, () => Quit(GameUrlBuilder.Guild.Delete(), "SNS/SNS_71", "SNS/SNS_76"), isDangerous: true));
        // Loads without a mask, because the player did not ask for this update and may be busy on
        // the page.
        _ = new LiveList(guildMemberScroller, () => GuildUtil.LoadOwnGuild(this, updateGuildDisplay, isMask: false));
        // The display waits for this callback because updateGuildDisplay refreshes the scroller,
        // which has to be set up by then. The caller's callback follows, when the page is filled.
        guildMemberScroller.OnInit(new GuildMemberScrollItemData(guild.MembersByRole()), () =>
        {
            updateGuildDisplay(guild);
            initCallback();
        });
    }

    public void OnEnterTab() => GuildUtil.LoadOwnGuild(this, updateGuildDisplay);

    private void updateGuildDisplay(Guild loaded)
    {
        guild = loaded;
        // Relies on the loaded guild holding the player's own entry, whose role governs the
        // buttons below.
        var self = guild.Self!;
        guildAdministratorButton.SetActive(self.IsAdmin);
        guildEditButton.SetActive(self.IsMaster);
        guildDeleteButton.SetActive(self.IsMaster);
        // The master still sees the leave button but cannot press it; edit and delete are shown to
        // the master alone.
        guildLeaveButton.ToggleInteractable(!self.IsMaster);
        guildInfoDisplay.UpdateDisplay(guild);
        guildMemberScroller.OnRefresh(new GuildMemberScrollItemData(guild.MembersByRole()));
    }

    private void Open(string dialog, Func<DialogResult?, bool> reloadsAfter) =>
        rootScreenManager.DisplayDialog(dialog, ScreenData.Of(("guild", guild)), ScreenOption.OnScreen, answer =>
        {
            // The result is null when the dialog gave none, which the edit dialog's check takes as
            // no change.
            if (reloadsAfter(answer.GetDialogResult()?.Result))
                OnEnterTab();
        });

    private void Quit(string url, string title, string message) => GuildUtil.GuildCommonRequest<EmptyPayload>(url, _ =>
    {
        GuildUtil.Tell(title, message);
        // The id and the guild data are cleared before the screen is chosen, so that it is not
        // picked from the guild just left.
        GameDatabase.Player.SetGuildId(null);
        GuildUtil.ProcessClearGuildData();
        // The player may have gone elsewhere before the answer came. The clearing above is done
        // all the same, and only the change of screen needs the tab to exist.
        if (!IsDestroyed)
            GuildUtil.EnsureGuildScreen(socialScreenManager);
    });
}
