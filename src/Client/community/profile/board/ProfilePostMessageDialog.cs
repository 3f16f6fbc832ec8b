/*
 * Follow runs once at the start and again on each change, keeping the field, the counter and the
 * yes button in step. Yes first checks the text with PlayerText.Accept and then asks for
 * confirmation, whose yes runs the base handler. DialogClose calls back for Yes alone but closes
 * the screen for any result.
 */
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Game.Const;

/// <summary>Takes a message of at most two lines for a board. It answers only with one that the player has confirmed.</summary>
public sealed class ProfilePostMessageDialog : CommonDialog
{
    [Fill]
    private InputField CommentText;

    [Fill]
    private Label TempCountText;

    public override void StartLoading(ScreenData screenData)
    {
        CommentText.Changed.Add(Follow);
        Follow("");
        FinishLoading();
    }

    public override void OnYesClicked()
    {
        if (!PlayerText.Accept(CommentText.Text))
            return;
        ConfirmDialog.ShowDialog(
            Localization.Get("Profile/Profile_Message_Title"),
            $"{CommentText.Text}\n\n{Localization.Get("Profile/Profile_Message_Confirm")}",
            yesCallback: base.OnYesClicked);
    }

    public override void DialogClose(DialogResult result, ScreenData? screenData)
    {
        if (result == DialogResult.Yes)
            screenCallback?.Invoke(new ProfilePostMessageResultData(result, CommentText.Text));
        CloseScreen();
    }

    private void Follow(string text)
    {
        GameUtility.DeleteNewline(ref text, 1);
        CommentText.Text = text;
        // Line breaks don't count towards the shown length: "ab", a break and "cd" make 4.
        var count = text.Count(letter => letter != '\n');
        TempCountText.Text = $"{count}/{ProfileConst.MessageMax}";
        YesButton?.ToggleInteractable(!string.IsNullOrWhiteSpace(text));
    }
}
