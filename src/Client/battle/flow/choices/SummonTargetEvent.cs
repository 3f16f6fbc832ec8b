namespace Game.Battle;

/// <summary>The player has chosen the tile for the waiting unit.</summary>
public sealed class SummonTargetEvent(int selectIndex) : BattleEventBase
{
    /// <summary>Counts from 1.</summary>
    public int SelectIndex => selectIndex;
}
