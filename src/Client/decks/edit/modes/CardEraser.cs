/*
 * Empties the slot that is tapped, then brings the rest of the page in line: the other slots, the
 * life total or card figures, and the picker. Entering the mode clears the selected area and makes
 * slots flash only; leaving it undoes the flash setting.
 */
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>A tapped slot is emptied.</summary>
public sealed class CardEraser : CardEditController
{
    public override void ClickShield(int index, IReadOnlyList<DeckUIShield> shields)
    {
        if (shields[index].Shield is not { } shield)
            return;
        shields[index].Empty();
        UIDeckController.ReDisplayShield(UIDeck, shield);
        // The old total stays on show for the effect to count down. Removing a shield of 2 life
        // from a total of 5 gives LP 3 and DiffLP -2, and the text goes 5, 4, 3.
        LPCounter.Calc(shields, false);
        Manager.PlayLPDecreaseEffect(LPCounter);
        Manager.OnRefreshCardSelectScreen();
    }

    public override void ClickCard(int index, IReadOnlyList<DeckUICard> cards)
    {
        if (cards[index].Card is not { } card)
            return;
        cards[index].Empty();
        UIDeckController.ReDisplayCard(UIDeck, card);
        UpdateCardParams();
        Manager.OnRefreshCardSelectScreen();
    }

    protected override void OnEnterController(CardEditData? editData)
    {
        SetSlotsFlash(true);
        SelectedArea.Initialize();
    }

    protected override void OnExitController() => SetSlotsFlash(false);
}
