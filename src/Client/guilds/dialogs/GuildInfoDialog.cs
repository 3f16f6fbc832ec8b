/*
 * Fetches one guild by its id and fills in the head and the member list while the dialog is still
 * transparent; the scroller's completion callback then makes it visible. A failed request closes
 * the dialog before it was ever seen, and the opener learns of a refusal through the screen
 * callback.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Guilds;

/// <summary>Shows the guild of "guild_id". Where the server refuses, it answers yes with "error" and leaves the telling to its opener.</summary>
public sealed class GuildInfoDialog : ScreenBase
{
    [Fill]
    private AdvScrollerBase guildMemberScroller;

    [Fill]
    private GuildInfoDisplay guildInfoDisplay;

    [Fill]
    private ButtonBase guildIdCopyButton;

    [Fill]
    private ButtonBase closeButton;

    public override void StartLoading(ScreenData screenData)
    {
        SetAlpha(0);
        GuildUtil.GuildCommonRequest<GuildResponseBase>(
            GameUrlBuilder.Guild.Show(screenData.GetValue<string>("guild_id") ?? ""), null, answer => Show(new Guild(answer!)), Fail,
            commonErrorHandling: false, owner: this, isComplete: _ => true);
    }

    private void Show(Guild guild)
    {
        guildInfoDisplay.UpdateDisplay(guild);
        guildIdCopyButton.SetClickCallback(guildInfoDisplay.CopyId);
        closeButton.SetClickCallback(CloseScreen);
        // The scroll data gets no mode, so it keeps Mode.None and the rows offer no buttons here.
        guildMemberScroller.OnInit(new GuildMemberScrollItemData([.. guild.MemberList]), () => SetAlpha(1));
        FinishLoading();
    }

    private void Fail(GuildErrorData error)
    {
        ScreenManager.CloseScreen(this);
        // Only an error with a code is reported to the opener; without one the dialog just closes.
        if (error.Code is not null)
            screenCallback?.Invoke(new DialogResultData(DialogResult.Yes, ScreenData.Of(("error", true))));
    }
}
