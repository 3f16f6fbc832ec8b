namespace Game.Instruction;

/// <summary>A card was tapped, opened or dropped into the slot.</summary>
public sealed class InstructionBattleCardEvent(InstructionPointType pointType, int cardIndex, InstructionBattleSide side) : InstructionEvent(pointType)
{
    public int CardIndex => cardIndex;

    public InstructionBattleSide Side => side;
}
