/*
 * Lets the player edit their name and hands it to the opener in a UserNameEditResultData. The
 * input field's events switch the yes button through IsFitting and Allow while the player edits.
 * DialogClose then runs the checks on letters and words, and a refused name keeps the dialog open.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Const;

/// <summary>Takes a new name for the player. It answers only with a name that may be used.</summary>
public sealed class UserNameEditDialog : CommonDialog
{
    private string oldUsername = "";

    [Fill]
    private InputField UserNameText;

    [Fill]
    private Label RulesText;

    public override void StartLoading(ScreenData screenData)
    {
        oldUsername = screenData.GetValue<string>("username") ?? "";
        RulesText.Text = Localization.Format("Entry/rename_rules", ProfileConst.NameMax, UserNameEditConfirmDialog.NAME_EDIT_COST);
        UserNameText.Text = Util.StringMaxLength(oldUsername, ProfileConst.NameMax);
        // When editing ends, the old name is refused too, since it would change nothing.
        UserNameText.Finished.Add(text => Allow(IsFitting(text) && text != oldUsername));
        UserNameText.Changed.Clear();
        UserNameText.Changed.Add(text => Allow(IsFitting(text)));
        // The field starts with the old name, so yes is disabled until the player edits it.
        Allow(false);
        FinishLoading();
    }

    public override void DialogClose(DialogResult result, ScreenData? screenData)
    {
        // Other results, or a dialog without a callback, skip the checks and just close.
        if (result == DialogResult.Yes && screenCallback is not null)
        {
            var name = UserNameText.Text;
            if (ObjectionTo(name) is { } term)
            {
                OkDialog.DisplayDialog(Localization.Get("System/ngword_title"), Localization.Get(term), null);
                // Returning before CloseScreen keeps the entered text, so the player can correct
                // it.
                return;
            }

            screenCallback(new UserNameEditResultData(DialogResult.Yes, name));
        }

        CloseScreen();
    }

    private static bool IsFitting(string text) => text.Length <= ProfileConst.NameMax && !string.IsNullOrWhiteSpace(text);

    /// <summary>
    /// Returns the localization term of the first objection, or null if there is none. Letters are
    /// checked before words; without a filter instance the word check is skipped.
    /// </summary>
    private static string? ObjectionTo(string name)
    {
        if (!BadWordFilterManager.ValidateName(name))
            return "Entry/entry_name_letters";
        return BadWordFilterManager.Instance is { } filter && (filter.IgnoreNameCheck(name) || filter.Check(name)) ? "System/ngword_description" : null;
    }

    private void Allow(bool isAllowed) => YesButton?.ToggleInteractable(isAllowed);
}
