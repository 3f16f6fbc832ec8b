namespace Game.Instruction;

/// <summary>A button was pressed.</summary>
public sealed class InstructionUIButtonEvent(InstructionPointType pointType) : InstructionEvent(pointType);
