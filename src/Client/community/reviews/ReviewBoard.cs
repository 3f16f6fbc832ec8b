using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Requests.Http;

/// <summary>
/// The reviews of one card as a dialog shows them, with all that the player can do there: like, report, rate, write and delete.
/// It keeps its summary in step with what the server has agreed to.
/// </summary>
public sealed class ReviewBoard : Component
{
    private int cardType;
    private int baseId;

    /// <summary>Those that it began with. The page that a list was opened from shows them too, so a like reaches both.</summary>
    private CardDetailReceiveData.Comment[] shared = [];

    /// <summary>How many reviews are shown at most.</summary>
    [Fill]
    private int CommentMaxCount;

    [Fill]
    private UIDetailComment Comment;

    [Fill]
    private SceneObject CommentArea;

    [Fill]
    private EmptyMessageObject reviewEmptyMessageObject;

    [Fill]
    private ReviewSummary summary;

    /// <summary>The player's review is gone, and the first of all others are shown.</summary>
    public event Action? Deleted;

    /// <summary>The player has written a review.</summary>
    public event Action? Written;

    public CardDetailReceiveData.ReviewData Review { get; private set; } = new();

    private ScreenManager Dialogs => GetComponentAbove<ScreenBase>()!.ScreenManager;

    /// <param name="cardType">A <see cref="ReviewedKind"/>.</param>
    /// <param name="baseId">What all printings of the card have in common.</param>
    /// <param name="review">Stays as it is: the board works on a copy.</param>
    public void Show(int cardType, int baseId, CardDetailReceiveData.ReviewData review)
    {
        (this.cardType, this.baseId) = (cardType, baseId);
        Review = new CardDetailReceiveData.ReviewData(review) { StarCounts = new(review.StarCounts ?? []) };
        shared = [.. (review.Comments ?? []).OfType<CardDetailReceiveData.Comment>()];
        ShowPage(shared);
    }

    public void ShowPage(CardDetailReceiveData.Comment?[]? reviews)
    {
        Review.Comments = [.. (reviews ?? []).OfType<CardDetailReceiveData.Comment>().Select(Share)];
        summary.Show(Review);
        reviewEmptyMessageObject.Refresh(Review.Comments.Length == 0);
        foreach (var row in CommentArea.GetComponentsBelow<UIDetailComment>(true))
            row.SceneObject.Destroy();
        foreach (var review in Review.Comments.Take(CommentMaxCount))
            AddRow(review!);
    }

    /// <summary>Takes over what the player has done in another list of the same card.</summary>
    public void CatchUp(CardDetailReceiveData.ReviewData other)
    {
        var (before, now) = (Review.MyComment, other.MyComment);
        if (before?.ReviewId == now?.ReviewId)
            ShowPage(Review.Comments);
        else
            Show(cardType, baseId, new CardDetailReceiveData.ReviewData(other) { Comments = [now, .. Review.Comments!.Where(review => review!.ReviewId != before?.ReviewId)] });
    }

    /// <summary>Gives the card stars without a review.</summary>
    public void Rate(int star, Action callback, Action onFailure) =>
        new ApiCall(GameUrlBuilder.Review.ReviewSetStar(cardType, baseId, star)) { Owner = this, OnFailure = onFailure }.Send<SetStarReceiveData>(averages =>
        {
            TakeRating(star, averages);
            summary.Show(Review);
            callback();
        });

    /// <summary>Lets the player write a review. They have one at most, so an earlier one is deleted first.</summary>
    public void Write()
    {
        if (Review.MyComment is { } earlier)
            Delete(() => Write(earlier.Text));
        else
            Write(null);
    }

    /// <param name="earlierText">What stood in the player's last review, so that they can correct it.</param>
    private void Write(string? earlierText)
    {
        var data = ScreenData.Of(("card_type", cardType), ("base_id", baseId), ("my_star", Review.MyStar), ("text", earlierText));
        Dialogs.DisplayDialog("ReviewWriteDialog", data, ScreenOption.OnScreen, result =>
        {
            if (result is not ReviewWriteDialogData { MyComment: { } written } answer)
                return;
            Review.MyComment = written;
            Review.ReviewNum++;
            TakeRating(written.Star, answer.ReceiveData);
            ShowPage([written, .. Review.Comments!]);
            Written?.Invoke();
        });
    }

    /// <summary>What has just come, as the object that the other page shows where it has one.</summary>
    private CardDetailReceiveData.Comment Share(CardDetailReceiveData.Comment review)
    {
        if (Array.Find(shared, one => one.ReviewId == review.ReviewId) is not { } known)
            return review;
        (known.Likes, known.Liked, known.Reported) = (review.Likes, review.Liked, review.Reported);
        return known;
    }

    private void AddRow(CardDetailReceiveData.Comment review)
    {
        var row = GameUtility.MakeClone(Comment, CommentArea.Transform)!;
        var isOwn = review.ReviewId == Review.MyComment?.ReviewId;
        row.Show(review, isOwn);
        row.GoodToggle.Toggle.Clicked.Add(() => Like(row, review));
        row.DeckButton.SetClickCallback(() => ReviewDeck.Offer(Dialogs, review.Deck!));
        row.ReviewDeleteButton.SetClickCallback(() => Delete(null));
        row.ReviewReportButton.SetClickCallback(() => Report(row, review));
        row.OptionButton.SetSwitchCallback(() =>
        {
            if (isOwn || !review.Reported)
                UIManager.Instance?.PopupObjAutoHide(row.ReviewOptionDialog);
        });
    }

    private void Like(UIDetailComment row, CardDetailReceiveData.Comment review)
    {
        var isOn = !review.Liked;
        var path = isOn ? GameUrlBuilder.Review.LikeCreate(cardType, review.ReviewId) : GameUrlBuilder.Review.LikeDelete(cardType, review.ReviewId);
        new ApiCall(path, new ReviewCommonSendData(review.ReviewId)) { IsMasked = true, OnFailure = ShowRow }.Send(() =>
        {
            review.Liked = isOn;
            review.Likes = Math.Max(review.Likes + (isOn ? 1 : -1), 0);
            ShowRow();
        });

        void ShowRow()
        {
            if (row.Exists())
                row.Show(review, false);
        }
    }

    private void Report(UIDetailComment row, CardDetailReceiveData.Comment review) =>
        ConfirmDialog.ShowDialog(Localization.Get("Detail/Detail_ReviewCallTitle"), Localization.Get("Detail/Detail_ReviewCallInfo"), yesCallback: () =>
            new ApiCall(GameUrlBuilder.Review.ReviewReport(cardType, review.ReviewId), new ReviewCommonSendData(review.ReviewId)) { Owner = row }.Send(() =>
            {
                review.Reported = true;
                row.SetActiveReviewReportOff(true);
            }),
            isDangerous: true);

    private void Delete(Action? callback)
    {
        var own = Review.MyComment!;
        var firstPage = new ReviewDeleteSendData(0, ReviewDeleteSendData.PageSize, ReviewDeleteSendData.MostLiked, 0);
        ReviewConfirmDialog.Ask(Dialogs, Localization.Get("Detail/Detail_ReviewDeleteTitle"), Localization.Get("Detail/Detail_ReviewDeleteInfo"), own.Star, own.Text, () =>
            new ApiCall(GameUrlBuilder.Review.ReviewDelete(cardType, baseId), firstPage) { Owner = this, IsMasked = true }.Send<ReviewCardReceiveData>(page =>
            {
                Review.MyComment = null;
                Review.ReviewNum = page.ReviewNum;
                TakeRating(0, page);
                ShowPage(page.Review);
                Deleted?.Invoke();
                callback?.Invoke();
            }),
            isDangerous: true);
    }

    /// <summary>Moves the player's rating among the counts; 0 stars take it out.</summary>
    private void TakeRating(int star, SetStarReceiveData averages)
    {
        Count(Review.MyStar, -1);
        Count(star, 1);
        (Review.MyStar, Review.StarAverage, Review.StarRoundAverage) = (star, averages.StarAverage, averages.StarRoundAverage);
    }

    private void Count(int star, int change)
    {
        if (star > 0)
            Review.StarCounts![$"{star}"] = Math.Max(Review.StarCounts.GetValueOrDefault($"{star}") + change, 0);
    }
}
