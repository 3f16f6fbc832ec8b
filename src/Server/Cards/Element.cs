/*
 * StarterDeck.All walks the elements in the order of their declaration here.
 */
namespace Server.Cards;

internal enum Element
{
    Light,
    Dark,
    Fire,
    Water,
}
