using Brannock.ScreenManagement;
using Game.Cards;
using Game.Decks;
using Requests.Http;

/// <summary>
/// Shows the player's deck in the place "SrcIndex", or another player's record "DeckList", and asks where to copy it.
/// Yes comes with that place as "index" and with the "deck"; the caller makes the copy.
/// </summary>
public sealed class DeckViewAndCopyDialog : DeckSelectDialog
{
    private Deck deck = new();
    private int srcIndex = NoPlace;

    public override void StartLoading(ScreenData screenData)
    {
        if (screenData.HasValue("SrcIndex"))
        {
            srcIndex = screenData.GetValue<int>("SrcIndex");
            Take(GameDatabase.DeckList.GetDeck(srcIndex)!);
            return;
        }

        UIDeck.TakesAnyPrinting = true;
        var deckEntry = screenData.GetValue<CardDetailReceiveData.Deck>("DeckList") ?? new();
        DeckUtil.LoadDeck(deckEntry.Name, deckEntry.Cards, deckEntry.Shields, Take);

        void Take(Deck shown)
        {
            deck = shown;
            FinishLoading();
        }
    }

    public override void OnYesClicked() =>
        AskBeforeOverwriting(DeckButtonGroup.ChosenIndex, () => DialogClose(DialogResult.Yes, ScreenData.Of(("index", DeckButtonGroup.ChosenIndex), ("deck", deck))));

    protected override int ChooseFirst()
    {
        ShowDeck(deck);
        if (srcIndex != NoPlace)
            DeckButtonGroup.Disable(srcIndex);
        var first = PlaceForNew(srcIndex);
        if (first != NoPlace)
            DeckButtonGroup.SetOn(first, true, false);
        else
            YesButton?.Disable();
        return Math.Max(0, first);
    }

    /// <summary>The deck that is to be copied stays in sight.</summary>
    protected override void deckButtonSelected(DeckButtonBase button)
    {
    }
}
