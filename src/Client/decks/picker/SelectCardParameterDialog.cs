using Game.Cards;

namespace Game.DeckEdit;

/// <summary>Offers its select button only for a card that can go into the deck under edit.</summary>
public sealed class SelectCardParameterDialog : CardParameterDialog
{
    protected override void updateDisplay(Action? callback)
    {
        SelectButton?.Hide(new SelectCardHelper(CurrentCard).IsMask);
        base.updateDisplay(callback);
    }
}
