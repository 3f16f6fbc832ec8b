/*
 * Keeps the players in one list and searches it on every call, by battle id or by whether they are
 * human. Self and Opponent are therefore never cached: they follow each addition and removal, and
 * throw while nobody matches.
 */
namespace Game.Battle;

public sealed class BattlePlayerController : IBattlePlayerController
{
    private readonly List<IBattlePlayer> players = [];

    public event OnPlayerDisconnectEventHandler? OnPlayerDisconnected;

    public IBattlePlayer Self => players.FindLast(player => player.IsHuman) ?? throw new InvalidOperationException("The battle has no own player.");

    public IBattlePlayer Opponent => players.Find(player => !player.IsHuman) ?? throw new InvalidOperationException("The battle has no opponent.");

    public int MyPlayerID => Self.PlayerBattleId;

    public int PlayerCount => players.Count;

    public void AddPlayer(IBattlePlayer player) => players.Add(player);

    /// <summary>
    /// A new array, so a caller can loop over it while players are added or removed.
    /// </summary>
    public IBattlePlayer[] All() => [.. players];

    public IBattlePlayer? PlayerById(int playerId) => players.Find(player => player.PlayerBattleId == playerId);

    public bool IsSelf(int playerId) => PlayerById(playerId) is { IsHuman: true };

    public bool IsAllPlayersBattleReady() => players.TrueForAll(player => player.IsReadyForBattle);

    public bool IsNamedBattingCard(int baseId) => players.Exists(player => player.CurrentDeck.IsNamedBattingCard(baseId));

    public void ReloadDeck() => players.ForEach(player => player.CurrentDeck.ReloadDeck());

    public void PlayerDisconnected(int playerId)
    {
        // Removed before the event is raised, so a handler that looks the id up finds nobody. An
        // unknown id still raises the event.
        if (PlayerById(playerId) is { } player)
            players.Remove(player);
        OnPlayerDisconnected?.Invoke(playerId);
    }
}
