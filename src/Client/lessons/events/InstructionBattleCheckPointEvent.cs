namespace Game.Instruction;

/// <summary>The battle has reached a certain point of a turn.</summary>
public sealed class InstructionBattleCheckPointEvent(InstructionPointType pointType, int turn) : InstructionEvent(pointType)
{
    public int Turn => turn;
}
