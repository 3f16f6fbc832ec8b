/*
 * Lets the player take over the deck of a review. Offer shows it in a dialog and, on a yes, hands
 * the chosen deck and slot to Copy. Copy updates or creates a deck there, then tells how much of
 * it arrived.
 */
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Game.Cards;
using Game.Decks;
using Requests.Http;

/// <summary>The deck that comes with a review.</summary>
internal static class ReviewDeck
{
    /// <summary>Shows it, and copies it into the slot that the player chooses.</summary>
    public static void Offer(ScreenManager dialogs, CardDetailReceiveData.Deck deck) =>
        dialogs.DisplayDialog("DeckViewAndCopyDialog", ScreenData.Of(("DeckList", deck)), ScreenOption.OnScreen, result =>
        {
            if (result is DialogResultData { Result: DialogResult.Yes, Data: { } choice })
                Copy(choice.GetValue<Deck>("deck")!, choice.GetValue<int>("index"));
        });

    private static void Copy(Deck deck, int slot)
    {
        var body = DeckUtil.ConvDeckData(deck);
        (body.Name, body.AutoReplace) = (deck.Name, true);
        // A slot with a saved deck is overwritten under that deck's ID. Otherwise one is created,
        // and that call counts slots from 1: index 0 goes out as 1.
        if (GameDatabase.DeckList.GetDeck(slot) is { IsNew: false } replaced)
            DeckUtil.SendUpdateDeck(replaced.ID, body, TellCopied);
        else
            DeckUtil.SendCreateDeck(slot + 1, body, TellCopied);

        void TellCopied()
        {
            // The slot is read again after saving, so the counts compare what was offered with
            // what it now holds. With 40 of 43 there, the message gets 3 and 43.
            var (all, copied) = (CountFilled(deck), CountFilled(GameDatabase.DeckList.GetDeck(slot)!));
            var message = copied < all ? Localization.Format("Deck/copied_partly", all - copied, all) : Localization.Get("Deck/Deck_13");
            ConfirmDialog.ShowYesDialog(Localization.Get("Deck/Deck_11"), message, Localization.Get("Common/common_133"), null);
        }
    }

    private static int CountFilled(Deck deck) => deck.GetCardsExceptNull().Count + deck.GetShieldsExceptNull().Count;
}
