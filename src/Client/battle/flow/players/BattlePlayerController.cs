namespace Game.Battle;

public sealed class BattlePlayerController : IBattlePlayerController
{
    private readonly List<IBattlePlayer> players = [];

    public IBattlePlayer? Self => players.FindLast(player => player.IsHuman);

    public IBattlePlayer? Opponent => players.Find(player => !player.IsHuman);

    public void AddPlayer(IBattlePlayer player) => players.Add(player);

    public IBattlePlayer[] All() => [.. players];

    public IBattlePlayer? PlayerById(int playerId) => players.Find(player => player.PlayerBattleId == playerId);

    public bool IsAllPlayersBattleReady() => players.TrueForAll(player => player.IsReadyForBattle);
}
