/*
 * Desc is 0, so an order that nobody sets sorts downwards.
 */
namespace Game.Cards;

public enum SortOrder
{
    Desc = 0,
    Asc = 1,
}
