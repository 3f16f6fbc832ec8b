using Brannock.UI;

namespace Game.Instruction;

/// <summary>A button that the steps of a type allow.</summary>
public sealed record InstructionButtonData(InstructionType InstructionType, ButtonBase Button);
