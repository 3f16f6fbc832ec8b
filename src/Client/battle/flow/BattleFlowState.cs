namespace Game.Battle;

/// <summary>What the turn is at. It decides what a touch does.</summary>
public enum BattleFlowState
{
    SetSummon = 0,
    SetRevive = 1,
    SetCard = 2,
    ReviveRaise = 3,
    ReviveRevive = 4,
    ReviveRankup = 5,
    OpenOpen = 6,
    OpenSkill = 7,
    OpenRemove = 8,
    ActionStart = 9,
    ActionAuto = 10,
    ActionActionSkill = 11,
    End = 12,

    /// <summary>The player picks the targets of a skill.</summary>
    CommonSkillUnit = 13,
    None = 99,
}
