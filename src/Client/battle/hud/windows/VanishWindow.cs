namespace Game.Battle;

/// <summary>The cards of a player that have vanished. It stands inside the cemetery's window.</summary>
public sealed class VanishWindow : BattleCardWindow
{
    public override void Initialize(IBattlePlayer player)
    {
        base.Initialize(player);
        Follow(player.CurrentDeck.ReactiveVanish);
    }
}
