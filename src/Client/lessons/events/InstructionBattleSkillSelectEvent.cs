namespace Game.Instruction;

/// <summary>An action skill was chosen.</summary>
public sealed class InstructionBattleSkillSelectEvent(int skillId) : InstructionEvent(InstructionPointType.BattleUISkillSelect)
{
    public int SkillId => skillId;
}
