/*
 * Sends the typed id to the server and closes with the result as a list of at most one guild. The
 * button follows each change of the field, while the id is stored only when editing finishes.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Guilds;

/// <summary>Looks a guild up by its id, and answers with "guild_list".</summary>
public sealed class GuildFindDialog : CommonDialog
{
    private string guildIdText = "";

    [Fill]
    private InputField guildIdInputField;

    [Fill]
    private ButtonBase applyButton;

    public override void StartLoading(ScreenData screenData)
    {
        applyButton.SetClickCallback(Apply);
        applyButton.ToggleInteractable(false);
        guildIdInputField.Changed.Add(text => applyButton.ToggleInteractable(text.Length > 0));
        guildIdInputField.Finished.Add(text => guildIdText = text);
        FinishLoading();
    }

    private void Apply()
    {
        // The button may already be enabled while no finished text has been stored.
        if (guildIdText.Length == 0)
            return;
        // An id that does not begin with a digit gets a notice and causes no request.
        if (char.IsDigit(guildIdText[0]))
            GuildUtil.GuildCommonRequest<GuildResponseBase>(GameUrlBuilder.Guild.Find(guildIdText), Answer, owner: this);
        else
            GuildUtil.Tell("SNS/SNS_36", "SNS/SNS_77");
    }

    /// <summary>
    /// Finding nothing still closes with Yes, but with an empty list, so the caller must expect
    /// one.
    /// </summary>
    private void Answer(GuildResponseBase? found) => DialogClose(DialogResult.Yes, ScreenData.Of(("guild_list", found is null ? [] : new List<Guild> { new(found) })));
}
