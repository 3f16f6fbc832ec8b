/*
 * Edits one text and hands it back. Loading cuts the value passed under "comment" to
 * ProfileConst.CommentMax, puts it in the field and sets the counter, which then follows each
 * change.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Const;

/// <summary>Lets the player change their "comment". However it closes, it reports what stands in its field.</summary>
public sealed class ProfileCommentEditDialog : CommonDialog
{
    [Fill]
    private InputField CommentText;

    [Fill]
    private Label TempCountText;

    public override void StartLoading(ScreenData screenData)
    {
        var oldComment = screenData.GetValue<string>("comment") ?? "";
        CommentText.Changed.Add(ShowCount);
        CommentText.Text = oldComment[..Math.Min(oldComment.Length, ProfileConst.CommentMax)];
        // Fills the counter even if the assignment above raises no change.
        ShowCount(CommentText.Text);
        FinishLoading();
    }

    public override void OnYesClicked()
    {
        if (PlayerText.Accept(CommentText.Text))
            base.OnYesClicked();
    }

    public override void DialogClose(DialogResult result, ScreenData? screenData)
    {
        // The text goes out for a refusal as well, so the receiver must look at the result before
        // keeping it.
        screenCallback?.Invoke(new ProfileCommentEditResultData(result, CommentText.Text));
        CloseScreen();
    }

    private void ShowCount(string text) => TempCountText.Text = $"{text.Length}/{ProfileConst.CommentMax}";
}
