/*
 * Asks a yes-or-no question about a review while showing its stars and text. Ask packs all of it
 * into one data object and opens the dialog by name; OnInitialize unpacks that object and fills
 * the stars and the label. The caller hears back only through its action.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Shows a review once more before it is sent or deleted. It gets a <see cref="ReviewConfirmDialogData"/> under that name.</summary>
public sealed class ReviewConfirmDialog : CommonDialog
{
    [Fill]
    private Label ReviewText;

    [Fill]
    private StarRow stars;

    public static void Ask(ScreenManager dialogs, string title, string question, int starCount, string? text, Action onYes, bool isDangerous = false)
    {
        var data = new ReviewConfirmDialogData
        {
            Title = title,
            Description = question,
            starCount = starCount,
            ReviewMessage = text,
            YesButtonText = Localization.Get("System/yes"),
            NoButtonText = Localization.Get("System/no"),
            IsDangerous = isDangerous,
        };
        dialogs.DisplayDialog("ReviewConfirmDialog", ScreenData.Of((nameof(ReviewConfirmDialogData), data)), ScreenOption.OnScreen, result =>
        {
            // Any other answer, and a missing result too, ends here without a word to the caller.
            if (result.GetDialogResult()?.Result == DialogResult.Yes)
                onYes();
        });
    }

    public override void OnInitialize(ScreenData screenData)
    {
        var data = screenData.GetValue<ReviewConfirmDialogData>(nameof(ReviewConfirmDialogData)) ?? new ReviewConfirmDialogData();
        // The base gets the same object under its own key, as it arrived under the derived type's
        // name.
        base.OnInitialize(ScreenData.Of((nameof(CommonDialogData), data)));
        stars.Show(data.starCount);
        ReviewText.Text = data.ReviewMessage ?? "";
    }
}
