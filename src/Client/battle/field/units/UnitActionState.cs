namespace Game.Battle;

/// <summary>What an acting unit waits for: the choice of its skill, or of that skill's targets.</summary>
public enum UnitActionState
{
    None = 0,
    ActionSKill = 1,
    TargetSkill = 2,
}
