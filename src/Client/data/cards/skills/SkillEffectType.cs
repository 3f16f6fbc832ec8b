/*
 * Numbers the kinds of effect a skill can have, from 1 to 34 without a gap. No member is 0, so a
 * default(SkillEffectType) equals none of them.
 */
namespace Game.Skills;

/// <summary>What an effect does; it decides the values of a result.</summary>
public enum SkillEffectType
{
    /// <summary>
    /// Each number is written out, so a member can be moved in the list without changing its value.
    /// </summary>
    Attack = 1,
    SubstituteMaxHp = 2,
    SubtractMaxHp = 3,
    AddParam = 4,
    SubstituteParam = 5,
    SubtractParam = 6,
    ActionEnd = 7,
    Reaction = 8,
    Revival = 9,
    RankUp = 10,
    RankDown = 11,
    AddStatus = 12,
    EraseStatus = 13,
    Replace = 14,
    Push = 15,
    CardToUnit = 16,
    CardToUnitPush = 17,
    UnitToCard = 18,
    CardToCard = 19,
    SubstituteLeaderParam = 20,
    AddLeaderParam = 21,
    SubtractLeaderParam = 22,
    MultiplyLeaderParam = 23,
    DivideLeaderParam = 24,
    SubstituteEnvironmentParam = 25,
    Lock = 26,
    Unlock = 27,
    ReduceLife = 28,
}
