namespace Game.Instruction;

/// <summary>A tile was chosen as a target or for a revival.</summary>
public sealed class InstructionBattleTileEvent(InstructionPointType pointType, int tileIndex, InstructionBattleSide side) : InstructionEvent(pointType)
{
    public int TileIndex => tileIndex;

    public InstructionBattleSide Side => side;
}
