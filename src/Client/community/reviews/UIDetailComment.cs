/*
 * Draws one review and exposes its controls, without any server call of its own. ReviewBoard
 * clones a row for each review, calls Show, and then attaches the callbacks to the public buttons
 * and the toggle. After a like has succeeded or failed it calls Show again, so Show must set every
 * part that depends on the review. The small setters each change one part, and the board also uses
 * one alone after a report.
 */
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>One review's row. Whoever lists it says what its controls do.</summary>
public sealed class UIDetailComment : Component
{
    [Fill]
    private Label LvText;

    [Fill]
    private Label NameText;

    [Fill]
    private Label DateText;

    [Fill]
    private Label CommentText;

    [Fill]
    private Label GoodText;

    [Fill]
    private StarRow stars;

    /// <summary>Says that the player has reported the review.</summary>
    [Fill]
    private SceneObject ReviewReportOff;

    /// <summary>
    /// Opened by the board from OptionButton, which leaves it shut for another player's review that
    /// has already been reported.
    /// </summary>
    [Fill]
    public SceneObject ReviewOptionDialog { get; private set; }

    [Fill]
    public ButtonBase OptionButton { get; private set; }

    [Fill]
    public ButtonBase DeckButton { get; private set; }

    [Fill]
    public ButtonBase ReviewDeleteButton { get; private set; }

    [Fill]
    public ButtonBase ReviewReportButton { get; private set; }

    [Fill]
    public ToggleBase GoodToggle { get; private set; }

    /// <summary>
    /// The same object that the board changes on a like or report, not a snapshot. Null until the
    /// first Show.
    /// </summary>
    public CardDetailReceiveData.Comment? commentData { get; private set; }

    /// <summary>The player's own review can be deleted; any other can be liked and reported.</summary>
    public void Show(CardDetailReceiveData.Comment review, bool isOwn)
    {
        commentData = review;
        SetStarImage(review.Star);
        SetLvText($"{review.Level}");
        SetNameText(review.UserName ?? "");
        // The server's time is turned into local time first, so the day shown can differ from the
        // server's. Only the short date is printed, in the game's culture.
        SetDateText(ServerTime.Local(review.Date).ToString("d", Localization.Culture));
        SetCommentText(review.Text ?? "");
        SetGoodText($"{review.Likes}");
        SetActiveDeckButton(review.Deck is not null);
        SetActiveReviewDeleteButton(isOwn);
        SetActiveReviewReportButton(!isOwn);
        SetActiveReviewReportOff(review.Reported);
        SetActiveGoodToggle(!isOwn);
        // Set from the data rather than from the last touch: Liked changes only after the server
        // agrees, so redrawing after a failed call puts the toggle back.
        GoodToggle.SetToggleValue(review.Liked);
    }

    public void SetLvText(string text) => LvText.Text = text;

    public void SetNameText(string text) => NameText.Text = text;

    public void SetDateText(string text) => DateText.Text = text;

    public void SetCommentText(string text) => CommentText.Text = text;

    public void SetGoodText(string text) => GoodText.Text = text;

    public void SetStarImage(float starRank) => stars.Show(starRank);

    public void SetActiveReviewOptionDialog(bool active) => ReviewOptionDialog.SetActive(active);

    public void SetActiveReviewDeleteButton(bool active) => ReviewDeleteButton.Show(active);

    public void SetActiveReviewReportButton(bool active) => ReviewReportButton.Show(active);

    public void SetActiveDeckButton(bool active) => DeckButton.Show(active);

    public void SetActiveReviewReportOff(bool active) => ReviewReportOff.SetActive(active);

    /// <summary>
    /// Only blocks the touch. The number of likes is set separately and stays readable on the
    /// player's own review.
    /// </summary>
    public void SetActiveGoodToggle(bool active) => GoodToggle.ToggleInteractable(active);
}
