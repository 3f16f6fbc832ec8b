/*
 * Keeps the dark cards' tally, with counting inherited from ElementCalculator.
 */
namespace Game.DeckEdit;

public sealed class DarkCalculator : ElementCalculator;
