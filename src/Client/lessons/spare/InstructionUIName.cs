/*
 * Gives the controls of a battle fixed numbers, written out so that inserting a name does not
 * shift the others.
 */
namespace Game.Instruction;

/// <summary>The controls of a battle, counted from 1. Steps name them by their <see cref="InstructionType"/> instead.</summary>
public enum InstructionUIName
{
    /// <summary>
    /// The value of a field that was never set, so no control may use 0.
    /// </summary>
    None = 0,
    BattleSetPlacingArea = 1,
    BattleLightUp = 2,
    BattleLightDown = 3,
    BattleDarkUp = 4,
    BattleDarkDown = 5,
    BattleFireUp = 6,
    BattleFireDown = 7,
    BattleWaterUp = 8,
    BattleWaterDown = 9,
    BattleCardSelect = 10,
    BattleUnitSelect = 11,
    BattlePlacingSet = 12,
    BattleSummonSet = 13,
    BattleRevivalSet = 14,
    BattlePlacingCancelSet = 15,
    BattleTargetSet = 16,
    /// <summary>
    /// Cemetery, vanish and info lie 3 below their opponent's twins, as 18 and 21; the deck has no
    /// twin, and 17 + 3 is another control.
    /// </summary>
    BattleDeckButtonSelf = 17,
    BattleCemeteryButtonSelf = 18,
    BattleVanishButtonSelf = 19,
    BattlePlayerInfoButtonSelf = 20,
    BattleCemeteryButtonOpponent = 21,
    BattleVanishButtonOpponent = 22,
    BattlePlayerInfoButtonOpponent = 23,
    BattleSummon = 24,
    BattleSkillSelect = 25,
    BattleTargetUnitSelect = 26,
    BattleRevivalUnitSelect = 27,
}
