/*
 * Keeps the water cards' tally, with counting inherited from ElementCalculator.
 */
namespace Game.DeckEdit;

public sealed class WaterCalculator : ElementCalculator;
