/*
 * Keeps the fire cards' tally, with counting inherited from ElementCalculator.
 */
namespace Game.DeckEdit;

public sealed class FireCalculator : ElementCalculator;
