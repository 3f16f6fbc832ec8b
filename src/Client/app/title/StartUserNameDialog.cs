/*
 * Takes a new player's name from the input field to a registered account. Typing only switches the
 * submit button by length and blankness; the letters and forbidden words are checked on submit,
 * which then shows either an objection or a question to confirm. A yes sends the registration, and
 * its response either moves the game to the loading state and closes this dialog or, without a
 * client id, offers another try.
 */
using Brannock.Network.Http;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;
using Game.Events;
using Game.States;

/// <summary>Asks a new player for their name, and registers them.</summary>
public sealed class StartUserNameDialog : ScreenBase
{
    [Fill]
    private ButtonBase PencilButton;

    [Fill]
    private ButtonBase SubmitButton;

    [Fill]
    private InputField UserNameInputField;

    [Fill]
    private Label RulesText;

    public override void OnInitialize(ScreenData screenData)
    {
        RulesText.Text = Localization.Format("Entry/name_rules", ProfileConst.NameMax, UserNameEditConfirmDialog.NAME_EDIT_COST);
        // Earlier handlers are cleared first, so that initializing again does not leave the field
        // with several of them.
        UserNameInputField.Changed.Clear();
        UserNameInputField.Changed.Add(onInputFieldChanged);
        SubmitButton.Disable();
        SubmitButton.SetClickCallback(onSubmitButtonClicked, true);
        PencilButton.SetClickCallback(onPencilButtonClicked, true);
    }

    /// <summary>Signs that mean nothing do not hide a word that may not be used.</summary>
    private static string? ObjectionTo(string name)
    {
        // Returns the key of the objection's text, or null if the name may be used. The letters
        // are checked on the name as typed, the words on the trimmed one. Without a filter
        // instance the word check is left out.
        if (!BadWordFilterManager.ValidateName(name))
            return "Entry/entry_name_letters";
        var stripped = BadWordFilterManager.SimbolTrim(name);
        return BadWordFilterManager.Instance is { } filter && (filter.IgnoreNameCheck(stripped) || filter.Check(stripped)) ? "Entry/entry_name_badword" : null;
    }

    private void onPencilButtonClicked() => UserNameInputField.Focus();

    /// <summary>
    /// Both limits are included. A name of spaces alone stays barred even when its length fits.
    /// </summary>
    private void onInputFieldChanged(string text) =>
        SubmitButton.ToggleInteractable(text.Length is >= UserConst.MIN_USERNAME_LENGTH and <= UserConst.MAX_USERNAME_LENGTH && !string.IsNullOrWhiteSpace(text));

    private void onSubmitButtonClicked()
    {
        var name = UserNameInputField.Text;
        if (ObjectionTo(name) is { } term)
            Ask(DialogConst.OK_DIALOG, "Entry/entry_dialog_badword", Localization.Get(term), null);
        else
            Ask(DialogConst.YES_NO_DIALOG, "Entry/entry_dialog_confirm", Localization.Format("Entry/entry_name_confirm", name), Answer);
    }

    private static void Ask(string dialog, string titleTerm, string text, Action<ScreenResultBase>? answered)
    {
        var data = new ScreenData();
        data.SetValue("title_text", Localization.Get(titleTerm));
        data.SetValue("main_text", text);
        UIManager.Instance?.FrontDialogManager?.DisplayDialog(dialog, data, ScreenOption.OnScreen, answered);
    }

    private void Answer(ScreenResultBase answer)
    {
        // Any result other than these two, a missing one included, changes nothing.
        switch (answer.GetResultData()?.Result)
        {
            case "Yes":
                Register();
                break;
            case "No":
                SubmitButton.ToggleInteractable(true);
                break;
        }
    }

    private void Register()
    {
        // Locked while the request runs, so that a second press does not register twice.
        SubmitButton.ToggleInteractable(false);
        GameEngine.Instance?.UserDataManager?.RegisterUser(
            UserNameInputField.Text, LanguageManager.Instance?.CurrentLanguageCode ?? Localization.CurrentLanguageCode, onRegisterPlayerResponse);
    }

    private void onRegisterPlayerResponse(HttpResponseBase response)
    {
        // The response may arrive after the dialog is gone, and then its button must not be
        // touched.
        if (response.IsError || !this.Exists())
            return;
        // A response without an error is not enough: the client id shows whether there is an
        // account. Register is handed on as the way to try again, and the other callback unlocks
        // the button.
        if (!ClientIdHelper.HasClientId)
        {
            // No account has come. Where the server has refused, its dialog is open already, and the answer to that ends this too.
            ApiCommonErrorHandler.Tell(0, null, Register, () => SubmitButton.ToggleInteractable(true));
            return;
        }

        GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.LOADING_STATE, new LoadingStateData(), true));
        CloseScreen();
    }
}
