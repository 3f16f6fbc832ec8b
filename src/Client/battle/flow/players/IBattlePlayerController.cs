namespace Game.Battle;

/// <summary>All who take part in a battle.</summary>
public interface IBattlePlayerController
{
    event OnPlayerDisconnectEventHandler? OnPlayerDisconnected;

    /// <exception cref="InvalidOperationException">The players are not known yet.</exception>
    IBattlePlayer Self { get; }

    /// <exception cref="InvalidOperationException">The players are not known yet.</exception>
    IBattlePlayer Opponent { get; }

    int PlayerCount { get; }

    IBattlePlayer[] All();

    IBattlePlayer? PlayerById(int playerId);

    /// <summary>Whether the id is that of <see cref="Self"/>; false while the players are not known.</summary>
    bool IsSelf(int playerId);

    /// <summary>Whether either side has this legendary on its field or in its slot.</summary>
    bool IsNamedBattingCard(int baseId);

    /// <summary>Sorts the cards of both decks into the zones that their conditions name.</summary>
    void ReloadDeck();
}
