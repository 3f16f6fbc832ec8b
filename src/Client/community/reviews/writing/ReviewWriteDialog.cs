using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Cards;
using Requests.Http;

/// <summary>
/// Takes the player's stars, words and perhaps a deck for the card of a "card_type" and "base_id", beginning with "my_star" and "text".
/// It answers only when the server has stored the review.
/// </summary>
public sealed class ReviewWriteDialog : CommonDialog
{
    private const int MostLineFeedsInARow = 2;

    /// <summary>0 while none is chosen.</summary>
    private int StarCount;

    private Deck? attached;

    [Fill]
    private InputField ReviewField;

    [Fill]
    private StarRow stars;

    [Fill]
    private ButtonBase SubmitButton;

    [Fill]
    private ButtonBase DeckAttachButton;

    [Fill]
    private ButtonBase DeckAttachedButton;

    [Fill]
    private Label AttachedDeckNameText;

    public override void DialogClose(DialogResult result, ScreenData? screenData) => CloseScreen();

    protected override void onStart()
    {
        SubmitButton.SetClickCallback(Submit);
        SubmitButton.ToggleInteractable(false);
        ReviewField.Changed.Add(text => SubmitButton.ToggleInteractable(!string.IsNullOrWhiteSpace(text)));
        ReviewField.Text = ScreenData.GetValue<string>("text") ?? "";
        DeckAttachButton.SetClickCallback(AttachDeck);
        DeckAttachedButton.SetClickCallback(AttachDeck);

        // The chosen star takes the rating back, but for the first.
        stars.Pressed += star => Rate(star > 1 && star == StarCount ? 0 : star);
        Rate(ScreenData.GetValue<int>("my_star"));
    }

    private void Rate(int star) => stars.Show(StarCount = star);

    private void AttachDeck() => ScreenManager.DisplayDialog("DeckAttachDialog", null, ScreenOption.OnScreen, result =>
    {
        if (result is not DeckAttachDialogData { Result: DialogResult.Yes } choice || GameDatabase.DeckList.GetDeck(choice.DeckNumber - 1) is not { } deck)
            return;
        attached = deck;
        AttachedDeckNameText.Text = deck.Name ?? "";
        DeckAttachButton.Show(false);
        DeckAttachedButton.Show(true);
    });

    private void Submit()
    {
        var title = Localization.Get("Detail/Detail_ReviewWriteTitle");
        var text = ReviewField.Text = StringUtil.TrimNewline(ReviewField.Text, MostLineFeedsInARow);
        if (StarCount == 0)
            DecideDialog.ShowDialog(title, Localization.Get("Detail/Detail_StarCaution"));
        else if (PlayerText.Accept(text))
            ReviewConfirmDialog.Ask(ScreenManager, title, Localization.Get("Detail/Detail_ReviewWriteInfo"), StarCount, text, () => Send(text));
    }

    /// <summary>Under the mask the dialog cannot be closed, so a review that was stored is always handed back.</summary>
    private void Send(string text)
    {
        var path = GameUrlBuilder.Review.ReviewCreate(ScreenData.GetValue<int>("card_type"), ScreenData.GetValue<int>("base_id"));
        new ApiCall(path, new ReviewCreateSendData { Star = StarCount, Text = text, DeckId = attached?.ID }) { IsMasked = true }.Send<ReviewCreateReceiveData>(created =>
        {
            screenCallback?.Invoke(new ReviewWriteDialogData(DialogResult.Yes, created.MyComment, created));
            CloseScreen();
        });
    }
}
