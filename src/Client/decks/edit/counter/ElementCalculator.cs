using Game.Cards;

namespace Game.DeckEdit;

/// <summary>Counts the cards of one element, spells apart from the others.</summary>
public class ElementCalculator
{
    public int UnitCount { get; private set; }

    public int GrimoireCount { get; private set; }

    public void Increment(ICard card)
    {
        if (card.Type == CardType.Spell)
            GrimoireCount++;
        else
            UnitCount++;
    }
}
