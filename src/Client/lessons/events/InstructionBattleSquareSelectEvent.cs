namespace Game.Instruction;

/// <summary>A tile was chosen for the waiting unit.</summary>
public sealed class InstructionBattleSquareSelectEvent(InstructionPointType pointType, int squareIndex) : InstructionEvent(pointType)
{
    public int SquareIndex => squareIndex;
}
