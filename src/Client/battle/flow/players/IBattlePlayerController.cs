namespace Game.Battle;

/// <summary>All who take part in a battle.</summary>
public interface IBattlePlayerController
{
    IBattlePlayer? Self { get; }

    IBattlePlayer? Opponent { get; }

    IBattlePlayer[] All();

    IBattlePlayer? PlayerById(int playerId);
}
