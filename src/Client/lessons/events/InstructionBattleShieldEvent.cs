namespace Game.Instruction;

/// <summary>The details of a shield were opened.</summary>
public sealed class InstructionBattleShieldEvent(int shieldIndex, InstructionBattleSide side) : InstructionEvent(InstructionPointType.BattleUIShieldSelect)
{
    public int ShieldIndex => shieldIndex;

    public InstructionBattleSide Side => side;
}
