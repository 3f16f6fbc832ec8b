/*
 * Names the outcome of a battle; an unset value is None.
 */
namespace Requests;

public enum BattleResultType
{
    None = 0,
    Win = 1,
    Lose = 2,
    Draw = 3,
}
