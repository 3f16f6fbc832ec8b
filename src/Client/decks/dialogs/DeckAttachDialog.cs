using Brannock.ScreenManagement;
using Game.Decks;

/// <summary>Lets the player choose a deck to go with a review. It answers with a <see cref="DeckAttachDialogData"/>.</summary>
public sealed class DeckAttachDialog : DeckSelectDialog
{
    private int selectedDeckNumber = 1;

    public override void DialogClose(DialogResult result, ScreenData? screenData) => Answer(new DeckAttachDialogData(result, selectedDeckNumber));

    protected override void deckButtonSelected(DeckButtonBase button)
    {
        base.deckButtonSelected(button);
        selectedDeckNumber = button.Index + 1;
    }
}
