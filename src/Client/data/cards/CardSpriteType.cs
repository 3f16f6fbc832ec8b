/*
 * Single-bit flags, so one int can ask for several pictures: 5 asks for Card and Element.
 */
namespace Game.Cards;

[Flags]
public enum CardSpriteType
{
    Card = 1,
    Frame = 2,
    Element = 4,
}
