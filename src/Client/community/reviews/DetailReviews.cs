/*
 * Joins a card's details to a ReviewBoard, which holds the review data and makes the server calls.
 * Show has to come before any button is used, since rating, writing and the list all work on the
 * card it stores. The star row opens and closes here, but its value comes from the board. The full
 * list runs as a dialog on its own copy of the data, and its answer is merged back through
 * CatchUp.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Requests.Http;

/// <summary>The part of a card's details that shows what players think of it, and lets the player rate it.</summary>
public sealed class DetailReviews : Component
{
    private int cardType;
    private UICardData card;

    [Fill]
    private ReviewBoard board;

    [Fill]
    private SceneObject EvaluationStarObj;

    [Fill]
    private StarRow EvaluationStarList;

    [Fill]
    private ButtonBase EvaluationButton, ReviewWriteButton, AllReviewButton, CopyButton;

    /// <param name="cardType">A <see cref="ReviewedKind"/>.</param>
    public void Show(int cardType, UICardData card, CardDetailReceiveData.ReviewData review)
    {
        (this.cardType, this.card) = (cardType, card);
        board.Show(cardType, card.BaseId, review);
    }

    protected override void OnStarted()
    {
        EvaluationButton.SetSwitchCallback(ToggleRating);
        ReviewWriteButton.SetClickCallback(Write);
        AllReviewButton.SetClickCallback(() => OpenList(0));
        CopyButton.SetClickCallback(() => OpenList(1));
        EvaluationStarList.Pressed += Rate;
    }

    /// <summary>A review has its own stars, so whoever has written one rates by writing anew.</summary>
    private void ToggleRating()
    {
        if (board.Review.MyComment is not null)
        {
            Write();
            return;
        }

        EvaluationStarList.Show(board.Review.MyStar);
        EvaluationStarObj.SetActive(!EvaluationStarObj.ActiveSelf);
    }

    private void Rate(int star)
    {
        // The pressed stars show at once, while the board's MyStar changes only when the server
        // has answered. With 3 stars given and 5 pressed, the row shows 5, and a failed call draws
        // 3 again.
        EvaluationStarList.Show(star);
        board.Rate(star, CloseRating, () => EvaluationStarList.Show(board.Review.MyStar));
    }

    private void CloseRating() => EvaluationStarObj.SetActive(false);

    private void Write()
    {
        CloseRating();
        board.Write();
    }

    private void OpenList(int deckOnly)
    {
        CloseRating();
        var data = ScreenData.Of(("card_type", cardType), ("card", card), ("review", board.Review), ("deck_only", deckOnly));
        GetComponentAbove<ScreenBase>()!.ScreenManager.DisplayDialog("ReviewListDialog", data, ScreenOption.OnScreen, result =>
        {
            // The dialog may outlive this component, so its existence is checked before the board
            // is touched.
            if (this.Exists() && result is ReviewListDialogData list)
                board.CatchUp(list.Review);
        });
    }
}
