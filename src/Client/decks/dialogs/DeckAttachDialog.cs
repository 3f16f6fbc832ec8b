using Brannock.ScreenManagement;
using Game.Decks;

/// <summary>Lets the player choose a deck to go with a review. It answers with a <see cref="DeckAttachDialogData"/>.</summary>
public sealed class DeckAttachDialog : DeckSelectDialog
{
    public override void DialogClose(DialogResult result, ScreenData? screenData) => Answer(new DeckAttachDialogData(result, DeckButtonGroup.ChosenIndex + 1));
}
