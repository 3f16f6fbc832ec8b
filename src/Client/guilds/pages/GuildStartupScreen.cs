/*
 * Binds four buttons to the dialogs for creating a guild, joining one, and looking through scouts
 * and applications. All of them go through Open, which checks for the right guild screen once a
 * dialog has answered. Loading waits for no data and finishes as soon as the buttons are bound.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Guilds;

/// <summary>The four ways into a guild.</summary>
public sealed class GuildStartupScreen : GuildPage
{
    [Fill]
    private ButtonBase guildCreateButton;

    [Fill]
    private ButtonBase guildJoinButton;

    [Fill]
    private ButtonBase displayScoutedButton;

    [Fill]
    private ButtonBase displayAppliedButton;

    public override void StartLoading(ScreenData screenData)
    {
        guildCreateButton.SetClickCallback(onGuildCreateClicked);
        guildJoinButton.SetClickCallback(onGuildJoinClicked);
        displayScoutedButton.SetClickCallback(onDisplayScoutedClicked);
        displayAppliedButton.SetClickCallback(onDisplayAppliedClicked);
        FinishLoading();
        ShowTutorialOnce();
    }

    private void onGuildCreateClicked() => Open("GuildCreateDialog");

    private void onGuildJoinClicked() => Open("GuildListJoinDialog");

    private void onDisplayScoutedClicked() => Open("GuildListScoutedDialog");

    private void onDisplayAppliedClicked() => Open("GuildListAppliedDialog");

    private void Open(string dialog) => rootScreenManager.DisplayDialog(dialog, null, ScreenOption.OnScreen, _ =>
    {
        // The dialog belongs to the root manager, not to this page, so its answer is ignored once
        // the page is destroyed.
        if (!IsDestroyed)
            GuildUtil.EnsureGuildScreen(ScreenManager);
    });
}
