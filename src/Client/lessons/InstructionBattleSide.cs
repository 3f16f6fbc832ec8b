namespace Game.Instruction;

/// <summary>Whose card, shield or tile an event is about.</summary>
public enum InstructionBattleSide
{
    None = 0,
    Self = 1,
    Opponent = 2,
}
