/*
 * Lists a card's reviews with sorting, filters and pages, and lets the player write or delete
 * their own. Each choice ends in RequestPage, which stores the offset, sends the filters, and
 * gives the answer to the pager and the board. The filter fields are the one source for both the
 * request and the marks drawn by ShowFilters, so change them before calling either. Writing and
 * deleting go through the board, whose events bring the page count and filters back in step
 * without another request. On closing, the board's summary goes back to the opener.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Requests.Http;

/// <summary>
/// All reviews of a "card" of a "card_type", page by page. It begins with the summary "review", and with only those that have a deck if "deck_only" is 1.
/// However it closes, it answers with a <see cref="ReviewListDialogData"/>.
/// </summary>
public sealed class ReviewListDialog : ScreenBase
{
    /// <summary>
    /// ReviewPager divides by the same PageSize; with another limit here, its page numbers would no
    /// longer match the offsets.
    /// </summary>
    private const int SortLimitNum = ReviewDeleteSendData.PageSize;

    private int CardType = ReviewedKind.Card;
    private UICardData MasterCardData;
    private string SortTypeStrig = ReviewDeleteSendData.MostLiked;

    /// <summary>Only reviews with so many stars are listed; 0 for all.</summary>
    private int SortStarTypeNum;

    /// <summary>
    /// Either 1 or 0, sent to the server as it is; ToggleDeckOnly relies on these two values.
    /// </summary>
    private int DeckOnly;
    /// <summary>
    /// Index of the first review on the requested page, set before the answer arrives. Page 3 has
    /// 20.
    /// </summary>
    private int SortOffsetNum;

    /// <summary>How many reviews pass the filters.</summary>
    private int ResponsReviewCount;

    [Fill]
    private ReviewBoard board;

    [Fill]
    private ReviewPager pager;

    [Fill]
    private ScrollView page;

    [Fill]
    private Label CardNameText;

    [Fill]
    private Label ActiveSortTypeText;

    [Fill]
    private Label EmptyText;

    [Fill]
    private ButtonBase CloseButton;

    [Fill]
    private ButtonBase SortOpenButton;

    [Fill]
    private ButtonBase SortObjBGButton;

    [Fill]
    private ButtonBase NewButton;

    [Fill]
    private ButtonBase OldButton;

    [Fill]
    private ButtonBase GoodManyButton;

    [Fill]
    private ButtonBase DeckOnlyButton;

    [Fill]
    private ButtonBase AlreadyDeckOnlyButton;

    [Fill]
    private ButtonBase? Background;

    [Fill]
    private List<ButtonBase> ReviewWriteButtonList = [];

    [Fill]
    private List<ButtonBase> SortStarListButton = [];

    [Fill]
    private SceneObject SortObj;

    /// <summary>Marks the chosen order.</summary>
    [Fill]
    private SceneObject GoodIconImage;

    /// <summary>Marks the chosen number of stars.</summary>
    [Fill]
    private SceneObject starFilterMark;

    public override void StartLoading(ScreenData screenData)
    {
        CardType = screenData.GetValue<int>("card_type");
        MasterCardData = screenData.GetValue<UICardData>("card")!;
        DeckOnly = screenData.GetValue<int>("deck_only");
        CardNameText.Text = MasterCardData.Name ?? "";
        board.Show(CardType, MasterCardData.BaseId, screenData.GetValue<CardDetailReceiveData.ReviewData>("review") ?? new());
        // Until the answer arrives the pager uses the summary's total, which knows nothing of a
        // deck filter. RequestPage then replaces it with the filtered count.
        ShowFirstPage(board.Review.ReviewNum);
        ShowFilters();
        RequestPage(0);
        FinishLoading();
    }

    public override void Android_OnEnterBackButton()
    {
        // With the sort menu open, the back button closes only the menu and leaves the dialog
        // standing.
        if (SortObj.ActiveSelf)
            SortObj.SetActive(false);
        else
            base.Android_OnEnterBackButton();
    }

    protected override void OnBack()
    {
        // The opener gets the board's own summary, from which it sees whether the player's review
        // was written, replaced or deleted.
        screenCallback?.Invoke(new ReviewListDialogData(DialogResult.Yes, board.Review));
        CloseScreen();
    }

    protected override void OnStarted()
    {
        CloseButton.SetClickCallback(OnBack);
        Background?.SetClickCallback(OnBack);
        ReviewWriteButtonList.ForEach(button => button.SetClickCallback(board.Write));
        SortOpenButton.SetSwitchCallback(() => SortObj.SetActive(true));
        SortObjBGButton.SetSwitchCallback(() => SortObj.SetActive(false));
        NewButton.SetSwitchCallback(() => Sort(ReviewDeleteSendData.Latest));
        OldButton.SetSwitchCallback(() => Sort(ReviewDeleteSendData.Oldest));
        GoodManyButton.SetSwitchCallback(() => Sort(ReviewDeleteSendData.MostLiked));
        DeckOnlyButton.SetSwitchCallback(ToggleDeckOnly);
        AlreadyDeckOnlyButton.SetSwitchCallback(ToggleDeckOnly);
        foreach (var (i, button) in SortStarListButton.Index())
            button.SetSwitchCallback(() => Filter(i + 1));
        pager.Paged += TurnTo;
        board.Deleted += ForgetFilters;
        board.Written += () =>
        {
            // The board has already put the new review on top of the shown page, so only the count
            // grows. At offset 20 with 30 reviews, page 3 stays marked and the 31st review adds a
            // fourth page.
            pager.Show(SortOffsetNum / SortLimitNum + 1, ++ResponsReviewCount);
            page.VerticalPosition = 1;
        };
    }

    private void Sort(string order)
    {
        // Choosing the current order again reloads the same page. Another order starts from 0,
        // since the old offset would point at unrelated reviews.
        var offset = order == SortTypeStrig ? SortOffsetNum : 0;
        SortTypeStrig = order;
        SortObj.SetActive(false);
        RequestPage(offset);
    }

    /// <summary>A second touch takes the filter off.</summary>
    private void Filter(int stars)
    {
        // With 4 in force, pressing 4 gives 0 and pressing 2 gives 2. The page restarts because
        // the filtered list has a different length.
        SortStarTypeNum = stars == SortStarTypeNum ? 0 : stars;
        RequestPage(0);
    }

    private void ToggleDeckOnly()
    {
        DeckOnly = 1 - DeckOnly;
        RequestPage(0);
    }

    private void TurnTo(int number)
    {
        // The pager moves at once, using the last known count; the answer then corrects it.
        pager.Show(number, ResponsReviewCount);
        RequestPage((number - 1) * SortLimitNum);
    }

    /// <summary>The server answers a deletion with the most liked of all reviews.</summary>
    private void ForgetFilters()
    {
        (SortTypeStrig, SortStarTypeNum, DeckOnly, SortOffsetNum) = (ReviewDeleteSendData.MostLiked, 0, 0, 0);
        // No request is needed: the board has taken the new total and shown the first page from
        // the deletion's answer before raising Deleted.
        ShowFirstPage(board.Review.ReviewNum);
        ShowFilters();
    }

    private void RequestPage(int offset)
    {
        SortOffsetNum = offset;
        ShowFilters();
        var wanted = new ReviewSendData(offset, SortLimitNum, SortTypeStrig, SortStarTypeNum) { DeckOnly = DeckOnly };
        new ApiCall(GameUrlBuilder.Review.index(CardType, MasterCardData.BaseId), wanted) { Owner = this, IsMasked = true }.Send<ReviewCardReceiveData>(answer =>
        {
            // The total over all pages under the current filters, not the length of this page.
            // TurnTo needs it to draw the pager before the next answer.
            ResponsReviewCount = answer.ReviewNum;
            pager.Show(offset / SortLimitNum + 1, answer.ReviewNum);
            board.ShowPage(answer.Review);
            page.VerticalPosition = 1;
        });
    }

    private void ShowFirstPage(int reviews)
    {
        ResponsReviewCount = reviews;
        pager.Show(1, reviews);
    }

    private void ShowFilters()
    {
        var (term, chosen) = SortTypeStrig switch
        {
            ReviewDeleteSendData.Latest => ("Detail/Detail_8", NewButton),
            ReviewDeleteSendData.Oldest => ("Detail/Detail_9", OldButton),
            _ => ("Detail/Detail_10", GoodManyButton),
        };
        ActiveSortTypeText.Term = term;
        // One marker serves all the orders and is moved to the chosen button.
        GoodIconImage.SetParent(chosen.SceneObject);
        starFilterMark.SetActive(SortStarTypeNum > 0);
        // Stars count from 1 and the buttons from 0, so 4 stars use index 3. Without the check, 0
        // would ask for index -1.
        if (SortStarTypeNum > 0)
            starFilterMark.SetParent(SortStarListButton[SortStarTypeNum - 1].SceneObject);
        EmptyText.Term = SortStarTypeNum > 0 || DeckOnly == 1 ? "Detail/no_fitting_reviews" : "Detail/no_reviews";
        // Two buttons share one callback and take turns, so the visible one tells whether the deck
        // filter is on.
        DeckOnlyButton.Show(DeckOnly != 1);
        AlreadyDeckOnlyButton.Show(DeckOnly == 1);
    }
}
