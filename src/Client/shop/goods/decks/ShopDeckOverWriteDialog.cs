using Brannock.ScreenManagement;
using Game.Decks;

/// <summary>Asks which place a bought deck is to take. The active deck stays the same.</summary>
public sealed class ShopDeckOverWriteDialog : DeckSelectDialog
{
    public override void OnYesClicked() => AskBeforeOverwriting(DeckButtonGroup.ChosenIndex, () => DialogClose(DialogResult.Yes, null));

    public override void DialogClose(DialogResult result, ScreenData? screenData) => Answer(new ShopDeckOverWriteDialogData(result, DeckButtonGroup.ChosenIndex + 1));

    protected override int ChooseFirst()
    {
        var first = PlaceForNew();
        DeckButtonGroup.SetOn(first, true, false);
        return first;
    }

    protected override void deckButtonSelected(DeckButtonBase button) => deckButtonSelectedNoActive(button);
}
