/*
 * Edits a guild's name, description and approval setting, either for a new guild or for an
 * existing one. StartLoading copies the current values into working fields, the input handlers
 * keep those fields up to date, and Yes checks the texts and starts Save. Save sends what Changes
 * yields, one request after another, and closes with Yes once all have succeeded. The guild object
 * itself is left unchanged and serves as the basis for comparison.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Const;
using Game.Guilds;

/// <summary>Founds a guild, or changes the one that it gets as "guild".</summary>
public sealed class GuildCreateAndUpdateDialog : CommonDialog
{
    private const int MostLineBreaks = 2;

    private Guild? guild;
    private string? nameText;
    private string? descriptionText;
    private GuildApproval approval;

    [Fill]
    private InputField nameInputField;

    [Fill]
    private InputField descriptionInputField;

    [Fill]
    private Label descriptionCounterText;

    [Fill]
    private ToggleGroupBase approvalToggle;

    public override void StartLoading(ScreenData screenData)
    {
        FinishLoading();
        // A null guild means founding: name and description stay null and the approval starts as
        // None.
        guild = screenData.GetValue<Guild>("guild");
        (nameText, descriptionText, approval) = (guild?.Name, guild?.Description, guild?.Approval ?? GuildApproval.None);
        nameInputField.Text = nameText ?? "";
        descriptionInputField.Text = descriptionText ?? "";
        Count(descriptionInputField.Text);
        nameInputField.Finished.Add(onNameEditEnd);
        descriptionInputField.Finished.Add(onDescriptionEditEnd);
        descriptionInputField.Changed.Add(Count);
        approvalToggle.OnSetupCompleted += ShowApproval;
    }

    public override void OnYesClicked()
    {
        // Blank names stop here with a message; one that is null or empty gets a different text
        // from one made up of spaces.
        if (string.IsNullOrWhiteSpace(nameText))
            GuildUtil.Tell("SNS/SNS_11", string.IsNullOrEmpty(nameText) ? "SNS/SNS_33" : "SNS/SNS_91");
        else if (PlayerText.Accept(nameText) && PlayerText.Accept(descriptionText ?? ""))
            StartTask(Save());
    }

    private void ShowApproval()
    {
        // Only now, since the group begins with its first toggle on, whatever the guild says.
        approvalToggle.OnActiveToggleChanged += toggle => approval = toggle.Name == "ON" ? GuildApproval.Master : GuildApproval.None;
        // Index 0 is chosen for None and index 1 for other values, matching the handler above,
        // where the toggle named "ON" means Master.
        approvalToggle.SetToggleOn(approval == GuildApproval.None ? 0 : 1, false);
    }

    private void Count(string description) => descriptionCounterText.Text = $"{description.Length}/{GuildConst.GUILD_DESCRIPTION_LENGTH}";

    /// <summary>
    /// The cleaned text goes to both the field and nameText, so the player sees exactly what will
    /// be saved. The result of Accept is not needed here, because OnYesClicked checks again.
    /// </summary>
    private void onNameEditEnd(string text) => PlayerText.Accept(nameInputField.Text = nameText = StringUtil.TrimNewline(text, MostLineBreaks).Trim());

    private void onDescriptionEditEnd(string text) => PlayerText.Accept(descriptionInputField.Text = descriptionText = StringUtil.TrimNewline(text, MostLineBreaks));

    /// <summary>
    /// Founding takes one request with all values; an existing guild gets one request per changed
    /// value. If only name and approval differ, two are yielded, and if nothing differs, none, so
    /// Save closes the dialog at once.
    /// </summary>
    private IEnumerable<(string Url, object Record)> Changes()
    {
        if (guild is null)
        {
            yield return (GameUrlBuilder.Guild.Create(), new GuildCreateData { Name = nameText, Description = descriptionText, Approval = approval });
            yield break;
        }

        if (nameText != guild.Name)
            yield return (GameUrlBuilder.Guild.UpdateName(), new GuildUpdateName { Name = nameText });
        if (descriptionText != guild.Description)
            yield return (GameUrlBuilder.Guild.UpdateDescription(), new GuildUpdateDescription { Description = descriptionText });
        if (approval != guild.Approval)
            yield return (GameUrlBuilder.Guild.UpdateApproval(), new GuildUpdateApproval { Approval = approval });
    }

    /// <summary>After a refusal the dialog stays open with what the player has typed.</summary>
    private IEnumerator Save()
    {
        // ToList fixes the requests before the first is sent, so edits made during a wait do not
        // alter this run.
        foreach (var (url, record) in Changes().ToList())
        {
            // Null means still waiting; the callbacks set true or false, which ends the wait
            // below.
            bool? isSaved = null;
            GuildUtil.GuildCommonRequest<GuildSuccessBase>(
                url,
                record,
                answer =>
                {
                    GameDatabase.Player.SetGuildId(answer!.GuildId);
                    isSaved = true;
                },
                _ => isSaved = false,
                isComplete: answer => answer.GuildId is not null);
            yield return Wait.Until(() => isSaved is not null);
            // The first refusal ends the run: later requests are not sent, while earlier ones
            // remain in effect.
            if (isSaved == false)
                yield break;
        }

        DialogClose(DialogResult.Yes, null);
    }
}
