/*
 * Offers member management, scouting, join requests and sent scoutings as buttons that open
 * further dialogs. The buttons work only for an admin of the guild passed in. When management
 * closes with Yes, this dialog closes with Yes as well; otherwise the guild is loaded again, so
 * that later checks see the current members.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Guilds;

/// <summary>The menu of the master and the sub-masters of "guild".</summary>
public sealed class GuildAdministratorDialog : CommonDialog
{
    private Guild guild;

    [Fill]
    private ButtonBase managementMemberButton;

    [Fill]
    private ButtonBase scoutMemberButton;

    [Fill]
    private ButtonBase displayRequestsButton;

    [Fill]
    private ButtonBase displaySoutingButton;

    public override void StartLoading(ScreenData screenData)
    {
        // Without a guild no button could be judged, so the screen closes before loading finishes.
        if (screenData.GetValue<Guild>("guild") is not { } given)
        {
            Log.Error("[GuildAdministratorDialog]: ギルド情報がNullです");
            ScreenManager.CloseScreen(this);
            return;
        }

        // Must be set before the Wire calls, which read the player's rank from it.
        guild = given;
        FinishLoading();
        Wire(managementMemberButton, () => Open("GuildMemberManagementDialog", AfterManagement));
        Wire(scoutMemberButton, Scout);
        Wire(displayRequestsButton, () => Open("GuildMemberRequestDialog"));
        Wire(displaySoutingButton, () => Open("GuildMemberScoutingDialog"));
    }

    private void Wire(ButtonBase button, ButtonBase.OnClickCallback action)
    {
        button.SetClickCallback(action);
        // A null Self, meaning the player is not found in the guild, also disables the button.
        button.ToggleInteractable(guild.Self is { IsAdmin: true });
    }

    private void Open(string dialog, Action<ScreenResultBase>? onClosed = null) => ScreenManager.DisplayDialog(dialog, null, ScreenOption.OnScreen, onClosed);

    private void Scout()
    {
        // A full guild gets a notice instead of the scouting dialog.
        if (guild.IsMemberFull)
            GuildUtil.Tell("SNS/SNS_62", "SNS/SNS_63");
        else
            Open("GuildMemberScoutDialog");
    }

    /// <summary>Yes says that the player has handed the guild over.</summary>
    private void AfterManagement(ScreenResultBase answer)
    {
        // A close without a dialog result is treated like any answer other than Yes.
        if (answer.GetDialogResult()?.Result == DialogResult.Yes)
            DialogClose(DialogResult.Yes, null);
        else
            GuildUtil.LoadOwnGuild(this, loaded => guild = loaded);
    }
}
