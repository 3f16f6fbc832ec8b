namespace Game.Battle;

/// <summary>The opponent, who is known only from what the server tells.</summary>
public sealed class NetworkBattlePlayer(int playerBattleId, string playerOpenId) : BattlePlayerBase(playerBattleId, playerOpenId)
{
    public override bool IsHuman => false;
}
