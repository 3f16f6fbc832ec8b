namespace Game.Instruction;

/// <summary>How far a step of a lesson is.</summary>
public enum InstructionState
{
    None = 0,
    Started = 1,
    Ended = 2,
}
