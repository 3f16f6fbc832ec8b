namespace Game.Battle;

/// <summary>The player at this device, or the one whom he watches.</summary>
public sealed class HumanBattlePlayer(int playerBattleId, string playerOpenId) : BattlePlayerBase(playerBattleId, playerOpenId)
{
    public override bool IsHuman => true;
}
