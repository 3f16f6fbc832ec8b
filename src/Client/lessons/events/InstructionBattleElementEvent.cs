namespace Game.Instruction;

/// <summary>An element was raised or lowered to this level.</summary>
public sealed class InstructionBattleElementEvent(InstructionPointType pointType, int elementValue) : InstructionEvent(pointType)
{
    public int ElementValue => elementValue;
}
