namespace Game.Instruction;

/// <summary>Something has happened that a lesson may wait for.</summary>
public class InstructionEvent(InstructionPointType pointType)
{
    public InstructionPointType PointType => pointType;
}
