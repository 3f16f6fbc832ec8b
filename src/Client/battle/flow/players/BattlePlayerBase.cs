namespace Game.Battle;

/// <summary>What both kinds of player have in common.</summary>
public abstract class BattlePlayerBase(int playerBattleId, string playerOpenId) : IBattlePlayer
{
    public int PlayerBattleId => playerBattleId;

    public string PlayerOpenId => playerOpenId;

    public abstract bool IsHuman { get; }

    public bool IsReadyForBattle { get; private set; }

    public bool Online { get; private set; } = true;

    public void SetReadyForBattle(bool ready) => IsReadyForBattle = ready;

    public void SetOnline(bool value) => Online = value;
}
