namespace Game.Battle;

/// <summary>Somebody who takes part in a battle.</summary>
public interface IBattlePlayer
{
    int PlayerBattleId { get; }

    string PlayerOpenId { get; }

    /// <summary>The player at this device, or the one whom he watches.</summary>
    bool IsHuman { get; }

    bool IsReadyForBattle { get; }

    bool Online { get; }

    void SetReadyForBattle(bool ready);

    void SetOnline(bool value);
}
