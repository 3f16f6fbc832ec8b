/*
 * Keeps the light cards' tally, with counting inherited from ElementCalculator.
 */
namespace Game.DeckEdit;

public sealed class LightCalculator : ElementCalculator;
