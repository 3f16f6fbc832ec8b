/*
 * Counts the cards in the deck's slots by element and writes two numbers per element, spells and
 * all the rest. CalcAndView groups the cards once and hands each group to Show with a new
 * calculator, so a call starts from zero and keeps nothing from the one before.
 */
using Engine;
using Game.Cards;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>Shows how many units and spells of each element a deck has.</summary>
public sealed class CardCounter : Component
{
    [Fill]
    private Label FireUnitCountText, FireGrimoireCountText, WaterUnitCountText, WaterGrimoireCountText;

    [Fill]
    private Label LightUnitCountText, LightGrimoireCountText, DarkUnitCountText, DarkGrimoireCountText;

    public void CalcAndView(IEnumerable<DeckUICard> uiCards)
    {
        // OfType drops the null of an empty slot. A lookup answers a missing element with an empty
        // group, so a deck without fire cards shows 0 and 0.
        var cards = uiCards.Select(slot => slot.Card).OfType<ICard>().ToLookup(card => card.Element);
        Show(new LightCalculator(), cards[Element.Light], LightUnitCountText, LightGrimoireCountText);
        Show(new DarkCalculator(), cards[Element.Dark], DarkUnitCountText, DarkGrimoireCountText);
        Show(new FireCalculator(), cards[Element.Fire], FireUnitCountText, FireGrimoireCountText);
        Show(new WaterCalculator(), cards[Element.Water], WaterUnitCountText, WaterGrimoireCountText);
    }

    private static void Show(ElementCalculator calculator, IEnumerable<ICard> cards, Label units, Label spells)
    {
        foreach (var card in cards)
            calculator.Increment(card);
        units.Text = $"{calculator.UnitCount}";
        spells.Text = $"{calculator.GrimoireCount}";
    }
}
