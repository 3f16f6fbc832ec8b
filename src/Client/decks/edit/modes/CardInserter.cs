/*
 * Places copies from the selected area into tapped slots, as long as the area has copies left and
 * the deck has room. Both click methods check, fill the slot, update the deck's figures and end in
 * CountPlacement, which uses up one copy and refreshes the picker.
 */
using Game.Cards;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>A tapped slot gets a copy of what the selected area holds. It has it at once, even before the art, so quick taps cannot outrun the count.</summary>
public sealed class CardInserter : CardEditController
{
    public override void ClickShield(int index, IReadOnlyList<DeckUIShield> shields)
    {
        var slot = shields[index];
        // A slot that already holds the same shield is left alone, so tapping it again uses up no
        // copy. An empty slot has a null id and passes.
        if (!SelectedArea.IsAvailable || !SelectedArea.TryGetUIShield(out var held) || slot.Shield?.MasterShieldId == held.Shield!.MasterShieldId)
            return;
        slot.DisplayShield(held);
        // Runs after the slot is filled, because it sums the slots. Replacing a shield of 3 life
        // by one of 1 gives DiffLP -2 and the decrease effect; equal life plays none.
        LPCounter.Calc(shields, false);
        if (LPCounter.DiffLP > 0)
            Manager.PlayLPIncreaseEffect(slot, LPCounter);
        else if (LPCounter.DiffLP < 0)
            Manager.PlayLPDecreaseEffect(LPCounter);
        CountPlacement(slot);
    }

    public override void ClickCard(int index, IReadOnlyList<DeckUICard> cards)
    {
        var slot = cards[index];
        if (!SelectedArea.IsAvailable || !SelectedArea.TryGetUICard(out var held) || slot.Card?.MasterId == held.Card!.MasterId)
            return;
        slot.DisplayCard(held);
        UpdateCardParams();
        CountPlacement(slot);
    }

    protected override void OnEnterController(CardEditData? editData) => SetSlotsFlash(true);

    protected override void OnExitController() => SetSlotsFlash(false);

    private void CountPlacement(UISelectableCardBase slot)
    {
        slot.FadeIn();
        UpdateSelectedAreaCounter();
        Manager.OnRefreshCardSelectScreen();
    }
}
