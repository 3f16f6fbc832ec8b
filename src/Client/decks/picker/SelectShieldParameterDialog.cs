using Game.Cards;

namespace Game.DeckEdit;

/// <summary>Offers its select button only for a shield that can go into the deck under edit.</summary>
public sealed class SelectShieldParameterDialog : ShieldParameterDialog
{
    protected override void updateDisplay(Action? callback)
    {
        SelectButton?.Hide(new SelectShieldHelper(CurrentShield).IsMask);
        base.updateDisplay(callback);
    }
}
