namespace Game.Battle;

/// <summary>The cards in a player's cemetery.</summary>
public sealed class CemeteryWindow : BattleCardWindow
{
    public override void Initialize(IBattlePlayer player)
    {
        base.Initialize(player);
        Follow(player.CurrentDeck.ReactiveCemetery);
    }
}
