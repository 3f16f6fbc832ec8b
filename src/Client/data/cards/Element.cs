/*
 * None is -1, so an Element that nobody sets reads as Light.
 */
namespace Game.Cards;

public enum Element
{
    None = -1,
    Light = 0,
    Dark = 1,
    Fire = 2,
    Water = 3,
}
