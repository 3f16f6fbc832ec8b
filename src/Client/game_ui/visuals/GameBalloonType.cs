/// <summary>The button over which a balloon hangs.</summary>
public enum GameBalloonType
{
    Deck = 0,
    Shop = 1,
    Social = 2,
    Search = 3,
    Single = 4,
    Versus = 5,
}
