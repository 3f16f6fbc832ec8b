namespace Game.Battle;

/// <summary>The windows of a player's cards.</summary>
public enum CardWindowButtonType
{
    None = 0,
    Deck = 1,
    Cemetery = 2,
    Vanish = 3,
}
